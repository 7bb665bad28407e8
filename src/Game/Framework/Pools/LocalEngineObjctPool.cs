namespace Brimwold;

/// <summary>
/// The cells of one screen's lists: <see cref="Collect{T}"/> puts them all away, <see cref="DeQueue{T}()"/> gives one for each row of
/// the new list. What it gives still lies where it was put away, so place it at once. It goes with the screen.
/// </summary>
public sealed partial class LocalEngineObjctPool : Component
{
    readonly Dictionary<string, Cache> _cache = [];

    public static LocalEngineObjctPool Create(Node parent) => new Node("LocalPool", parent) { Active = false }.Add<LocalEngineObjctPool>();

    /// <param name="copyItem">The pattern; it is never given out.</param>
    public void CreateCache(string cacheName, Node copyItem) => CreateCache(cacheName, Node, copyItem);

    /// <param name="parent">Where the cells wait.</param>
    public void CreateCache(string cacheName, Node parent, Node copyItem) => _cache.TryAdd(cacheName, new(copyItem, parent));

    // A component names a cache by its class.
    public void CreateCache<T>(Node copyItem) => CreateCache(typeof(T).Name, copyItem);

    /// <exception cref="KeyNotFoundException">There is no such cache.</exception>
    public Node DeQueue(string cacheName) => _cache[cacheName].Dequeue("");

    public T DeQueue<T>(string cacheName) where T : Component => DeQueueWithName<T>(cacheName, "");
    public T DeQueue<T>() where T : Component => DeQueue<T>(typeof(T).Name);

    /// <param name="name">For the node; an empty one changes nothing.</param>
    public T DeQueueWithName<T>(string cacheName, string name) where T : Component => _cache[cacheName].Dequeue(name).Get<T>()!;
    public T DeQueueWithName<T>(string name) where T : Component => DeQueueWithName<T>(typeof(T).Name, name);

    /// <summary>Puts one away.</summary>
    public void EnQueue(string cacheName, Node item)
    {
        if (_cache.TryGetValue(cacheName, out var cache)) cache.EnQueue(item);
        else HLog.Log($"enqueue {cacheName} dont have");
    }

    public void EnQueue<T>(Node item) => EnQueue(typeof(T).Name, item);

    /// <summary>Puts away all that were given.</summary>
    public void Collect(string cacheName) => _cache.GetValueOrDefault(cacheName)?.Collect();
    public void Collect<T>() => Collect(typeof(T).Name);

    public void CollectAll()
    {
        foreach (var cache in _cache.Values) cache.Collect();
    }

    /// <summary>Destroys all cells at once; the next ones are made anew.</summary>
    public void ClearCache(string cacheName) => _cache.GetValueOrDefault(cacheName)?.Clear();
    public void ClearCache<T>() => ClearCache(typeof(T).Name);

    /// <summary>Forgets the patterns as well.</summary>
    public void ClearAllCache()
    {
        foreach (var cache in _cache.Values) cache.Clear();
        _cache.Clear();
    }

    public bool IsHavePool(string name) => _cache.ContainsKey(name);
    public bool IsHavePool<T>() => IsHavePool(typeof(T).Name);
}
