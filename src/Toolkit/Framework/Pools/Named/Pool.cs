namespace UI.ObjectPool;

/// <summary>Copies of one node. The last one is never lent: it is the model of the next.</summary>
public sealed class Pool
{
    readonly Stack<PoolObject> _availablePoolObjects = [];
    readonly Node? _poolRoot;
    readonly PoolInflationType _inflationType;

    /// <param name="poolName">A path; its last word, without an extension, is the name.</param>
    /// <param name="initialCount">One more are made.</param>
    public Pool(string poolName, Node? poolObjectItem, Node? poolRootParent, int initialCount, PoolInflationType type)
    {
        if (poolObjectItem == null) return;
        (this.poolName, _inflationType) = (Path.GetFileNameWithoutExtension(poolName), type);
        _poolRoot = new Node(this.poolName + "Pool", poolRootParent);
        var first = poolObjectItem.Copy().GetOrAdd<PoolObject>();
        first.poolName = this.poolName;
        AddObjectToPool(first);
        PopulatePool(Math.Max(initialCount, 1));
    }

    public string poolName { get; } = "";

    /// <summary>Lent and not yet back.</summary>
    public int objectsInUsed { get; private set; }

    internal int Waiting => _availablePoolObjects.Count;

    public void AddObjectToPool(PoolObject po)
    {
        po.Node.Active = false;
        po.Node.Name = poolName;
        _availablePoolObjects.Push(po);
        (po.isInPool, po.Owner) = (true, this);
        po.Node.SetParent(_poolRoot);
    }

    public void PopulatePool(int initialCount)
    {
        if (!_availablePoolObjects.TryPeek(out var model)) return;
        for (int i = 0; i < initialCount; i++) AddObjectToPool(model.Node.Copy().Get<PoolObject>()!);
    }

    /// <summary>Null from an empty pool. It stays below the root of the pool until somebody places it.</summary>
    public Node? NextAvailableObject(bool autoActive)
    {
        if (Waiting < 2) PopulatePool(_inflationType == PoolInflationType.Increment ? 1 : Waiting + Math.Max(objectsInUsed, 0));
        if (!_availablePoolObjects.TryPop(out var next)) return null;
        objectsInUsed++;
        next.isInPool = false;
        if (autoActive) next.Node.Active = true;
        return next.Node;
    }

    public void ReturnObjectToPool(PoolObject po)
    {
        if (po.poolName != poolName)
        {
            Log.Error($"Trying to add object to incorrect pool {po.poolName} {poolName}");
            return;
        }
        objectsInUsed--;
        if (!po.isInPool) AddObjectToPool(po);
    }
}
