namespace Pellack.Framework.Extension;

public static class DictionaryExtension
{
    /// <summary>False, and no change, when the key is there.</summary>
    public static bool AddValue<K, V>(this Dictionary<K, V> dict, K key, V value) where K : notnull => dict.TryAdd(key, value);

    public static void AddValueAndLogError<K, V>(this Dictionary<K, V> dict, K key, V value) where K : notnull
    {
        if (!dict.TryAdd(key, value)) GlogExtension.Error($"字典存储失败，存在相同的键： {key}, 请检查。");
    }

    /// <summary>False, and no change, when the list of the key has the value and must not have it twice.</summary>
    public static bool AddValueToList<K, V>(this Dictionary<K, List<V>> dict, K key, V value, bool allowSameValue) where K : notnull
    {
        if (!dict.TryGetValue(key, out var list)) dict.Add(key, list = []);
        if (!allowSameValue && list.Contains(value)) return false;
        list.Add(value);
        return true;
    }

    public static void AddValueToListLogError<K, V>(this Dictionary<K, List<V>> dict, K key, V value, bool allowSameValue) where K : notnull
    {
        if (!dict.AddValueToList(key, value, allowSameValue)) GlogExtension.Error($"字典存储失败，存在相同的值： {value}, 请检查。");
    }

    /// <summary>Adds to the list of the key. Without one, the given list itself takes its place.</summary>
    public static void AddValueToListAndMerge<K, V>(this Dictionary<K, List<V>> dict, K key, List<V> value) where K : notnull
    {
        if (!dict.TryAdd(key, value)) dict[key].Merge(value);
    }

    /// <summary>The default value when the key is not there.</summary>
    public static V? GetValue<K, V>(this Dictionary<K, V> dict, K key) where K : notnull => dict.GetValueOrDefault(key);

    public static V? GetValueLogError<K, V>(this Dictionary<K, V> dict, K key) where K : notnull
    {
        var value = dict.GetValueOrDefault(key);
        if (value == null) GlogExtension.Error($"字典中未找到对应键 {key} 的值， 请检查。");
        return value;
    }
}
