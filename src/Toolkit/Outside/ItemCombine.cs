namespace Brimwold;

/// <summary>Stacks of the same item found in a list.</summary>
public static class ItemCombine
{
    /// <summary>One new stack of each item, also of equipment. The given list is empty afterwards.</summary>
    public static List<DropItemData> ToCombineList(List<DropItemData> list)
    {
        var combined = new List<DropItemData>();
        while (findSame(list, out var first, out var same)) combined.Add(new(first!.DropId, same!.Aggregate(0, static (sum, item) => sum + item.DropCount)));
        return combined;
    }

    /// <summary>Takes the first stack and all that are of its kind out of the list; false when it is empty.</summary>
    public static bool findSame(List<DropItemData> jewels, out DropItemData? jewel, out List<DropItemData>? findList)
    {
        (jewel, findList) = (jewels.FirstOrDefault(), null);
        if (jewel == null) return false;
        findSame(jewels, jewel, 0, out findList);
        removeListData(jewels, findList);
        return true;
    }

    /// <summary>The stack, and those of its kind behind that place, the last one first.</summary>
    public static bool findSame(List<DropItemData> items, DropItemData item, int index, out List<DropItemData> sameList)
    {
        sameList = [item, .. items.Skip(index + 1).Where(other => other.DropId == item.DropId).Reverse()];
        return true;
    }

    public static void removeListData(List<DropItemData>? items, List<DropItemData>? removeList)
    {
        if (items == null || removeList == null) return;
        foreach (var item in removeList)
        {
            if (items.RemoveAll(other => ReferenceEquals(other, item)) > 0) GLog.Log("removeListData :{0}", item);
        }
    }

    /// <summary>This very stack.</summary>
    public static bool isIn(List<DropItemData> items, DropItemData item) => items.Exists(other => ReferenceEquals(other, item));
}
