/*
 * Shows one piece of equipment, handed over as TransferData, and starts what can be done with it.
 * Wearing is passed on as an event and reset to another dialog; only the upgrade is requested
 * here, through EquipManager. After success and failure alike, OnStoreChanged fetches the piece
 * again by its UniqueId and redraws, or closes the window if it is gone. Handlers that act later
 * go through Current, since the stored object may no longer be the one in the store.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>A piece of equipment that the player owns. Here it is put on or taken off, raised, and reset.</summary>
public sealed class EquipInfoUICtrl : UIBase
{
    const string GuideTarget = "EquipInfoButtonWear";

    public ButtonCtrl ButtonClose = null!, ButtonMask = null!, ButtonWear = null!, ButtonUpgrade = null!, QuickUpgradeBtn = null!, ButtonBreakDown = null!;
    public Text TextEquipName = null!, TextWear = null!, TextIsMax = null!, UpgradeText = null!, QuickUpgradeText = null!;
    public EquipSheetCtrl Sheet = null!;
    public Node BreakDown = null!, CostRoot = null!;
    public GoldTextCtrl CostGoldTextCtrl = null!, CostScrollTextCtrl = null!;
    public Image CostScrollIcon = null!;

    /// <summary>
    /// The piece as last drawn. Null when the window was opened without one; the drawing and
    /// upgrade methods then return early.
    /// </summary>
    EquipItemData? _item;

    static EquipManager Store => EquipManager.Instance;

    /// <summary>A login may have replaced all pieces since the window opened.</summary>
    EquipItemData? Current => _item != null && Store.TryGetEquip(_item.UniqueId, out var now) ? now : _item;

    static SdkAnalytics? Analytics => QevGame.Sdk.Analytics;

    public override void OnInit()
    {
        ButtonClose.onClick = ButtonMask.onClick = CloseSelf;
        ButtonWear.onClick = OnClickWear;
        ButtonUpgrade.onClick = () => OnClickUpgrade(EEquipLevelUpType.NORMAL);
        // One level for each tap.
        ButtonUpgrade.IfSkipClickValid = true;
        QuickUpgradeBtn.onClick = () => OnClickUpgrade(EEquipLevelUpType.QUICK);
        QuickUpgradeBtn.Pays = true;
        // Current is read at the tap, not when the handler is set, so the dialog gets the piece as
        // it is then.
        ButtonBreakDown.onClick = () => QevGame.UI.OpenUI(WindowID.EquipBreakDownDialog, Current);
    }

    public override void OnShow()
    {
        _item = TransferData as EquipItemData;
        if (_item == null) return;
        Analytics?.SetEquipId(_item.EquipID);
        RefreshInfo(_item);
        // The guide points to the button only where it means putting on; for a worn piece the same
        // button takes it off.
        if (!_item.IsWearing()) GuideManager.Instance.RegisterTarget(GuideTarget, ButtonWear.Node);
    }

    public override void OnLanguageChange()
    {
        if (_item == null) return;
        TextEquipName.Value = _item.GetName();
        TextWear.Value = MultiLanguageAssistant.GetLanguage(_item.IsWearing() ? "EquipUI_ButtonUnwear" : "EquipUI_ButtonWear");
        TextIsMax.Value = MultiLanguageAssistant.GetLanguage("EquipUI_Max");
        UpgradeText.Value = MultiLanguageAssistant.GetLanguage("Common_Upgrade");
        QuickUpgradeText.Value = MultiLanguageAssistant.GetLanguage("Quick_Upgrade");
        Sheet.ShowTexts(_item);
    }

    public override void OnClose() => GuideManager.Instance.UnregisterTarget(GuideTarget);

    void RefreshInfo(EquipItemData item)
    {
        Sheet.Show(item);
        Sheet.Icon?.RefreshEquipRedDot();
        // A piece at level 1 has no levels to give back, so the reset is not offered.
        BreakDown.Active = item.GetLevel() > 1;
        bool isMax = item.GetLevelUpState() == EquipLevelUpState.eMaxLevel;
        TextIsMax.Node.Active = isMax;
        // The parents are switched, so whatever else sits beside each button under the same node
        // goes with it.
        ButtonUpgrade.Node.Parent!.Active = QuickUpgradeBtn.Node.Parent!.Active = CostRoot.Active = !isMax;
        if (!isMax) ShowCost(item);
    }

    void ShowCost(EquipItemData item)
    {
        int scroll = item.GetUpgradeItemId();
        CostGoldTextCtrl.SetCurrencyType(CurrencyType.Gold);
        CostGoldTextCtrl.SetValue(Compare(Currency.GetGold(), Store.GetLevelUpCost(item.Level)));
        CostScrollTextCtrl.SetValue(Compare(Store.GetScrollCount(scroll), Store.GetLevelUpCostScroll(item.Level)));
        // An item without a row in the table leaves the icon as it was.
        if (CsvAssistant.GetItemCsv().GetRowByKey(scroll) is { } row) CostScrollIcon.Sprite = SpriteManager.GetSprite(row.atlasId, row.iconId);
    }

    /// <summary>What the player has is red when it is too little.</summary>
    static string Compare(int owned, int needed)
    {
        // Only the text is formatted; the comparison uses the plain numbers. With 300 owned and
        // 500 needed, the 300 is wrapped in the colour tag and the 500 stays plain.
        string have = Utils.FormatNumber(owned);
        return $"{(owned < needed ? $"<color=#FF4A4AFF>{have}</color>" : have)}/{Utils.FormatNumber(needed)}";
    }

    /// <summary>The page does it, and shows how.</summary>
    void OnClickWear()
    {
        QevGame.Event.PushEvent(EventType.EquipUI_Wear, Sheet.Icon);
        CloseSelf();
    }

    void OnClickUpgrade(EEquipLevelUpType type)
    {
        // Another finger was sooner, on the other button: this would count from the old level.
        if (Current is not { } item || QevGame.UI.TryGetUI(WindowID.NetDoing, out _)) return;
        // Values for a single level. A quick upgrade replaces all three together, so count and
        // costs belong to each other. They are taken before the request, because the piece may
        // have its new level when the answer comes.
        int count = 1, coins = Store.GetLevelUpCost(item.Level), scrolls = Store.GetLevelUpCostScroll(item.Level);
        var state = item.GetLevelUpState();
        if (type == EEquipLevelUpType.QUICK) count = item.GetQuickUpgradeCount(out coins, out scrolls);
        Analytics?.SetEquipLevelUpBeforeCoin(Currency.GetGold());
        Analytics?.SetEquipLevelUpType(type);
        Analytics?.SetEquipLevelAfter(item.Level + count);
        Analytics?.SetEquipLevelUpNeedScrollId(item.GetUpgradeItemId());
        // Sets the spent amounts to zero first, so a failure reports nothing used; only the
        // success callback puts in the real ones.
        Track(0, 0, 0);
        // The order decides which reason is given: coin and scroll are flags that may be set
        // together, and then only the missing coin is reported. Each of these cases ends without a
        // request.
        if (state == EquipLevelUpState.eMaxLevel) Fail(SdkAnalytics.Const_Level_Max);
        else if (state.HasFlag(EquipLevelUpState.eNotEnoughCoin)) Fail(SdkAnalytics.Const_GOLD_Not_Enough, ETips.Tips_GoldNotEnough);
        else if (state.HasFlag(EquipLevelUpState.eNotEnoughScroll)) Fail(SdkAnalytics.Const_Scroll_Not_Enough, ETips.Tips_EquipMaterialNotEnough);
        else Store.RequestUpgradeEquip(item.RowID, count, _ =>
        {
            Track(count, coins, scrolls);
            Analytics?.Track_Equip_levelUp(SdkAnalytics.Const_Success, "");
            OnStoreChanged(item);
            Sheet.PlayLevelUp();
        }, error =>
        {
            Fail(HangUpManager.Reason(error));
            // Redrawn after a refusal too, as the piece in the store may differ from the one on
            // screen.
            OnStoreChanged(item);
        });
    }

    /// <summary>A piece that is gone cannot be shown any more.</summary>
    void OnStoreChanged(EquipItemData item)
    {
        if (!IsOpen) return;
        // The lookup writes straight into the field, so from here on the window holds the store's
        // present object, not the one from before the request.
        if (!Store.TryGetEquip(item.UniqueId, out _item))
        {
            CloseSelf();
            return;
        }
        RefreshInfo(_item);
        Sheet.ShowLevel(_item);
    }

    static void Track(int count, int coins, int scrolls)
    {
        Analytics?.SetEquipLevelUpCount(count);
        Analytics?.SetEquipLevelUpScrollNum(scrolls);
        Analytics?.SetUseCoin(coins);
    }

    static void Fail(string reason, ETips? tip = null)
    {
        // Without a tip the failure goes to the analytics alone, as for the highest level and for
        // errors from the server.
        Analytics?.Track_Equip_levelUp(SdkAnalytics.Const_Fail, reason);
        if (tip != null) QevGame.Event.PushEvent(EventType.Tips_ShowEnum, tip.Value);
    }
}
