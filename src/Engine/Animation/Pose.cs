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
}
