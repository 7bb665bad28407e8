using System.Numerics;

namespace Brimwold;

/// <summary>
/// An argument of an event, without a box around numbers and vectors. Numbers may be read as any other kind of number; texts,
/// objects and enumerations travel as objects, and read as a number they give 0.
/// </summary>
public struct EventValue
{
    object? _object;
    Vector4 _vector;
    long _whole;
    double _real;

    /// <summary>One of <see cref="EventValueType"/>.</summary>
    public int type { get; private set; }

    public byte b { readonly get => (byte)ToLong(); set => SetWhole(EventValueType.BYTE, value); }
    public sbyte sb { readonly get => (sbyte)ToLong(); set => SetWhole(EventValueType.SBYTE, value); }
    public char c { readonly get => (char)ToLong(); set => SetWhole(EventValueType.CHAR, value); }
    public bool bo { readonly get => ToLong() != 0; set => SetWhole(EventValueType.BOOL, value ? 1 : 0); }
    public short s { readonly get => (short)ToLong(); set => SetWhole(EventValueType.SHORT, value); }
    public int i { readonly get => (int)ToLong(); set => SetWhole(EventValueType.INT, value); }
    public long l { readonly get => ToLong(); set => SetWhole(EventValueType.LONG, value); }
    public ushort us { readonly get => (ushort)ToLong(); set => SetWhole(EventValueType.USHORT, value); }
    public uint ui { readonly get => (uint)ToLong(); set => SetWhole(EventValueType.UINT, value); }
    public ulong ul { readonly get => (ulong)ToLong(); set => SetWhole(EventValueType.ULONG, (long)value); }
    public nint p { readonly get => type == EventValueType.INTPTR ? (nint)_whole : 0; set => SetWhole(EventValueType.INTPTR, value); }

    public float f { readonly get => (float)ToDouble(); set => SetReal(EventValueType.FLOAT, value); }
    public double d { readonly get => ToDouble(); set => SetReal(EventValueType.DOUBLE, value); }

    public Vector2 v2 { readonly get => type == EventValueType.VECTOR2 ? _vector.AsVector2() : default; set => SetVector(EventValueType.VECTOR2, new(value, 0, 0)); }
    public Vector3 v3 { readonly get => type == EventValueType.VECTOR3 ? _vector.AsVector3() : default; set => SetVector(EventValueType.VECTOR3, new(value, 0)); }
    public Vector4 v4 { readonly get => type == EventValueType.VECTOR4 ? _vector : default; set => SetVector(EventValueType.VECTOR4, value); }

    public object? o { readonly get => _object; set => this = new() { type = EventValueType.OBJECT, _object = value }; }

    public readonly long ToLong() => type is EventValueType.FLOAT or EventValueType.DOUBLE ? (long)_real : _whole;

    public readonly double ToDouble() => type switch
    {
        EventValueType.FLOAT or EventValueType.DOUBLE => _real,
        EventValueType.ULONG => (ulong)_whole,
        _ => _whole,
    };

    /// <summary>Takes the kind from the type that the caller declares: what is declared as an object stays one, even if it holds a number.</summary>
    public static EventValue Of<T>(T value)
    {
        var result = new EventValue();
        if (typeof(T).IsValueType) result.SetAny(value);
        else result.o = value;
        return result;
    }

    /// <summary>Takes the kind from the value itself.</summary>
    // For a value type the runtime keeps one line of it, and makes no box.
    public void SetAny<T>(T value)
    {
        switch (value)
        {
            case int v: i = v; break;
            case bool v: bo = v; break;
            case float v: f = v; break;
            case long v: l = v; break;
            case byte v: b = v; break;
            case sbyte v: sb = v; break;
            case char v: c = v; break;
            case short v: s = v; break;
            case ushort v: us = v; break;
            case uint v: ui = v; break;
            case ulong v: ul = v; break;
            case double v: d = v; break;
            case Vector2 v: v2 = v; break;
            case Vector3 v: v3 = v; break;
            case Vector4 v: v4 = v; break;
            case nint v: p = v; break;
            case EventValue v: this = v; break;
            default: o = value; break;
        }
    }

    void SetWhole(int kind, long value) => this = new() { type = kind, _whole = value };
    void SetReal(int kind, double value) => this = new() { type = kind, _real = value };
    void SetVector(int kind, Vector4 value) => this = new() { type = kind, _vector = value };
}
