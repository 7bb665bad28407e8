using System.Numerics;

namespace Pellack.Framework.Extension;

public static class NumberExtension
{
    /// <summary>Cuts off the other decimals.</summary>
    public static float KeepDecimals(this float value, int keepCount)
    {
        float factor = MathF.Pow(10, keepCount);
        return (int)(value * factor) / factor;
    }

    /// <summary>A random point around this one, at the same height.</summary>
    public static Vector3 GetHorizontalRandomPos(this Vector3 position, float radius)
    {
        var offset = Rand.Disc() * radius;
        return position + new Vector3(offset.X, 0, offset.Y);
    }
}
