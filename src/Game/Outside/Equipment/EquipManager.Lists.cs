using Key = System.Func<Brimwold.EquipCombineEntry, int>;

namespace Brimwold;

// The equipment in the orders in which screens and merges take it. What the tables do not know is in none of them.
public sealed partial class EquipManager
{
    static readonly Key Rank = entry => -entry.Equip.GetRank(), Quality = entry => -entry.GetQuality(), Part = entry => entry.GetPart(),
        Level = entry => -entry.Equip.Level, Id = entry => entry.EquipId, WornLast = entry => entry.Equip.IsWearing() ? 1 : 0,
        Mergeable = entry => entry.CanMerge() ? 0 : 1, WornMergeable = entry => entry.Equip.IsWearing() && entry.CanMerge() ? 0 : 1;

    // What is not worn.
    public List<EquipItemData> GetEquipsUnWornByQuality() => GetBag(Rank, Quality, Part, Level, Id);
    public List<EquipItemData> GetEquipsUnWornByWearType() => GetBag(Part, Rank, Quality, Level, Id);
    public List<EquipItemData> GetEquipsUnWornByLevel() => GetBag(Level, Rank, Quality, Part, Id);

    // All to choose from for a merge.
    public List<EquipCombineEntry> GetMergeEquipsAllByDefault() => Sort(CombineList, WornMergeable, Mergeable, Rank, Quality, Part, Level, Id);
    public List<EquipCombineEntry> GetMergeEquipsAllByWearType() => Sort(CombineList, WornMergeable, Mergeable, Part, Rank, Quality, Id, Level);
    public List<EquipCombineEntry> GetMergeEquipsAllByQuality() => Sort(CombineList, WornMergeable, Mergeable, Rank, Quality, Part, Id, Level);
    public List<EquipCombineEntry> GetMergeEquipsAllByLevel() => Sort(CombineList, WornMergeable, Mergeable, Level, Rank, Quality, Part, Id);

    /// <summary>First what may be used up for the piece that is to rise.</summary>
    public List<EquipCombineEntry> GetMergeEquipRelateByDefault(EquipItemData main) =>
        Sort(CombineList, entry => CanEquipMergeAsRelated(main, entry) ? 0 : 1, WornMergeable, Mergeable, Rank, Quality, Part, Level, Id);

    /// <summary>Equal pieces stand together, the worn one last.</summary>
    public List<EquipItemData> GetAllMergeEquipsByQuality() => [.. Sort(CombineList, Quality, Part, Id, WornLast, Level).Select(entry => entry.Equip)];

    List<EquipItemData> GetBag(params Key[] keys) => [.. Sort(CombineList.Where(entry => !entry.Equip.IsWearing()), keys).Select(entry => entry.Equip)];

    /// <summary>By the first key, then by the next; what is equal in all keeps its order.</summary>
    static List<EquipCombineEntry> Sort(IEnumerable<EquipCombineEntry> entries, params Key[] keys) => [.. keys.Skip(1).Aggregate(entries.OrderBy(keys[0]), (sorted, key) => sorted.ThenBy(key))];
}
