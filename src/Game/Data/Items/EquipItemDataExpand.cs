namespace Brimwold;

/// <summary>The colours of the qualities.</summary>
public static class EquipItemDataExpand
{
    public static string GetQualityColorString(int quality) => CsvAssistant.GetColorQualityCsv().GetRowByKey(quality)?.colorNum ?? "";

    /// <summary>White, and a line in the log, when the table has none.</summary>
    public static Color GetQualityColor(int quality)
    {
        string text = GetQualityColorString(quality);
        if (Color.TryParse(text, out var color)) return color;
        GLog.LogError("EquipItemData EquipItemDataExpand quality:{0} colorStr:[{1}] TryParseHtmlString error.", quality, text);
        return Color.White;
    }
}
