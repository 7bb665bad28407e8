namespace Brimwold;

/// <summary>A chance that grows with every failure until it succeeds.</summary>
public sealed class RandomCustom
{
    readonly XRandom m_random = new(MathQev.Random(0, int.MaxValue));
    float m_addRate;

    /// <summary>One of 0, 0.01 … 0.99.</summary>
    public float nextFloat01() => m_random.nextInt(0, 100) / 100f;

    public bool IsRandomSucceed(float randomRate, float failureAddRate)
    {
        bool succeeds = nextFloat01() < m_addRate + randomRate;
        m_addRate = succeeds ? 0 : m_addRate + failureAddRate;
        return succeeds;
    }
}
