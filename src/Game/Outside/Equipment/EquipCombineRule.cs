namespace Brimwold;

/// <summary>What may be used up for a piece that rises: the same piece, or any other of its part.</summary>
public enum EquipOwner { Self, Other }

/// <summary>What it takes to raise a piece of one quality to the next.</summary>
/// <param name="Quality">That of the material.</param>
public sealed record EquipCombineRule(EquipOwner Owner, int Quality, int Count)
{
    /// <summary>Null, and a line in the log, for a quality that the table does not know.</summary>
    public static EquipCombineRule? Of(int quality, string operation)
    {
        var row = CsvAssistant.GetEquipQualityCfgCsv().GetRowByKey(quality);
        if (row == null) GLog.LogError("EquipManager == {0} cannot find : {1}", operation, quality);
        return row?.cost is [var kind, var material, var count] ? new(kind == 1 ? EquipOwner.Self : EquipOwner.Other, material, count) : null;
    }

    /// <param name="counts">How many the player has, see <see cref="EquipManager.MergeCounts"/>. The piece that rises is among them.</param>
    public bool CanMerge(int equipId, IReadOnlyDictionary<int, int> counts)
    {
        if (EquipQualityRules.IsMaxQuality(equipId)) return false;
        bool countsItself = EquipItemDataUtils.GetQuality(equipId) == Quality;
        int key = Owner == EquipOwner.Self ? GetSameId(equipId) : EquipItemDataUtils.MakePartQualityKey(equipId, Quality);
        return counts.GetValueOrDefault(key) >= Count + (countsItself ? 1 : 0);
    }

    public bool IsRelatedMaterial(EquipItemData main, EquipCombineEntry candidate) => candidate.RowId != main.RowID
        && (Owner == EquipOwner.Self ? candidate.EquipId == GetSameId(main.EquipID) : candidate.GetPart() == main.GetPart() && candidate.IsQuality(Quality));

    /// <summary>The same piece in the quality of the material.</summary>
    int GetSameId(int equipId) => equipId / 100 * 100 + Quality;
}

/// <summary>A place for a piece that a merge needs. The first takes the piece that rises.</summary>
public sealed class EquipMergeCostSlot(int equipId, int quality, EquipOwner owner)
{
    /// <summary>That of the piece that rises.</summary>
    public int EquipID { get; } = equipId;

    public int Quality { get; } = quality;
    public EquipOwner Owner { get; } = owner;
    public bool Filled { get; set; }
}
