namespace Brimwold;

/// <summary>How far equipment can rise, and which of it shows on the hero.</summary>
public static class EquipQualityRules
{
    /// <summary>The worn equipment with a look of its own; 0 alone when there is none.</summary>
    public static List<int> GetShowEquipIds()
    {
        var worn = EquipManager.Instance.GetWornEquips().Values.Where(equip => equip.Cfg is { show_id: > 0 });
        return [.. worn.Select(equip => equip.EquipID).DefaultIfEmpty(0)];
    }

    /// <summary>How many equal pieces become one of the next quality: the one that rises, and what it uses up. The same for all that are merged at once.</summary>
    public static int GetMergeGroup() => CsvAssistant.GetEquipQualityCfgCsv().GetTable()[0].cost[^1] + 1;

    /// <summary>Each quality names the ranks that reach it. -1 for a rank that reaches none.</summary>
    public static int GetMaxQuality(int equipId)
    {
        int rank = CsvAssistant.GetEquipCfgCsv().GetRowByKey(equipId)?.rank ?? 0;
        var qualities = CsvAssistant.GetEquipQualityCfgCsv().GetTable();
        if (qualities is [var first, ..] && first.special_type.Contains(rank))
            return qualities.Find(row => !row.special_type.Contains(rank)) is { } tooHigh ? tooHigh.quality - 1 : qualities[^1].quality;
        GLog.LogError("GetMaxQualityByEquipId equipId:{0} rank:{1} is dont in m_equipMaxQualityDic.", equipId, rank);
        return -1;
    }

    public static bool IsMaxQuality(int equipId) => EquipItemDataUtils.GetQuality(equipId) >= GetMaxQuality(equipId);
}
