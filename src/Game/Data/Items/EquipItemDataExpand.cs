namespace Brimwold;

/// <summary>What the tables tell of qualities, equipment and items by their numbers.</summary>
public static class EquipItemDataExpand
{
    public static EquipCfgRow? GetEquipCfgRow(int equipId) => CsvAssistant.GetEquipCfgCsv().GetRowByKey(equipId);
    public static ItemRow? GetItemRow(int itemId) => CsvAssistant.GetItemCsv().GetRowByKey(itemId);

    public static string GetQualityColorString(int quality) => EquipItemDataUtils.GetColorQualityRow(quality)?.colorNum ?? "";

    /// <summary>White, and a line in the log, when the table has none.</summary>
    public static Color GetQualityColor(int quality)
    {
        string text = GetQualityColorString(quality);
        if (Color.TryParse(text, out var color)) return color;
        GLog.LogError("EquipItemData EquipItemDataExpand quality:{0} colorStr:[{1}] TryParseHtmlString error.", quality, text);
        return Color.White;
    }
}
