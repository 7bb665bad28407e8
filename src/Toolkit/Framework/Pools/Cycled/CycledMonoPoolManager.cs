/*
 * Keeps one component pool per id and makes it on first demand through the DoCreatePool of the
 * derived class. An object is obtained from its pool first and then shown to the hook; on the way
 * back its own PoolId finds the pool, and the hook runs before the pool takes it. LateUpdate
 * drives the update of the pools.
 */
using System.Diagnostics.CodeAnalysis;

namespace Cobaltfin;

/// <summary>Pools of components by their ids; who derives from it says how they are made.</summary>
public abstract class CycledMonoPoolManager : Component
{
    public CycledObjectType ObjectType = CycledObjectType.eMono;
    public readonly Dictionary<int, CycledMonoPool> PoolDictionary = [];

    protected abstract bool IsPoolIdValid(int poolId);
    protected abstract CycledMonoPool DoCreatePool(int poolId);
    protected virtual void OnObtainObject(BaseCycledMono obj) { }
    protected virtual void OnGiveBackObject(BaseCycledMono obj) { }
    protected virtual void OnBeforeCollect() { }
    protected virtual void OnAfterCollectAll() { }

    public bool IfHavePool(int poolId) => PoolDictionary.ContainsKey(poolId);
    public CycledMonoPool? GetPool(int poolId) => PoolDictionary.GetValueOrDefault(poolId);
    public CycledMonoPool GetOrCreatePool(int poolId) => GetPool(poolId) ?? CreatePool(poolId);

    public CycledMonoPool CreatePool(int poolId)
    {
        // An id that is taken keeps its pool: the call logs an error and returns the one already
        // there.
        if (GetPool(poolId) is not { } pool) return PoolDictionary[poolId] = DoCreatePool(poolId);
        Log.Error($"PoolManager == CreatePool {poolId} conflict!");
        return pool;
    }

    public BaseCycledMono? ObtainObject(int poolId)
    {
        var obj = GetOrCreatePool(poolId).ObtainObject();
        if (obj != null) OnObtainObject(obj);
        return obj;
    }

    public bool TryObtainObject(int poolId, [NotNullWhen(true)] out BaseCycledMono? poolObj) => (poolObj = ObtainObject(poolId)) != null;

    public bool GiveBackObject(BaseCycledMono poolObject)
    {
        // Only a lookup: an unknown id is refused before the hook runs, and no pool is made for
        // it.
        if (GetPool(poolObject.PoolId) is not { } pool)
        {
            Log.Error($"PoolManager == GiveBack cannot find PoolId:{poolObject.PoolId}");
            return false;
        }
        // The hook has run even if the pool then answers false.
        OnGiveBackObject(poolObject);
        return pool.GiveBackObject(poolObject);
    }

    public void CollectAll()
    {
        OnBeforeCollect();
        foreach (var pool in PoolDictionary.Values) pool.CollectAll();
        OnAfterCollectAll();
    }

    public void ShowDebugInfo()
    {
        Log.Info($"PoolManager == MonoPoolInfo:{PoolDictionary.Count}:Begin");
        foreach (var (id, pool) in PoolDictionary) Log.Info($"PoolManager == In:{id}-{pool.GetDebugRunningInfo()}");
        Log.Info("PoolManager == MonoPoolInfo End");
    }

    protected override void LateUpdate()
    {
        // No pool may be created from within these updates, as adding to the dictionary breaks the
        // enumeration.
        foreach (var pool in PoolDictionary.Values) pool.OnPoolUpdate();
    }
}
