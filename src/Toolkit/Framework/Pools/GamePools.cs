namespace Brimwold;

/// <summary>Filling, emptying and naming in the game's own pools.</summary>
public static class GamePools
{
    extension(PoolManager pools)
    {
        /// <summary>Makes objects ahead of need.</summary>
        public void ReadyLRUObject(int poolId, int objId, int readyCount) => pools._lruPoolDic.GetValueOrDefault(poolId)?.ReadyObject(objId, readyCount);

        /// <summary>Destroys all that waits in the pools with an id.</summary>
        public void ClearPool()
        {
            foreach (var pool in pools._lruPoolDic.Values) pool.Clear();
        }

        /// <summary>Only a pull for exactly its class finds it again.</summary>
        public void PushNormalObject<T>(T? obj) where T : class
        {
            if (obj == null) return;
            var known = NormalObjects.Instance._normalPoolDic;
            if (!known.TryGetValue(obj.GetType(), out var pool)) known.Add(obj.GetType(), pool = new());
            pool.PushObject(obj);
        }

        /// <summary>Null when none waits.</summary>
        public T? PullNormalObject<T>() where T : class => NormalObjects.Instance._normalPoolDic.GetValueOrDefault(typeof(T))?.PullObject() as T;
    }

    extension(LocalEngineObjctPool pool)
    {
        /// <exception cref="KeyNotFoundException">There is no such cache.</exception>
        public Node DeQueue(string cacheName) => pool._cache[cacheName].Dequeue();

        /// <param name="name">For the node; an empty one changes nothing.</param>
        public T DeQueueWithName<T>(string cacheName, string name) where T : Component
        {
            var item = pool.DeQueue<T>(cacheName);
            if (name != "") item.Node.Name = name;
            return item;
        }

        public T DeQueueWithName<T>(string name) where T : Component => pool.DeQueueWithName<T>(typeof(T).Name, name);

        public void CollectAll()
        {
            foreach (var cache in pool._cache.Values) cache.Collect();
        }

        /// <summary>Destroys all cells at once; the next ones are made anew.</summary>
        public void ClearCache(string cacheName) => pool._cache.GetValueOrDefault(cacheName)?.Clear();
        public void ClearCache<T>() => pool.ClearCache(typeof(T).Name);

        /// <summary>Forgets the patterns as well.</summary>
        public void ClearAllCache()
        {
            foreach (var cache in pool._cache.Values) cache.Clear();
            pool._cache.Clear();
        }

        public bool IsHavePool<T>() => pool.IsHavePool(typeof(T).Name);
    }

    extension(LocalEngineObjctPool.Cache cache)
    {
        public void Clear()
        {
            cache.Collect();
            foreach (var item in cache._cache) item.DestroyNow();
            cache._cache.Clear();
        }
    }

    extension(PoolId)
    {
        public static int POOLID => 0;
    }
}
