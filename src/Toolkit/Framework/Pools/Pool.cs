namespace Brimwold;

/// <summary>Gives out again what came back last; its owner says how things are made, prepared for the next user and disposed of.</summary>
public sealed class Pool<T>(Func<T> createFoo, Action<T>? recycleFoo = null, Action<T>? clearFoo = null) where T : class
{
    readonly Stack<T> _pool = [];

    public T Get() => _pool.TryPop(out var item) ? item : createFoo();

    /// <summary>Everything comes back once: otherwise two would use it.</summary>
    public void Recycle(T item)
    {
        recycleFoo?.Invoke(item);
        _pool.Push(item);
    }

    public void Clear()
    {
        while (_pool.TryPop(out var item)) clearFoo?.Invoke(item);
    }
}
