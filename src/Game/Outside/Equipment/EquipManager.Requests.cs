using Proto.Equip;

namespace Brimwold;

// What the player does with his equipment. What he wears changes at once, the rest when the server has agreed.
public sealed partial class EquipManager
{
    int _wearChanges;

    /// <summary>The position must take the piece, which is worn nowhere else.</summary>
    /// <returns>What was worn there before.</returns>
    public EquipItemData? WearEquipTo(int wearPos, string uniqueId)
    {
        if (TryGetEquip(uniqueId, out var equip)) return ChangeWear(wearPos, equip);
        GLog.LogError("Equip == WearEquipTo 无效EquipUniqueId {0}", uniqueId);
        return null;
    }

    /// <returns>What was worn there.</returns>
    public EquipItemData? TakeOffEquipAt(int wearPos) => ChangeWear(wearPos, null);

    /// <summary>Tells the server all that is worn. Nobody waits for the answer: without one the next change, or the next login, tells everything anew.</summary>
    public void RequestWearEquip()
    {
        int change = ++_wearChanges;
        NetworkManager.RequestWearEquip(WearInfo.GetWearRowIds(), _ =>
        {
            if (change != _wearChanges) return;
            WearInfo.IsAhead = false;
            SaveWear();
        }, null);
    }

    /// <param name="onSuccess">Gets the piece as it is now; null when the answer did not tell it.</param>
    public void RequestUpgradeEquip(ulong rowId, int count, Action<EquipOneInfo?>? onSuccess, Action<PBErrorMsg>? onError) =>
        NetworkManager.RequestUpgradeEquip(rowId, (uint)count, answer =>
        {
            var changed = answer.CommonData?.Equipment;
            EquipOneInfo? one = null;
            if (changed is [var equipment]) OnEquipUpgrade(one = new(equipment));
            else GLog.LogError("OnEquipUpgrade == Error not have valid Equipment {0}", changed?.Count ?? -1);
            onSuccess?.Invoke(one);
        }, onError);

    public void RequestEquipLevelReset(IEnumerable<ulong> rowIds, Action<EquipLevelResetResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        NetworkManager.RequestEquipLevelReset(rowIds, answer =>
        {
            OnEquipLevelReset(answer);
            onSuccess?.Invoke(answer);
        }, onError);

    /// <param name="rowIds">The piece that rises, then those that it uses up.</param>
    /// <param name="onSuccessBefore">Still finds all pieces.</param>
    public void RequestComposeEquip(IEnumerable<ulong> rowIds, Action<EquipComposeResponse>? onSuccessBefore, Action<EquipComposeResponse>? onSuccess, Action<PBErrorMsg>? onFail) =>
        NetworkManager.RequestComposeEquip(rowIds, TakeCompose(onSuccessBefore, onSuccess), onFail);

    /// <param name="rowIds">A <see cref="EquipQualityRules.GetMergeGroup">group</see> for each piece that rises, which comes first.</param>
    /// <param name="onSuccessBefore">Still finds all pieces.</param>
    public void RequestComposeEquipAll(IEnumerable<ulong> rowIds, Action<EquipComposeResponse>? onSuccessBefore, Action<EquipComposeResponse>? onSuccess, Action<PBErrorMsg>? onFail) =>
        NetworkManager.RequestComposeEquipAll(rowIds, TakeCompose(onSuccessBefore, onSuccess), onFail);

    public void OnEquipUpgrade(EquipOneInfo? one)
    {
        if (one == null || !TryLevelUpEquip(one.UniqueId, one.Level)) return;
        EquipInfo.EquipReplace([one]);
        SaveEquips();
        TellChange();
    }

    public void OnEquipLevelReset(EquipLevelResetResponse answer)
    {
        if (answer.CommonData == null) GLog.LogError("OnEquipLevelReset == Equipment is null!!!");
        else if (answer.CommonData.Equipment is [var equipment]) EquipLevelReset([new(equipment)]);
        else GLog.LogError("OnEquipLevelReset == Equipment count is {0}", answer.CommonData.Equipment.Count);
    }

    public void OnEquipCompose(EquipComposeResponse answer)
    {
        if (answer.CommonData == null) GLog.LogError("OnEquipCompose == Equipment is null!!!");
        else ComposeEquip([.. answer.CommonData.Equipment.Select(equipment => new EquipOneInfo(equipment))], [.. answer.DelEquipRowIds.Select(rowId => $"{rowId}")]);
    }

    public bool TryLevelUpEquip(string uniqueId, int level) => TrySetLevel(uniqueId, level, nameof(TryLevelUpEquip), $" {level}");
    public bool TryLevelRecycleEquip(string uniqueId) => TrySetLevel(uniqueId, 1, nameof(TryLevelRecycleEquip), "");

    public void EquipLevelReset(IReadOnlyList<EquipOneInfo> records)
    {
        foreach (var one in records)
        {
            if (TryLevelRecycleEquip(one.UniqueId)) continue;
            GLog.LogError("EquipLevelReset TryLevelRecycleEquip == false");
            return;
        }
        EquipInfo.EquipReplace(records);
        SaveEquips();
        TellChange();
    }

    /// <param name="added">Pieces that have risen, each in its old place.</param>
    public void ComposeEquip(IReadOnlyList<EquipOneInfo> added, IReadOnlyList<string> removedUniqueIds)
    {
        bool wearChanged = false;
        foreach (string id in removedUniqueIds)
        {
            if (!Equips.Remove(id)) GLog.LogError("Equip == ComposeEquip 未查询到该装备 {0}", id);
            wearChanged |= WearInfo.TryUnWear(id);
        }
        foreach (var one in added)
        {
            if (!TryGetEquip(one.UniqueId, out var old)) GLog.LogError("Equip == ComposeEquip 未获得新装备 {0}", one.RowID);
            Equips[one.UniqueId] = new(one) { WearPos = old?.WearPos ?? -1 };
        }
        EquipInfo.ComposeEquipAll(added, removedUniqueIds);
        OnEquipsChanged();
        if (wearChanged) SaveWear();
    }

    Action<EquipComposeResponse> TakeCompose(Action<EquipComposeResponse>? before, Action<EquipComposeResponse>? after) => answer =>
    {
        before?.Invoke(answer);
        OnEquipCompose(answer);
        after?.Invoke(answer);
    };

    EquipItemData? ChangeWear(int wearPos, EquipItemData? equip)
    {
        if (TryGetWornEquip(wearPos, out var before)) before.WearPos = -1;
        if (equip != null) equip.WearPos = wearPos;
        WearInfo.UpdateWear(wearPos, equip?.UniqueId);
        WearInfo.IsAhead = true;
        SaveWear();
        TellChange();
        RequestWearEquip();
        return before;
    }

    bool TrySetLevel(string uniqueId, int level, string operation, string detail)
    {
        bool found = TryGetEquip(uniqueId, out var equip);
        if (found) equip!.Level = level;
        else GLog.LogError("Equip == {0} Error :{1}{2}", operation, uniqueId, detail);
        return found;
    }
}
