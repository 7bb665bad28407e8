/*
 * Keeps pools of nodes in a static dictionary by a string key. The model of a pool is either
 * created once from a resource path or is a node that the caller supplies. Loans and returns run
 * through EngineObjectPool, whose callbacks detach and activate a node on its way out and switch
 * it off and reparent it on its way back.
 */
namespace Qev;

/// <summary>Copies of a template, or of any node, by a key. Those that wait lie below the pool's own node.</summary>
public sealed class GameObjectPool : SingletonMono<GameObjectPool>
{
    static readonly Dictionary<string, PoolCache> cacheDict = [];

    public static bool HasPool(string path) => cacheDict.ContainsKey(path);

    public static void CreatePool(string path)
    {
        if (!HasPool(path)) cacheDict[path] = new ResourcePool(Instance.trans, path);
    }

    public static void CreatePool(string poolKey, Node obj)
    {
        // A key that is taken keeps its first pool, and obj is then ignored.
        if (!HasPool(poolKey)) cacheDict[poolKey] = new CustomPool(Instance.trans, obj);
    }

    public static Node? Instantiate(string resPath)
    {
        CreatePool(resPath);
        return Get(resPath);
    }

    /// <summary>Null without such a pool, or without its template.</summary>
    public static Node? Get(string poolKey) => cacheDict.TryGetValue(poolKey, out var pool) && pool.origin.Alive() ? pool.Get() : null;

    public static bool Release(string poolKey, Node obj)
    {
        // With an unknown key the node stays untouched, so the caller still has to deal with it.
        if (!cacheDict.TryGetValue(poolKey, out var pool)) return false;
        pool.Release(obj);
        return true;
    }

    public static void DeletePool(string path)
    {
        if (cacheDict.Remove(path, out var pool)) pool.OnDestroy();
    }

    public static void Clear()
    {
        // The keys are copied first, as each DeletePool changes the dictionary.
        foreach (string key in cacheDict.Keys.ToArray()) DeletePool(key);
    }

    // Its nodes end with the run of the program.
    protected override void OnDestroy() => cacheDict.Clear();

    public abstract class PoolCache : EngineObjectPool<Node>
    {
        /// <summary>
        /// The origin may be null here, because the outer Get checks it before it asks for a copy.
        /// </summary>
        protected PoolCache(Node cacheParent, Node? origin) : base(() => origin!.Copy(), OnGet, obj => OnRelease(obj, cacheParent)) => this.origin = origin;

        /// <summary>What is copied.</summary>
        public Node? origin { get; }

        /// <summary>Those that are lent stay.</summary>
        public virtual void OnDestroy()
        {
            foreach (var idle in TakeIdle()) idle.Destroy();
        }

        static void OnGet(Node obj)
        {
            obj.SetParent(null);
            obj.Active = true;
        }

        static void OnRelease(Node obj, Node cacheParent)
        {
            obj.Active = false;
            obj.SetParent(cacheParent, keepWorld: true);
        }
    }

    public sealed class CustomPool(Node cacheParent, Node origin) : PoolCache(cacheParent, origin);

    public sealed class ResourcePool(Node cacheParent, string resPath) : PoolCache(cacheParent, Assets.Load<Template>(resPath)?.Create())
    {
        public override void OnDestroy()
        {
            // The pool created this template itself and so ends it; a CustomPool leaves its origin
            // to the caller.
            if (origin.Alive()) origin.Destroy();
            base.OnDestroy();
        }
    }
}
