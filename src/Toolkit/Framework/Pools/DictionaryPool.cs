/*
 * Shares one static pool per pair of K and V; a dictionary is cleared on release, not on loan.
 */
namespace Qev;

/// <summary>Lends empty dictionaries.</summary>
public static class DictionaryPool<K, V> where K : notnull
{
    static readonly ObjectPool<Dictionary<K, V>> m_DictPool = new(null, static dict => dict.Clear());

    public static Dictionary<K, V> Get() => m_DictPool.Get();
    public static void Release(Dictionary<K, V> toRelease) => m_DictPool.Release(toRelease);
}
