/*
 * Keeps one static pool per element type; a list loses its contents as it is released.
 */
namespace Qev;

/// <summary>Lends empty lists.</summary>
public static class ListPool<T>
{
    static readonly ObjectPool<List<T>> m_ListPool = new(null, static list => list.Clear());

    public static List<T> Get() => m_ListPool.Get();
    public static void Release(List<T> toRelease) => m_ListPool.Release(toRelease);
}
