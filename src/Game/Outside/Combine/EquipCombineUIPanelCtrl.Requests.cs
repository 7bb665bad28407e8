/*
 * Sends merges to the server and handles what comes back. The merge button goes through
 * OnCombineButton, with a question first in some cases, to OnCombineClick; merging all at once
 * goes straight to its request. Both give the store RecordMerge for the statistics, then a
 * callback that ends in OnMerged, or OnFailed. Success clears the chosen pieces and redraws;
 * failure just sets _isStale, which OnUpdate picks up.
 */
using Proto.Equip;

namespace Brimwold;

// The server merges, one piece or all at once. What it made is shown in a window of its own.
public sealed partial class EquipCombineUIPanelCtrl
{
    static SdkAnalytics? Analytics => QevGame.Sdk.Analytics;

    void OnCombineButton()
    {
        if (!CombineParent.IsEquipBetter())
        {
            OnCombineClick();
            return;
        }
        QevGame.UI.ShowPopCommonWithCost(MultiLanguageAssistant.GetLanguage("EquipCombine_TipsTitle"), MultiLanguageAssistant.GetLanguage("EquipCombine_TipsContent"),
            showClose: true, twoButtons: true, cost: null, OnCombineClick, null, null);
    }

    void OnCombineClick()
    {
        // Both the direct tap and the confirmed question arrive here, so the places are checked at
        // the moment of sending.
        if (!CombineParent.IsFull) return;
        // Kept for the callback: the result window shows these pieces, while OnMerged empties the
        // places.
        var pieces = CombineParent.GetPieces();
        Analytics?.SetEquipMergeType(EEquipMergeType.NORMAL);
        Store.RequestComposeEquip(pieces.Select(entry => entry.RowId), RecordMerge, answer =>
            OnMerged(WindowID.EquipCombineUpUIPanel, new EquipCombineUpParam(pieces, () => ShowRewards(answer))), OnFailed);
    }

    void OnCombineAllClick()
    {
        Analytics?.SetEquipMergeType(EEquipMergeType.QUICK);
        Store.RequestComposeEquipAll(Store.GetComposeAllRowIds(), RecordMerge, answer =>
            OnMerged(WindowID.EquipCombineAllUpUIPanel, new EquipAllCombineUpParam(GetMade(answer), () => ShowRewards(answer))), OnFailed);
    }

    /// <summary>It is also grey while a piece is chosen: then the list says what to do.</summary>
    void OnCombineAllDisabled()
    {
        if (!Store.HasQuickMergeableEquips()) QevGame.Event.PushEvent(EventType.Tips_ShowString, MultiLanguageAssistant.GetLanguage("Equip_Disable_CombineAll"));
    }

    void OnMerged(WindowID window, object made)
    {
        Analytics?.Track_Equip_merge(SdkAnalytics.Const_Success, "");
        QevGame.UI.OpenUI(window, made);
        // The answer may come after the panel was closed. The result window still opens, but the
        // panel's own nodes are left alone.
        if (!IsOpen) return;
        CombineParent.Clear();
        Refresh(fromTop: false);
    }

    void OnFailed(PBErrorMsg error)
    {
        Analytics?.Track_Equip_merge(SdkAnalytics.Const_Fail, HangUpManager.Reason(error));
        _isStale = true;
    }

    /// <summary>Notes what came of what, while all pieces are still there.</summary>
    static void RecordMerge(EquipComposeResponse answer)
    {
        var made = GetMade(answer);
        // The risen piece is also listed as it was before: same row and level, but an EquipID one
        // lower, so a made 1204 counts as a used 1203. This relies on neighbouring qualities
        // having neighbouring ids.
        var used = made.ConvertAll(item => new EquipItemData(new EquipOneInfo { UniqueId = item.UniqueId, RowID = item.RowID, EquipID = item.EquipID - 1, Level = item.Level }));
        // Looks the used-up pieces up by row, so it has to run before the store drops them. One
        // that is not found is logged and left out of the statistics.
        foreach (ulong rowId in answer.DelEquipRowIds)
            if (Store.TryGetEquipByRowId(rowId, out var item)) used.Add(item);
            else GLog.LogError("{0}.OnCombineClick TryGetEquipByRowID DelID:{1} == null", nameof(EquipCombineUIPanelCtrl), rowId);
        Analytics?.SetEquipMergeGetList(made);
        Analytics?.SetEquipMergeDelList(used);
    }

    /// <summary>
    /// An answer without common data or equipment gives an empty list, not null.
    /// </summary>
    static List<EquipItemData> GetMade(EquipComposeResponse answer) => GameOverRewardBuilder.ToEquipItemList(answer.CommonData?.Equipment ?? []);

    /// <summary>What had been spent on the pieces that were used up.</summary>
    static void ShowRewards(EquipComposeResponse answer)
    {
        if (answer.CommonData?.Reward is { Count: > 0 } rewards) QevGame.UI.ShowCommonRewardDtos(rewards, CommonRewardTitleType.eItemBack);
    }
}
