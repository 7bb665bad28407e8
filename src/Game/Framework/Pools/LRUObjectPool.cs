namespace Brimwold;

/// <summary>
/// Keeps nodes, components with their nodes, or plain objects by an id that tells what they are, such as that of an effect. When it is
/// full, those go first whose id nobody has asked for the longest.
/// </summary>
/// <param name="createObject">Makes one of an id; null when there is no such thing.</param>
/// <param name="maxCount">How many may wait in all; 0 = no limit.</param>
/// <param name="singleMaxCount">How many of one id may wait; 0 = no limit.</param>
public sealed class LRUObjectPool<T>(Func<int, T?> createObject, int maxCount, int singleMaxCount) where T : class
{
    // The id that was asked for last comes first.
    readonly LinkedList<Shelf> _order = [];
    readonly Dictionary<int, LinkedListNode<Shelf>> _cacheDic = [];
    Node? _root;
    int _totalCount;

    /// <summary>What waited here is still hidden, what is new has no parent: the caller places it.</summary>
    public T? pullObject(int id)
    {
        var place = Place(id);
        _order.Remove(place);
        _order.AddFirst(place);
        while (place.Value.Parked.TryDequeue(out var item))
        {
            _totalCount--;
            if (Exists(item)) return item;
        }
        return createObject(id);
    }

    /// <summary>Destroyed is what the pool has no room for, and what it has not given out since it forgot the id.</summary>
    public void pushObject(int id, T item)
    {
        if (IsParked(item)) return;
        if (_cacheDic.TryGetValue(id, out var place) && HasRoom(place.Value) && MakeRoom(place)) Park(place.Value, item);
        else Drop(item);
    }

    public void ReadyObject(int id, int readyCount)
    {
        var shelf = Place(id).Value;
        if (maxCount > 0) readyCount = Math.Min(readyCount, maxCount);
        while (shelf.Parked.Count < readyCount && createObject(id) is { } item) Park(shelf, item);
    }

    public void Clear()
    {
        GLog.Log("lru pool clear");
        _cacheDic.Clear();
        _order.Clear();
        _totalCount = 0;
        if (_root.Alive()) _root.DestroyNow();
    }

    LinkedListNode<Shelf> Place(int id)
    {
        if (!_cacheDic.TryGetValue(id, out var place)) _cacheDic.Add(id, place = _order.AddLast(new Shelf(id, [])));
        return place;
    }

    bool HasRoom(Shelf shelf) => singleMaxCount <= 0 || shelf.Parked.Count < singleMaxCount;

    /// <summary>False when nothing waits that was asked for longer ago.</summary>
    bool MakeRoom(LinkedListNode<Shelf> place)
    {
        if (maxCount <= 0 || _totalCount < maxCount) return true;
        for (var last = _order.Last!; last != place; last = _order.Last!)
        {
            if (last.Value.Parked.TryDequeue(out var item))
            {
                Drop(item);
                _totalCount--;
                return true;
            }
            _order.Remove(last);
            _cacheDic.Remove(last.Value.Id);
        }
        return false;
    }

    void Park(Shelf shelf, T item)
    {
        // An inactive root hides and stops all below it.
        if (!_root.Alive()) _root = new Node("LRUObjectPool") { Persistent = true, Active = false };
        Pooled.NodeOf(item)?.SetParent(_root, keepWorld: true);
        shelf.Parked.Enqueue(item);
        _totalCount++;
    }

    bool IsParked(T item) => _root.Alive() && Pooled.NodeOf(item)?.Parent == _root;

    static bool Exists(T item) => item is not ILifetime { IsDestroyed: true };

    static void Drop(T item)
    {
        if (Pooled.NodeOf(item) is not { } node) return;
        node.Active = false;
        node.Destroy();
    }

    readonly record struct Shelf(int Id, Queue<T> Parked);
}
