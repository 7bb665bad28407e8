namespace Brimwold;

// What can be merged. The rules stand in the table of qualities.
public sealed partial class EquipManager
{
    readonly Dictionary<int, int> _mergeCounts = [];
    bool? _canMergeAny;

    /// <summary>All pieces that the tables know, in the order of <see cref="Equips"/>. Renewed when one comes, goes or rises in quality.</summary>
    public List<EquipCombineEntry> CombineList { get; } = [];

    /// <summary>How many pieces there are of each id, and of each <see cref="EquipItemDataUtils.GetPartQualityKey">part and quality</see>.</summary>
    public IReadOnlyDictionary<int, int> MergeCounts => _mergeCounts;

    /// <summary>The player has what it takes to raise a piece with this id.</summary>
    public bool CanEquipMerge(int equipId) =>
        EquipCombineRule.Of(EquipItemDataUtils.GetQuality(equipId), nameof(CanEquipMerge))?.CanMerge(equipId, MergeCounts) == true;

    /// <summary>The entry may be used up for it.</summary>
    public bool CanEquipMergeAsRelated(EquipItemData? main, EquipCombineEntry entry) =>
        main != null && EquipCombineRule.Of(main.GetQuality(), nameof(CanEquipMergeAsRelated))?.IsRelatedMaterial(main, entry) == true;

    public bool HasAnyMergeableEquip() => _canMergeAny ??= CombineList.Exists(entry => entry.CanMerge());

    /// <summary>False for what has risen as far as its rank lets it.</summary>
    public static bool HasNextQuality(int equipId) => !EquipQualityRules.IsMaxQuality(equipId);

    /// <summary>For the piece itself, and for all that is used up.</summary>
    public static List<EquipMergeCostSlot> GetMergeCostSlots(int equipId, int quality)
    {
        var slots = new List<EquipMergeCostSlot> { new(equipId, quality, EquipOwner.Self) };
        if (EquipCombineRule.Of(quality, nameof(GetMergeCostSlots)) is { } rule)
            for (int i = 0; i < rule.Count; i++) slots.Add(new(equipId, rule.Quality, rule.Owner));
        return slots;
    }

    /// <summary>Whether the other one fits into a free place beside the one that rises.</summary>
    public bool CanBeMergeMaterial(EquipCombineEntry? main, EquipCombineEntry other, IEnumerable<EquipMergeCostSlot> slots) =>
        main != null && main.RowId != other.RowId && main.GetPart() == other.GetPart() && IsHeld(main) && IsHeld(other)
        && slots.Any(slot => !slot.Filled && other.IsQuality(slot.Quality)
            && (slot.Owner == EquipOwner.Other || other.EquipId == main.EquipId - main.GetQuality() + slot.Quality));

    /// <summary><see cref="GetComposeAllRowIds"/> finds something.</summary>
    public bool HasQuickMergeableEquips() =>
        CombineList.Exists(entry => entry.GetQuality() <= ComposeAllSelection.HighestQuality && MergeCounts[entry.EquipId] >= EquipQualityRules.GetMergeGroup());

    /// <summary>All white, green and blue pieces that can be merged, in <see cref="EquipQualityRules.GetMergeGroup">groups</see>: the first of each rises. It may come again in a later one.</summary>
    public List<ulong> GetComposeAllRowIds() => ComposeAllSelection.Choose(GetAllMergeEquipsByQuality());

    bool IsHeld(EquipCombineEntry entry) => TryGetEquipByRowId(entry.RowId, out var equip) && equip.EquipID == entry.EquipId;

    void RefreshCombineList()
    {
        CombineList.Clear();
        _mergeCounts.Clear();
        _canMergeAny = null;
        foreach (var equip in Equips.Values)
        {
            if (equip.Cfg == null) continue;
            CombineList.Add(new(equip.EquipID, equip.RowID, equip.Level, equip));
            Count(equip.EquipID);
            Count(EquipItemDataUtils.GetPartQualityKey(equip.EquipID));
        }
        void Count(int key) => _mergeCounts[key] = _mergeCounts.GetValueOrDefault(key) + 1;
    }
}
