namespace Brimwold;

/// <summary>The pools of <see cref="PoolManager"/>.</summary>
public static class PoolId
{
    public const int POOLID = 0;
    public const int Effect = 20;
}
