using System.Numerics;

namespace Brimwold;

/// <summary>Cells that are put away far outside the view instead of being switched off.</summary>
public sealed class MutiCachePool<T> where T : Component
{
    readonly List<T> _used = [], _cached = [];
    LocalEngineObjctPool _pool = null!;

    public void Init(Node obj, Node copyitem)
    {
        _pool = LocalEngineObjctPool.Create(obj);
        _pool.CreateCache<T>(copyitem);
    }

    public T get()
    {
        T item;
        if (_cached.Count == 0) item = _pool.DeQueue<T>();
        else
        {
            item = _cached[0];
            item.Node.Active = true;
            _cached.RemoveAt(0);
        }
        _used.Add(item);
        return item;
    }

    /// <summary>Takes one that was not given out here.</summary>
    public void cache(T one)
    {
        _cached.Add(one);
        one.Node.Active = false;
    }

    /// <summary>Puts away all that were given.</summary>
    public void clear()
    {
        foreach (var item in _used) item.Node.LocalPosition = new Vector3(MathQev.Random(-10000, -5000), MathQev.Random(-50000, 50000), 0);
        _cached.AddRange(_used);
        _used.Clear();
    }

    /// <summary>Destroys all that wait but so many.</summary>
    public void hold(int count)
    {
        foreach (var item in _cached.Skip(count))
        {
            item.Node.Active = false;
            item.Node.Destroy();
        }
        if (count < _cached.Count) _cached.RemoveRange(count, _cached.Count - count);
    }
}
