namespace Brimwold.Engine;

/// <summary>The channels of several targets at one moment. At rest nothing is moved, turned, scaled or clear.</summary>
public sealed class Pose
{
    const int Channels = 6;

    readonly float[] _values;

    public Pose(int targets)
    {
        _values = new float[targets * Channels];
        Rest();
    }

    public int Targets => _values.Length / Channels;

    public ref float this[int target, Channel channel] => ref _values[target * Channels + (int)channel];

    public void Rest(int target)
    {
        var v = _values.AsSpan(target * Channels, Channels);
        v[0] = v[1] = v[2] = 0;
        v[3] = v[4] = v[5] = 1;
    }

    public void Rest()
    {
        for (int i = 0; i < Targets; i++) Rest(i);
    }

    public void CopyTo(Pose other, ReadOnlySpan<int> targets)
    {
        foreach (int target in targets) _values.AsSpan(target * Channels, Channels).CopyTo(other._values.AsSpan(target * Channels));
    }

    /// <summary>Moves a target back towards another pose; turns take the shorter way.</summary>
    public void Blend(int target, Pose from, float share)
    {
        for (int i = target * Channels, end = i + Channels; i < end; i++)
        {
            float by = from._values[i] - _values[i];
            if (i % Channels == (int)Channel.R) by = MathF.IEEERemainder(by, 360);
            _values[i] += by * share;
        }
    }
}
