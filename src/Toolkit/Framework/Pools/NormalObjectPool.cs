namespace Brimwold;

/// <summary>Gives out first what came first. What comes while it is full is forgotten.</summary>
/// <param name="maxCount">0 = no limit.</param>
public sealed class NormalObjectPool<T>(int maxCount = 20) where T : class
{
    readonly Queue<T> _cacheQueue = [];

    public void PushObject(T obj)
    {
        if (maxCount <= 0 || _cacheQueue.Count < maxCount) _cacheQueue.Enqueue(obj);
    }

    /// <summary>Null when none waits.</summary>
    public T? PullObject() => _cacheQueue.TryDequeue(out var obj) ? obj : null;

    public void Clear() => _cacheQueue.Clear();
}
