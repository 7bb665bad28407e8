namespace Brimwold;

public static class CommonItemDataUtil
{
    public static ItemType GetItemType(int itemId) => (ItemType)(CsvAssistant.GetItemCsv().GetRowByKey(itemId)?.type ?? 0);

    /// <summary>Null, and a line in the log, for an item that the table does not know.</summary>
    public static CommonItemData? CreateCommonItemData(int itemId)
    {
        if (CsvAssistant.GetItemCsv().GetRowByKey(itemId) is { } item) return new(item);
        GLog.LogError("ItemType Not Support == {0}", itemId);
        return null;
    }
}
