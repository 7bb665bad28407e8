using System.Numerics;

namespace Brimwold;

/// <summary>Cells that are put away far outside the view instead of being switched off.</summary>
public sealed class MutiCachePool<T> where T : Component
{
    readonly List<T> mUsed = [], mCached = [];
    LocalEngineObjctPool mPool = null!;

    public void Init(Node obj, Node copyitem)
    {
        mPool = LocalEngineObjctPool.Create(obj);
        mPool.CreateCache<T>(copyitem);
    }

    public T get()
    {
        T item;
        if (mCached.Count == 0) item = mPool.DeQueue<T>();
        else
        {
            item = mCached[0];
            item.Node.Active = true;
            mCached.RemoveAt(0);
        }
        mUsed.Add(item);
        return item;
    }

    /// <summary>Takes one that was not given out here.</summary>
    public void cache(T one)
    {
        mCached.Add(one);
        one.Node.Active = false;
    }

    /// <summary>Puts away all that were given.</summary>
    public void clear()
    {
        foreach (var item in mUsed) item.Node.LocalPosition = new Vector3(MathQev.Random(-10000, -5000), MathQev.Random(-50000, 50000), 0);
        mCached.AddRange(mUsed);
        mUsed.Clear();
    }

    /// <summary>Destroys all that wait but so many.</summary>
    public void hold(int count)
    {
        foreach (var item in mCached.Skip(count))
        {
            item.Node.Active = false;
            item.Node.Destroy();
        }
        if (count < mCached.Count) mCached.RemoveRange(count, mCached.Count - count);
    }
}
