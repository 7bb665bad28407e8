/*
 * Shows what a level reset would return for the piece passed as TransferData, and requests the
 * reset on confirmation. OnShow keeps the piece and its returns in _item and _returns, which
 * OnConfirm checks again before it asks the server. A subclass can override GetReturns to change
 * the list, and with it whether confirming is possible.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Asks before a piece of equipment goes back to its first level, and shows what comes back for it.</summary>
public class EquipUIBreakDownCtrl : UIBase
{
    public ButtonCtrl ButtonClose = null!, ButtonShadow = null!, ButtonConfirm = null!;
    public EquipOneCtrl OneCtrl = null!;
    public Node LayoutGroup = null!;

    /// <summary>The pattern of what comes back.</summary>
    public RewardItemCtrl EquipScroll = null!;

    EquipItemData? _item;
    List<DropItemData> _returns = [];

    public override void OnInit()
    {
        ButtonClose.onClick = ButtonShadow.onClick = CloseSelf;
        ButtonConfirm.onClick = OnConfirm;
    }

    public override void OnShow()
    {
        _item = TransferData as EquipItemData;
        _returns = _item == null ? [] : GetReturns(_item);
        if (_item != null) OneCtrl.Init(_item, false);
        // Grey only marks the button here; OnConfirm itself turns away a tap when nothing comes
        // back.
        ButtonConfirm.SetGray(_returns.Count == 0);
        // Cells of the last showing go first, or the new ones would stand behind them.
        RewardCells.Clear(EquipScroll.Node, LayoutGroup);
        foreach (var item in _returns)
        {
            var cell = EquipScroll.Node.Copy(LayoutGroup).Get<RewardItemCtrl>()!;
            cell.Node.Active = true;
            cell.SetData(item);
        }
    }

    /// <summary>What the player has in place of this piece; empty when nothing comes back.</summary>
    protected virtual List<DropItemData> GetReturns(EquipItemData item) => EquipManager.Instance.GetLevelResetItems(item);

    void OnConfirm()
    {
        if (_item is not { } item || _returns.Count == 0) return;
        // Filled in before the request, while the piece still has the level it is about to lose;
        // the event itself is sent only with the answer.
        if (QevGame.Sdk.Analytics is { } analytics)
        {
            analytics.SetEquipDownId(item.EquipID);
            analytics.SetEquipDownLevel(item.Level);
            analytics.SetEquipDownScrollId(item.GetUpgradeItemId());
            analytics.SetEquipDownScrollNum(EquipManager.Instance.GetLevelUpTotalCostScroll(item.Level));
            analytics.SetEquipDownCoin(EquipManager.Instance.GetLevelUpTotalCost(item.Level));
        }
        EquipManager.Instance.RequestEquipLevelReset([item.RowID], answer =>
        {
            QevGame.Sdk.Analytics?.Track_Equip_LevelDown();
            CloseSelf();
            QevGame.UI.CloseUI(WindowID.EquipInfoUIPanel);
            // The piece itself leads the list, then come the rewards the server reports, not the
            // forecast in _returns.
            QevGame.UI.ShowCommonReward([new(item.EquipID, 1), .. GameUtils.Item.ToDropItemDataList(answer.CommonData?.Reward)], CommonRewardTitleType.eItemBack);
        }, null);
    }
}
