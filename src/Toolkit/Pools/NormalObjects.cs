namespace Brimwold;

/// <summary>Plain objects that are used again, by their class.</summary>
public sealed class NormalObjects : CInstance<NormalObjects>
{
    internal readonly Dictionary<Type, NormalObjectPool<object>> _normalPoolDic = [];
}

public static class PoolManagerMore
{
    extension(PoolManager pools)
    {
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
}
