/*
 * Keeps each object either in CachedQueue, waiting, or in UsedList, lent. InitByConfig must run
 * first, since it sets the limits and the factory. ObtainObject then moves objects to the used
 * side, and GiveBackObject parks or destroys them. OnPoolUpdate has to be called regularly for
 * time to pass and for overdue objects to return. Subclasses add their own work through the
 * abstract hooks.
 */
using System.Diagnostics.CodeAnalysis;

namespace Cobaltfin;

/// <summary>Lends things that come back: by hand, by themselves after a time, or when others need them more.</summary>
public abstract class CycledBasePool<T> : ICycledPool<T> where T : class, ICycledObject
{
    /// <summary>
    /// Only goes up, also across a new InitByConfig, so a number is not reused after its object is
    /// destroyed.
    /// </summary>
    int _objectCounter;

    public CycledObjectType ObjectType { get; private set; }
    public int PoolId { get; private set; }

    /// <summary>Wait to be lent.</summary>
    public Queue<T> CachedQueue { get; private set; } = [];

    /// <summary>Are lent, the oldest first.</summary>
    public LinkedList<T> UsedList { get; } = [];

    public int? InitCount { get; private set; }
    /// <summary>
    /// Null means no limit, because a comparison with null is false. The same goes for the other
    /// optional numbers.
    /// </summary>
    public int? LimitGenerateCount { get; private set; }
    public int? LimitGiveBackCount { get; private set; }
    public float? AutoCollectTime { get; private set; }
    public int CachedCount => CachedQueue.Count;
    public int UsedCount => UsedList.Count;
    public int TotalCount => CachedCount + UsedCount;
    public Func<object>? GenerateFunc { get; set; }
    public PoolGenerateLimitType GenerateLimitType { get; private set; }
    public PoolGiveBackLimitType GiveBackLimitType { get; private set; }
    public PoolCollectType CollectType { get; private set; }
    public bool IfIgnoreTimeScale { get; private set; }

    public virtual ICycledPool<T> InitByConfig(CycledPoolConfig poolConfig)
    {
        (ObjectType, PoolId, GenerateFunc, InitCount) = (poolConfig.ObjectType, poolConfig.PoolId, poolConfig.GenerateFunc, poolConfig.InitCount);
        (GenerateLimitType, LimitGenerateCount) = (poolConfig.GenerateLimitType, poolConfig.LimitGenerateCount);
        (GiveBackLimitType, LimitGiveBackCount) = (poolConfig.GiveBackLimitType, poolConfig.LimitGiveBackCount);
        (CollectType, AutoCollectTime, IfIgnoreTimeScale) = (poolConfig.CollectType, poolConfig.AutoCollectTime, poolConfig.IfIgnoreTimeScale);
        // The sum is taken before the fallback: a limit of 10 gives room for 11, no limit gives 0.
        // This is only starting room; the queue grows when needed.
        CachedQueue = new(LimitGenerateCount + 1 ?? 0);
        UsedList.Clear();
        // Comes before the first objects are made, so that a subclass has its parameters when its
        // generate hook runs.
        OnInitByParams(poolConfig.Params);
        for (int i = 0; i < InitCount; i++) Park(GenerateObject());
        return this;
    }

    /// <summary>Null when no more may exist.</summary>
    public virtual T? ObtainObject()
    {
        // Waiting objects go first. With a limit of 3 and three lent, a fourth request takes back
        // the oldest under eLimitCycle and otherwise gets null.
        if (!CachedQueue.TryDequeue(out var obj)) obj = TotalCount >= LimitGenerateCount ? TakeOldest() : GenerateObject();
        if (obj == null) return null;
        // Also runs for new and retaken objects that did not pass through OnObjectEnqueue, so an
        // override cannot rely on that hook having run.
        OnObjectDequeue(obj);
        obj.OnObjectObtain();
        UsedList.AddLast(obj);
        return obj;
    }

    public virtual bool TryObtainObject([MaybeNullWhen(false)] out T poolObject) => (poolObject = ObtainObject()) != null;

    public virtual bool GiveBackObject(T poolObject)
    {
        // Searches the list from the front, so the cost grows with the number lent. An object
        // already returned is not found, which keeps it from being queued twice.
        if (UsedList.Find(poolObject) is not { } place)
        {
            Log.Error($"PoolManager == Cannot find usedObject:{poolObject.PoolId}-{poolObject.ObjectId}");
            return false;
        }
        // Counted while the object is still in the list. With a limit of 5, a total of 6 destroys
        // it and leaves 5, while a total of 5 parks it.
        bool isTooMany = GiveBackLimitType == PoolGiveBackLimitType.eLimitRemove && TotalCount > LimitGiveBackCount;
        UsedList.Remove(place);
        poolObject.OnObjectGiveBack();
        if (isTooMany) Destroy(poolObject);
        else Park(poolObject);
        return true;
    }

    public virtual void CollectAll()
    {
        // This branch destroys lent objects directly, without OnObjectGiveBack. eClearToInit joins
        // it when there is no InitCount to shrink to.
        if (CollectType == PoolCollectType.eClearAll || CollectType == PoolCollectType.eClearToInit && InitCount == null)
        {
            while (CachedQueue.TryDequeue(out var cached)) Destroy(cached);
            while (UsedList.First is { } used)
            {
                UsedList.Remove(used);
                Destroy(used.Value);
            }
            return;
        }
        while (UsedList.First is { } oldest) GiveBackObject(oldest.Value);
        // Other types go on to trim the queue: with 7 waiting and an InitCount of 4, three are
        // destroyed.
        if (CollectType == PoolCollectType.eRetain) return;
        while (CachedCount > InitCount) Destroy(CachedQueue.Dequeue());
    }

    public virtual void OnPoolUpdate()
    {
        float step = IfIgnoreTimeScale ? Time.UnscaledDelta : Time.Delta;
        for (var place = UsedList.First; place != null;)
        {
            var obj = place.Value;
            // Step on before the object can be given back, since a removed node loses its link to
            // the next.
            place = place.Next;
            obj.OnObjectUpdate(step);
            // A null or zero AutoCollectTime turns this off.
            if (AutoCollectTime > 0 && obj.UsedTime >= AutoCollectTime) GiveBackObject(obj);
        }
    }

    public string GetDebugConfigInfo() => "";
    public string GetDebugRunningInfo() => "";

    protected virtual void OnInitByParams(object[] args) { }
    protected abstract void OnObjectGenerate(T obj);
    protected abstract void OnObjectEnqueue(T obj);
    protected abstract void OnObjectDequeue(T obj);
    protected abstract void OnObjectDestroy(T obj);

    T GenerateObject()
    {
        _objectCounter++;
        var obj = (T)GenerateFunc!();
        // The pool's hook runs before the ids are set, the object's own hook after, so only the
        // latter can read them.
        OnObjectGenerate(obj);
        (obj.PoolId, obj.ObjectId) = (PoolId, _objectCounter);
        obj.OnObjectGenerate();
        return obj;
    }

    T? TakeOldest()
    {
        // Loans are added at the end, so the first is the oldest. The previous borrower is told
        // only through the object's OnObjectGiveBack.
        if (GenerateLimitType != PoolGenerateLimitType.eLimitCycle || UsedList.First is not { } oldest) return null;
        UsedList.Remove(oldest);
        oldest.Value.OnObjectGiveBack();
        return oldest.Value;
    }

    void Park(T obj)
    {
        CachedQueue.Enqueue(obj);
        OnObjectEnqueue(obj);
    }

    void Destroy(T obj)
    {
        // The object cleans up first, while the pool's hook has not yet disposed of it.
        obj.OnObjectDestroy();
        OnObjectDestroy(obj);
    }
}
