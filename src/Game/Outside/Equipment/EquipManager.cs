using System.Diagnostics.CodeAnalysis;

namespace Brimwold;

/// <summary>The equipment that the player owns. It begins with what was known last; the server brings the rest.</summary>
public sealed partial class EquipManager : CInstance<EquipManager>
{
    /// <summary>The part of the body that each wear position takes.</summary>
    public static readonly OrderedDictionary<int, int> WearPosParts = new() { [0] = 1, [1] = 2, [2] = 3, [3] = 4, [4] = 5, [5] = 6 };

    /// <summary>By their unique ids.</summary>
    public Dictionary<string, EquipItemData> Equips { get; } = [];

    public EquipInfo EquipInfo { get; } = EquipInfo.FromJson(PlayerPrefsManager.Instance.GetEquipServerConfig());
    public WearInfo WearInfo { get; } = WearInfo.FromJson(PlayerPrefsManager.Instance.GetEquipWearConfig());
    public EquipScrollInfo ScrollInfo { get; } = EquipScrollInfo.FromJson(PlayerPrefsManager.Instance.GetEquipScrollConfig());

    public EquipManager() => UpdateEquipItemDic();

    public bool TryGetEquip(string uniqueId, [NotNullWhen(true)] out EquipItemData? equip) => Equips.TryGetValue(uniqueId, out equip);

    /// <summary>What the server has given bears its number as unique id.</summary>
    public bool TryGetEquipByRowId(ulong rowId, [NotNullWhen(true)] out EquipItemData? equip) => TryGetEquip($"{rowId}", out equip);

    public bool TryGetWornEquip(int wearPos, [NotNullWhen(true)] out EquipItemData? equip)
    {
        equip = null;
        return WearInfo.TryGetWearId(wearPos, out var id) && TryGetEquip(id, out equip);
    }

    /// <summary>How many positions take a part, and the last of them; -1 when none does.</summary>
    public static int GetWearCountByType(int part, out int wearPos)
    {
        int count = 0;
        wearPos = -1;
        foreach (var (position, taken) in WearPosParts)
            if (taken == part) (wearPos, count) = (position, count + 1);
        return count;
    }

    /// <summary>By position.</summary>
    public Dictionary<int, EquipItemData> GetWornEquips()
    {
        var worn = new Dictionary<int, EquipItemData>();
        foreach (var (wearPos, id) in WearInfo.EquipDic)
            if (TryGetEquip(id, out var equip)) worn.Add(wearPos, equip);
        return worn;
    }

    /// <summary>What a battle starts with.</summary>
    public List<(int EquipId, int Level)> GetWornEquipIdLevels() => [.. GetWornEquips().Values.Select(equip => (equip.EquipID, equip.Level))];

    /// <summary>From the two records.</summary>
    void UpdateEquipItemDic()
    {
        Equips.Clear();
        foreach (var one in EquipInfo.EquipList)
            if (one.EquipID == 0) GLog.LogError("{0}.UpdateEquipItemDic rowId:{1} EquipID == 0", GetType().Name, one.RowID);
            else if (!Equips.TryAdd(one.UniqueId, new(one)))
                GLog.LogError($"EquipManager == UpdateEquipItemDic Already have :{one.UniqueId} ==> {EquipInfo.ToJson()}");
        foreach (var (wearPos, id) in WearInfo.EquipDic)
            if (TryGetEquip(id, out var equip)) equip.WearPos = wearPos;
            else GLog.LogError("Wear == Init 找不到 装备位上的装备 {0}->{1}", wearPos, id);
        RefreshCombineList();
    }

    void SaveEquips() => PlayerPrefsManager.Instance.SetEquipServerConfig(EquipInfo.ToJson());
    void SaveWear() => PlayerPrefsManager.Instance.SetEquipWearConfig(WearInfo.ToJson());
}
