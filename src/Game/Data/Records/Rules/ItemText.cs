/*
 * Turns an item id into its name, taking the text id from the equipment table for equipment, and 0
 * for a missing row.
 */
namespace Brimwold;

public static class ItemText
{
    /// <summary>In the language of the player.</summary>
    public static string GetItemName(int itemId)
    {
        var row = CsvAssistant.GetItemCsv().GetRowByKey(itemId);
        int text = row is { type: (int)ItemType.eEquip } ? CsvAssistant.GetEquipCfgCsv().GetRowByKey(itemId)?.NameId ?? 0 : row?.item_name ?? 0;
        return MultiLanguageAssistant.GetLanguage(text);
    }
}
