namespace Brimwold;

/// <summary>What follows from the id of a piece of equipment.</summary>
public static class EquipItemDataUtils
{
    /// <summary>The last two digits of an id that the table does not know.</summary>
    public static int GetQuality(int equipId) => Row(equipId)?.quality ?? equipId % 100;

    /// <summary>The part of the body that wears it; -1 for none.</summary>
    public static int GetWearType(int equipId)
    {
        if (equipId == 0) return -1;
        if (Row(equipId) is { } row) return row.part;
        GLog.LogError("EquipItemData.GetWearType. equipid:{0} not in EquipCfg.csv", equipId);
        return -1;
    }

    /// <summary>How high its quality lets it rise; -1 when the table does not know the id.</summary>
    public static int GetLevelLimit(int equipId) =>
        Row(equipId) is { } row && CsvAssistant.GetEquipQualityCfgCsv().GetRowByKey(row.quality) is { } quality ? quality.level_limit : -1;

    /// <summary>One number for the part and the quality; 0 when the table does not know the id.</summary>
    public static int GetPartQualityKey(int equipId) => Row(equipId) is { } row ? MakePartQualityKey(equipId, row.quality) : 0;

    /// <summary>The same for another quality of that part.</summary>
    public static int MakePartQualityKey(int equipId, int quality) => Row(equipId) is { } row ? quality + row.part * 100 : 0;

    public static bool IsEquip(int itemId) => CsvAssistant.GetItemCsv().GetRowByKey(itemId) is { type: (int)ItemType.eEquip };

    static EquipCfgRow? Row(int equipId) => CsvAssistant.GetEquipCfgCsv().GetRowByKey(equipId);
}
