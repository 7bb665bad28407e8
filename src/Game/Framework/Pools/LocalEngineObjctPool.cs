namespace Brimwold;

/// <summary>
/// The cells of one screen's lists: <see cref="Collect{T}"/> puts them all away, <see cref="DeQueue{T}()"/> gives one for each row of
/// the new list. What it gives still lies where it was put away, so place it at once. It goes with the screen.
/// </summary>
public sealed partial class LocalEngineObjctPool : Component
{
    internal readonly Dictionary<string, Cache> _cache = [];

    public static LocalEngineObjctPool Create(Node parent) => new Node("LocalPool", parent) { Active = false }.Add<LocalEngineObjctPool>();

    /// <param name="copyItem">The pattern; it is never given out.</param>
    public void CreateCache(string cacheName, Node copyItem) => CreateCache(cacheName, Node, copyItem);

    /// <param name="parent">Where the cells wait.</param>
    public void CreateCache(string cacheName, Node parent, Node copyItem) => _cache.TryAdd(cacheName, new(copyItem, parent));

    // A component names a cache by its class.
    public void CreateCache<T>(Node copyItem) => CreateCache(typeof(T).Name, copyItem);

    /// <exception cref="KeyNotFoundException">There is no such cache.</exception>
    public T DeQueue<T>(string cacheName) where T : Component => _cache[cacheName].Dequeue().Get<T>()!;
    public T DeQueue<T>() where T : Component => DeQueue<T>(typeof(T).Name);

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

    public bool IsHavePool(string name) => _cache.ContainsKey(name);
}
