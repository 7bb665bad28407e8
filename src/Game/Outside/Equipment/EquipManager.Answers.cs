using Proto.Common;

namespace Brimwold;

// What an answer of the server has changed. The dots are renewed when it has been taken over whole.
public sealed partial class EquipManager
{
    public void UpdateScrollsByResponse(IEnumerable<ItemDto> items)
    {
        ScrollInfo.UpdateByResponseScroll(items);
        SaveScrolls();
        QevGame.Event.PushEvent(EventType.EquipUI_Refresh);
    }

    public void UpdateEquipsByResponse(IEnumerable<EquipmentDto> equipments)
    {
        bool changed = false;
        foreach (var equipment in equipments) changed |= UpdateEquip(new(equipment));
        if (!changed) return;
        KeepEquips();
        QevGame.Event.PushEvent(EventType.EquipUI_Refresh);
    }

    /// <summary>False, and nothing changes, for a piece that is there already.</summary>
    public bool AddNewEquip(EquipOneInfo one)
    {
        if (!TryAdd(one)) return false;
        OnEquipsChanged();
        return true;
    }

    /// <summary>A piece that the game had given by itself, and that the server now knows, changes its id.</summary>
    bool UpdateEquip(EquipOneInfo one)
    {
        var local = Equips.Values.FirstOrDefault(equip => equip.RowID == 0 && equip.EquipID == one.EquipID && equip.Level == one.Level);
        if (!TryAdd(one)) return false;
        if (local != null) ReplaceEquip(one, local);
        return true;
    }

    void ReplaceEquip(EquipOneInfo one, EquipItemData local)
    {
        GLog.Log("Equip == Replace {0} to {1}", local.UniqueId, one.UniqueId);
        if (local.WearPos is >= 0 and var wearPos)
        {
            TakeOffEquipAt(wearPos);
            WearEquipTo(wearPos, one.UniqueId);
        }
        Equips.Remove(local.UniqueId);
        EquipInfo.RemoveEquip(local.UniqueId);
    }

    bool TryAdd(EquipOneInfo one)
    {
        if (Equips.ContainsKey(one.UniqueId)) return false;
        if (one.EquipID == 0)
        {
            GLog.LogError("{0}.AddNewEquip rowId:{1} EquipID == 0", GetType().Name, one.RowID);
            return false;
        }
        Equips.Add(one.UniqueId, new(one));
        EquipInfo.AddEquip(one);
        return true;
    }

    void OnEquipsChanged()
    {
        KeepEquips();
        TellChange();
    }

    void KeepEquips()
    {
        RefreshCombineList();
        SaveEquips();
    }

    /// <summary>A piece is another one now.</summary>
    static void TellChange()
    {
        QevGame.Event.PushEvent(EventType.EquipUI_Refresh);
        QevGame.Event.PushEvent(EventType.UIMain_UpdateRedNode);
    }

    void SaveScrolls() => PlayerPrefsManager.Instance.SetEquipScrollConfig(ScrollInfo.ToJson());
}
