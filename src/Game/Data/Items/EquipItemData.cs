namespace Brimwold;

/// <summary>A piece of equipment, owned or only shown.</summary>
public sealed partial class EquipItemData
{
    /// <summary>Those that grow with its level, and their ids.</summary>
    public static readonly (string Name, int Id)[] GrowingAttributes = [("Ap", 38), ("MaxHp", 23)];

    public EquipItemData(EquipOneInfo one)
    {
        (UniqueId, RowID, EquipID, Level) = (one.UniqueId, one.RowID, one.EquipID, one.Level);
        Cfg = CsvAssistant.GetEquipCfgCsv().GetRowByKey(EquipID);
    }

    public string UniqueId { get; }
    public ulong RowID { get; }
    public int EquipID { get; }
    public int Level { get; set; }

    /// <summary>-1 when it is not worn.</summary>
    public int WearPos { get; set; } = -1;

    /// <summary>Null when the table does not know the id.</summary>
    public EquipCfgRow? Cfg { get; }

    /// <summary>What a merge makes of it.</summary>
    public EquipItemData GetRisen() => new(new EquipOneInfo { EquipID = EquipID + 1, Level = Level });

    /// <summary>What it adds to the hero at its level.</summary>
    public List<AttributeValue> GetLevelAttributes()
    {
        if (Cfg == null) return [];
        var attributes = new List<AttributeValue>(2);
        float step = Cfg.attribute_value.GetFloat("Upgrade") * (Level - 1);
        foreach (var (name, id) in GrowingAttributes)
            if (Cfg.attribute_value.GetFloat(name) is > 0 and var value) attributes.Add(new(id, value + step));
        attributes.AddRange(AttributeSet.JObject2StatsItemList(Cfg.plus_value, true));
        return attributes;
    }
}
