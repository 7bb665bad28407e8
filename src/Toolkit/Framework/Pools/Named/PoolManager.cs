namespace UI.ObjectPool;

/// <summary>Pools of templates by their path.</summary>
public sealed class PoolManager : Brimwold.CMonoInstance<PoolManager>
{
    readonly Dictionary<string, Pool> _poolMap = [];

    public void InitPool(string poolName, int size, PoolInflationType type)
    {
        if (_poolMap.ContainsKey(poolName)) return;
        var model = Assets.Load<Template>(poolName)?.Create();
        _poolMap[poolName] = new(poolName, model, Node, size, type);
        model?.DestroyNow();
    }

    /// <param name="autoCreate">How many a missing pool shall hold. It lends from the next call on.</param>
    public Node? GetObjectFromPool(string poolName, bool autoActive, int autoCreate)
    {
        if (_poolMap.TryGetValue(poolName, out var pool)) return pool.NextAvailableObject(autoActive);
        if (autoCreate >= 1) InitPool(poolName, autoCreate, PoolInflationType.Increment);
        return null;
    }

    public static void ReturnObjectToPool(Node go)
    {
        if (go.Get<PoolObject>() is { Owner: { } pool } po) pool.ReturnObjectToPool(po);
    }
}
