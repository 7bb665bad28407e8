using System.Numerics;

namespace Brimwold;

public sealed partial class EventDispatcher
{
    /// <summary>What every receiver takes. An argument that is not there reads as 0, false or null.</summary>
    public readonly struct Event(int eventID, params EventValue[] args)
    {
        public int eventID { get; } = eventID;
        public int narg => args?.Length ?? 0;

        public EventValue GetValue(int index) => (uint)index < (uint)narg ? args[index] : default;

        public int GetValueType(int index) => GetValue(index).type;
        public byte GetByte(int index) => GetValue(index).b;
        public sbyte GetSByte(int index) => GetValue(index).sb;
        public char GetChar(int index) => GetValue(index).c;
        public bool GetBool(int index) => GetValue(index).bo;
        public short GetShort(int index) => GetValue(index).s;
        public int GetInt(int index) => GetValue(index).i;
        public long GetLong(int index) => GetValue(index).l;
        public ushort GetUShort(int index) => GetValue(index).us;
        public uint GetUInt(int index) => GetValue(index).ui;
        public ulong GetULong(int index) => GetValue(index).ul;
        public float GetFloat(int index) => GetValue(index).f;
        public double GetDouble(int index) => GetValue(index).d;
        public Vector2 GetVector2(int index) => GetValue(index).v2;
        public Vector3 GetVector3(int index) => GetValue(index).v3;
        public Vector4 GetVector4(int index) => GetValue(index).v4;
        public nint GetIntPtr(int index) => GetValue(index).p;

        /// <summary>Null when there is no such argument.</summary>
        public bool? TryGetBool(int index) => (uint)index < (uint)narg ? GetBool(index) : null;

        /// <summary>Also for enumerations, which travel as objects.</summary>
        public object? GetObject(int index) => GetValue(index).o;

        public string? GetString(int index) => GetValue<string>(index);

        /// <summary>The object, when it is one of this type.</summary>
        public T? GetValue<T>(int index) => GetObject(index) is T value ? value : default;
    }
}
