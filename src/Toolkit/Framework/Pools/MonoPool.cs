namespace Brimwold;

/// <summary>A <see cref="Pool{T}"/> of nodes, or of components with their nodes. They wait hidden on a node of its own, and go with it.</summary>
public sealed class MonoPool<T> where T : class
{
    readonly Pool<T> _pool;

    public MonoPool(string parentName, Func<T> createFoo, Action<T>? recycleFoo = null, Action<T>? clearFoo = null)
    {
        Parent = new Node(string.IsNullOrEmpty(parentName) ? "MonoPool" : parentName);
        Parent.Add<PoolComponent>().Initialize(OnParentDestroy);
        _pool = new(createFoo, Park + recycleFoo, clearFoo);
    }

    public Node Parent { get; }

    /// <summary>It is active, but still stands where it waited.</summary>
    public T Get()
    {
        var item = _pool.Get();
        Pooled.NodeOf(item)!.Active = true;
        return item;
    }

    public void Recycle(T item) => _pool.Recycle(item);

    /// <summary>Ends the pool.</summary>
    public void Clear()
    {
        if (Parent.Alive()) Parent.Destroy();
    }

    public void OnParentDestroy() => _pool.Clear();

    void Park(T item)
    {
        var node = Pooled.NodeOf(item)!;
        node.SetParent(Parent, keepWorld: true);
        node.Active = false;
    }
}
