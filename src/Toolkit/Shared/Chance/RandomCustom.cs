namespace Brimwold;

/// <summary>A chance that grows with every failure until it succeeds.</summary>
public sealed class RandomCustom
{
    readonly XRandom _random = new(MathQev.Random(0, int.MaxValue));
    float _addRate;

    /// <summary>One of 0, 0.01 … 0.99.</summary>
    public float nextFloat01() => _random.nextInt(0, 100) / 100f;

    public bool IsRandomSucceed(float randomRate, float failureAddRate)
    {
        bool succeeds = nextFloat01() < _addRate + randomRate;
        _addRate = succeeds ? 0 : _addRate + failureAddRate;
        return succeeds;
    }
}
