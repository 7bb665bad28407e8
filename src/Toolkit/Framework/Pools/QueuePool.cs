namespace Qev;

/// <summary>Gives out again what came back first.</summary>
public sealed class QueuePool<T> where T : class, new()
{
    readonly Queue<T> _queue = [];

    public T Take() => _queue.TryDequeue(out var item) ? item : new();
    public void Put(T item) => _queue.Enqueue(item);
}
