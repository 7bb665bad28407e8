/*
 * Shows one box with better odds in the shop: its remaining draws, its odds and its countdown. A
 * subclass only names the activity and the kind of odds; everything else is read through Box from
 * UpBoxManager.
 */
using static Brimwold.Const;

namespace Brimwold.UI;

/// <summary>A box with better odds. The shop leaves it out when its activity is over.</summary>
public abstract class ShopEquipUpBoxCtrl : ShopItemCtrl
{
    public Text RemainCountPurple = null!, RemainCountDivine = null!;
    public ButtonCtrl ShowRateBtn = null!;
    public TimeCountDownCtrl CountDownCtrl = null!;

    protected abstract int ActivityId { get; }
    protected abstract RatePanelKind Odds { get; }

    /// <summary>
    /// The indexer throws when the activity has no entry, so the box must be in the dictionary
    /// whenever OnShow or OnLanguageChange runs.
    /// </summary>
    UpBoxData Box => UpBoxManager.Instance.UpBoxDataDic[ActivityId];

    /// <summary>Not over the details of a piece.</summary>
    public override void OnInit() => ShowRateBtn.onClick = () =>
    {
        if (!QevGame.UI.TryGetUI(WindowID.ShopEquipDetailPanel, out _)) QevGame.UI.OpenUI(WindowID.UpBoxRatePanel, Odds);
    };

    /// <summary>
    /// At zero EndTimeRequest removes the entry that Box reads and then pushes UIMain_UpdateShopUI.
    /// </summary>
    public override void OnShow() => CountDownCtrl.ShowTimeCountDown((long)Box.EndTimestamp, () => UpBoxManager.Instance.EndTimeRequest(ActivityId));

    public override void OnLanguageChange()
    {
        RemainCountPurple.Value = MultiLanguageAssistant.GetLanguage("DivineEquipBox_PurpleRemain", Box.PurpleRemain);
        RemainCountDivine.Value = MultiLanguageAssistant.GetLanguage("DivineEquipBox_DivineRemain", Box.DivineRemain);
    }
}

public sealed class ShopEquipNormalUpBoxCtrl : ShopEquipUpBoxCtrl
{
    protected override int ActivityId => ActivityID.UpBoxID;
    protected override RatePanelKind Odds => RatePanelKind.eUpBox;
}

public sealed class ShopEquipMonthlyUpBoxCtrl : ShopEquipUpBoxCtrl
{
    protected override int ActivityId => ActivityID.MonthlyUpBoxID;
    protected override RatePanelKind Odds => RatePanelKind.eMonthlyBox;
}
