namespace Brimwold;

/// <summary>The pools of the whole program, of things that have an id of their own.</summary>
public sealed class PoolManager : CInstance<PoolManager>
{
    internal readonly Dictionary<int, LRUObjectPool<object>> _lruPoolDic = [];

    /// <summary>Takes the place of the pool that had the id; what waited there is destroyed.</summary>
    /// <param name="func">Makes an object by its id.</param>
    /// <param name="maxCount">How many may wait in all; 0 = no limit.</param>
    /// <param name="singleCount">How many of one object id may wait.</param>
    public void RegisterLRUObjectPool(int id, Func<int, object?> func, int maxCount, int singleCount)
    {
        if (_lruPoolDic.TryGetValue(id, out var old)) old.Clear();
        _lruPoolDic[id] = new LRUObjectPool<object>(func, maxCount, singleCount);
    }

    /// <summary>Null when there is no such pool, or it cannot make such an object.</summary>
    public T? PullLRUObject<T>(int poolId, int objId) where T : class => _lruPoolDic.GetValueOrDefault(poolId)?.pullObject(objId) as T;

    public void PushLRUObject(int poolId, int objId, object? obj)
    {
        if (obj == null) GLog.LogError("LRUObjectPool {0}: object {1} is null", poolId, objId);
        else _lruPoolDic.GetValueOrDefault(poolId)?.pushObject(objId, obj);
    }
}
