using System.Diagnostics.CodeAnalysis;

namespace Brimwold;

/// <summary>The equipment that the player owns.</summary>
public sealed partial class EquipManager : CInstance<EquipManager>
{
    /// <summary>The part of the body that each wear position takes.</summary>
    public static readonly OrderedDictionary<int, int> WearPosParts = new() { [0] = 1, [1] = 2, [2] = 3, [3] = 4, [4] = 5, [5] = 6 };

    /// <summary>By their unique ids.</summary>
    public Dictionary<string, EquipItemData> Equips { get; } = [];

    public WearInfo WearInfo { get; private set; } = new();

    public bool TryGetEquip(string uniqueId, [NotNullWhen(true)] out EquipItemData? equip) => Equips.TryGetValue(uniqueId, out equip);

    public bool TryGetEquipByRowId(ulong rowId, [NotNullWhen(true)] out EquipItemData? equip)
    {
        equip = Equips.Values.FirstOrDefault(e => e.RowID == rowId);
        return equip != null;
    }

    /// <summary>By position.</summary>
    public Dictionary<int, EquipItemData> GetWornEquips()
    {
        var worn = new Dictionary<int, EquipItemData>();
        foreach (var (wearPos, id) in WearInfo.EquipDic)
            if (TryGetEquip(id, out var equip)) worn.Add(wearPos, equip);
        return worn;
    }
}
