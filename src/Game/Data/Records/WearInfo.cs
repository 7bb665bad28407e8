using System.Diagnostics.CodeAnalysis;

namespace Brimwold;

/// <summary>What the hero wears.</summary>
public sealed class WearInfo : JsonRecord<WearInfo>
{
    const string Nothing = "-1";

    /// <summary>Position to the id of the piece.</summary>
    public Dictionary<int, string> EquipDic { get; set; } = [];

    /// <summary>The server has not heard of the last change yet.</summary>
    public bool IsAhead { get; set; }

    /// <param name="equipUniqueId">Nothing, "" or "-1" frees the position.</param>
    public void UpdateWear(int wearPos, string? equipUniqueId)
    {
        if (equipUniqueId is null or "" or Nothing) EquipDic.Remove(wearPos);
        else EquipDic[wearPos] = equipUniqueId;
    }

    public bool TryGetWearId(int wearPos, [NotNullWhen(true)] out string? equipUniqueId) => EquipDic.TryGetValue(wearPos, out equipUniqueId);

    /// <summary>False when it is not worn.</summary>
    public bool TryUnWear(string equipUniqueId)
    {
        foreach (var (wearPos, id) in EquipDic)
            if (id == equipUniqueId) return EquipDic.Remove(wearPos);
        return false;
    }

    public void Clear()
    {
        EquipDic.Clear();
        IsAhead = false;
    }

    /// <param name="wearRowId">By position, 0 where nothing is worn.</param>
    public void UpdateByResponse(IReadOnlyList<ulong> wearRowId)
    {
        Clear();
        for (int i = 0; i < wearRowId.Count; i++)
        {
            if (wearRowId[i] == 0 || !EquipManager.Instance.TryGetEquipByRowId(wearRowId[i], out var equip)) continue;
            equip.WearPos = i;
            EquipDic[i] = $"{wearRowId[i]}";
        }
    }

    /// <summary>For each position the server's number of the piece, 0 where nothing is worn.</summary>
    public List<ulong> GetWearRowIds() => [.. EquipManager.WearPosParts.Keys.Select(GetWearRowId)];

    ulong GetWearRowId(int wearPos)
    {
        if (!TryGetWearId(wearPos, out var id)) return 0;
        if (EquipManager.Instance.TryGetEquip(id, out var equip)) return equip.RowID;
        GLog.LogError("GetWearRowIds == cannot find {0}", id);
        return 0;
    }
}
