using System.Globalization;

namespace Brimwold.Engine;

/// <summary>A point of a curve with the slopes by which the curve comes in and goes out, in value per unit of time.</summary>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);

/// <summary>A value over time: cubic between its keys, the value of the nearest key outside of them.</summary>
public sealed class Curve : IResource
{
    readonly CurveKey[] _keys;

    public Curve(IEnumerable<CurveKey> keys) => _keys = [.. keys.OrderBy(k => k.Time)];

    public float At(float time)
    {
        if (_keys.Length == 0) return 0;
        if (!(time > _keys[0].Time)) return _keys[0].Value;
        for (int i = 1; i < _keys.Length; i++)
            if (time < _keys[i].Time) return Between(_keys[i - 1], _keys[i], time);
        return _keys[^1].Value;
    }

    /// <summary>The cubic that leaves one key and arrives at the next.</summary>
    public static float Between(in CurveKey a, in CurveKey b, float time)
    {
        float length = b.Time - a.Time, u = (time - a.Time) / length, v = 1 - u;
        return (1 + 2 * u) * v * v * a.Value + u * u * (3 - 2 * u) * b.Value + u * v * length * (v * a.Out - u * b.In);
    }

    /// <summary>The slope of a smooth curve in a key, from those of the straight lines before and after it: flat only where the value turns.</summary>
    public static float SmoothSlope(float before, float after) => before * after > 0 ? 2 * before * after / (before + after) : 0;

    /// <summary>"time value, …" for a smooth curve, flat at its ends, or "time value in-slope out-slope, …".</summary>
    public static bool TryParse(string text, out Curve curve)
    {
        curve = new Curve([]);
        var parts = text.Split(',');
        var keys = new CurveKey[parts.Length];
        var given = new bool[parts.Length];
        for (int i = 0; i < parts.Length; i++)
        {
            if (!TryParse(parts[i], out keys[i], out given[i])) return false;
            if (i > 0 && keys[i].Time <= keys[i - 1].Time) return false;
        }
        for (int i = 1; i < keys.Length - 1; i++)
        {
            if (given[i]) continue;
            float slope = SmoothSlope(Slope(keys[i - 1], keys[i]), Slope(keys[i], keys[i + 1]));
            keys[i] = keys[i] with { In = slope, Out = slope };
        }
        curve = new Curve(keys);
        return true;
    }

    static bool TryParse(string text, out CurveKey key, out bool withSlopes)
    {
        var words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[4];
        withSlopes = words.Length == 4;
        bool ok = withSlopes || words.Length == 2;
        for (int i = 0; ok && i < words.Length; i++)
            ok = float.TryParse(words[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]) && float.IsFinite(numbers[i]);
        key = new(numbers[0], numbers[1], numbers[2], numbers[3]);
        return ok;
    }

    static float Slope(in CurveKey a, in CurveKey b) => (b.Value - a.Value) / (b.Time - a.Time);
}
