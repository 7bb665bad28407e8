using Proto.Common;

namespace Brimwold;

/// <summary>The equipment that the player owns.</summary>
public sealed class EquipInfo : JsonRecord<EquipInfo>
{
    public List<EquipOneInfo> EquipList { get; set; } = [];

    public void AddEquip(EquipOneInfo one) => EquipList.Add(one);

    /// <summary>False when there is none.</summary>
    public bool RemoveEquip(string uniqueId)
    {
        int i = Find(uniqueId);
        if (i >= 0) EquipList.RemoveAt(i);
        return i >= 0;
    }

    /// <summary>Takes the place of the piece with the same id; false when there is none.</summary>
    public bool UpdateEquip(EquipOneInfo one)
    {
        int i = Find(one.UniqueId);
        if (i >= 0) EquipList[i] = one;
        return i >= 0;
    }

    /// <summary>Pieces were used up, and others have risen by them.</summary>
    public void ComposeEquipAll(IEnumerable<EquipOneInfo> addEquips, IEnumerable<string> removeEquipList)
    {
        foreach (var id in removeEquipList)
            if (!RemoveEquip(id)) GLog.LogError("Equip == Compose cannot find {0}", id);
        foreach (var one in addEquips) UpdateEquip(one);
    }

    public void EquipReplace(IEnumerable<EquipOneInfo> list)
    {
        foreach (var one in list)
            if (!UpdateEquip(one)) GLog.LogError("Equip == EquipReplace cannot find equip {0}", one.UniqueId);
    }

    public void UpdateByResponse(IEnumerable<EquipmentDto> equipments) => EquipList = [.. equipments.Select(equipment => new EquipOneInfo(equipment))];

    int Find(string uniqueId) => EquipList.FindIndex(one => one.UniqueId == uniqueId);
}
