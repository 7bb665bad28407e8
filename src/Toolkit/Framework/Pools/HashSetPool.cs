/*
 * Keeps one static pool per element type and clears a set when it comes back.
 */
namespace Qev;

/// <summary>Lends empty sets.</summary>
public static class HashSetPool<T>
{
    static readonly ObjectPool<HashSet<T>> m_DictPool = new(null, static set => set.Clear());

    public static HashSet<T> Get() => m_DictPool.Get();
    public static void Release(HashSet<T> toRelease) => m_DictPool.Release(toRelease);
}
