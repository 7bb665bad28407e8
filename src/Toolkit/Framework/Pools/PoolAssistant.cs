/*
 * Builds pools from delegates: a plain one for objects, and two for nodes that differ only in
 * whether their parent node is persistent.
 */
namespace Brimwold;

public static class PoolAssistant
{
    public static Pool<T> GetPool<T>(Func<T> createFoo, Action<T>? recycleFoo = null, Action<T>? clearFoo = null) where T : class =>
        new(createFoo, recycleFoo, clearFoo);

    /// <summary>Ends with the scene.</summary>
    public static MonoPool<T> GetMonoScenePool<T>(string parentName, Func<T> createFoo, Action<T>? recycleFoo = null, Action<T>? clearFoo = null) where T : class =>
        new(parentName, createFoo, recycleFoo, clearFoo);

    /// <summary>Survives changes of scene.</summary>
    public static MonoPool<T> GetMonoGlobalPool<T>(string parentName, Func<T> createFoo, Action<T>? recycleFoo = null, Action<T>? clearFoo = null) where T : class
    {
        var pool = new MonoPool<T>(parentName, createFoo, recycleFoo, clearFoo);
        // Waiting items hang below Parent, and its destruction clears the pool, so marking this
        // one node is enough.
        pool.Parent.Persistent = true;
        return pool;
    }
}
