namespace Brimwold.Engine;

/// <summary>The curves of clips: smooth through all keys, flat only where the value turns.</summary>
static class SmoothCurve
{
    /// <param name="Holds">The value stays until the next key.</param>
    public readonly record struct Key(float Time, float Value, bool Holds);

    /// <param name="loops">Where both ends have the same value, the curve runs on through the seam.</param>
    public static Curve Through(IReadOnlyList<Key> keys, bool loops)
    {
        int last = keys.Count - 1;
        float seam = loops && last > 1 && Math.Abs(keys[0].Value - keys[last].Value) < 1e-6f ? Curve.SmoothSlope(Rise(last - 1), Rise(0)) : 0;
        var curve = new List<CurveKey>(keys.Count);
        for (int i = 0; i <= last; i++)
        {
            float slope = i == 0 || i == last ? seam : Curve.SmoothSlope(Rise(i - 1), Rise(i));
            bool holds = keys[i].Holds && i < last;
            curve.Add(new(keys[i].Time, keys[i].Value, slope, holds ? 0 : slope));
            if (holds) curve.Add(new(MathF.BitDecrement(keys[i + 1].Time), keys[i].Value));
        }
        return new Curve(curve);

        float Rise(int i) => (keys[i + 1].Value - keys[i].Value) / (keys[i + 1].Time - keys[i].Time);
    }
}
