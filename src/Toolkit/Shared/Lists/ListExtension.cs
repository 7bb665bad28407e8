namespace Pellack.Framework.Extension;

public static class ListExtension
{
    /// <summary>False when there is no collection, or it has the value.</summary>
    public static bool AddUniqueValue<T>(this ICollection<T>? list, T value)
    {
        if (list == null || list.Contains(value)) return false;
        list.Add(value);
        return true;
    }

    public static void AddValueAndLogError<T>(this List<T>? list, T value)
    {
        if (!list.AddUniqueValue(value)) GlogExtension.Error("向列表添加元素不成功，可能出现列表为空或元素重复的情况。");
    }

    /// <summary>Adds the elements of the other list, if there are both.</summary>
    public static void Merge<T>(this List<T>? list, List<T>? beMergeList)
    {
        if (beMergeList != null) list?.AddRange(beMergeList);
    }

    /// <param name="emptyReturnNull">Null, not an empty queue, when there is no list.</param>
    public static Queue<T>? ToQueue<T>(this List<T>? list, bool emptyReturnNull) => list == null && emptyReturnNull ? null : new(list ?? []);
}
