/*
 * Holds one pool per EntityType for a single item class and makes it when first asked for.
 * Removing a pool disposes of its items, lent ones included.
 */
namespace MyPool;

public sealed class SimplePoolManager<T> : CInstance<SimplePoolManager<T>> where T : ItemBase, new()
{
    readonly Dictionary<EntityType, SimplePool<T>> _poolDic = [];

    public SimplePool<T> AddPool(EntityType entityType)
    {
        if (_poolDic.TryGetValue(entityType, out var pool)) return pool;
        _poolDic[entityType] = pool = new();
        pool.Init(entityType);
        return pool;
    }

    public SimplePool<T> GetPool(EntityType entityType) => AddPool(entityType);

    public void RemovePool(EntityType entityType)
    {
        // A reference kept elsewhere then points to an emptied pool that GetPool no longer
        // returns.
        if (_poolDic.Remove(entityType, out var pool)) pool.ClearAllObj();
    }

    public void RemoveAllPool()
    {
        foreach (var pool in _poolDic.Values) pool.ClearAllObj();
        _poolDic.Clear();
    }
}
