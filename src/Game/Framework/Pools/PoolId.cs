namespace Brimwold;

/// <summary>The pools of <see cref="PoolManager"/>.</summary>
public static class PoolId
{
    public const int Effect = 20;
}
