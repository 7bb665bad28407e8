namespace UI.ObjectPool;

public enum PoolInflationType { Increment, Double }

/// <summary>Tells to which pool a node belongs.</summary>
public sealed class PoolObject : Component
{
    public string poolName = "";
    public bool isInPool;

    /// <summary>Free for whoever uses it.</summary>
    [NotKept] public object? data;

    [NotKept] internal Pool? Owner;
}
