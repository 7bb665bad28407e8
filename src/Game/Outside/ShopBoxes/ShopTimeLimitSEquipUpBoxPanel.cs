/*
 * Shows the limited box with a button for one draw and one for ten, its two promises and the time
 * left. OnInit and OnLanguageChange set what stays the same; UpdateUI reads keys, prices, counts
 * and time anew on each call.
 */
namespace Brimwold.UI;

/// <summary>The box of the week. The shop leaves it out as soon as its time is over.</summary>
public sealed class ShopTimeLimitSEquipUpBoxPanel : ShopItemCtrl
{
    public Text DiamondBoxTitle = null!, BoxDesc1 = null!, BoxDesc2 = null!, leftTimeText = null!;

    /// <summary>How soon something good comes for certain, and something special.</summary>
    public Text BoxDesc3 = null!, BoxDesc4 = null!;
    public ShopDrawCtrl DrawOne = null!, DrawTen = null!;
    public ButtonCtrl RateDetailBtn = null!;

    public override void OnInit() => RateDetailBtn.onClick = static () => QevGame.UI.OpenUI(WindowID.UpBoxRatePanel, RatePanelKind.ShopSEquipUpBox);

    public override void OnLanguageChange()
    {
        DiamondBoxTitle.Value = MultiLanguageAssistant.GetLanguage("MainUI_Shop_SBoxTitle");
        BoxDesc1.Value = MultiLanguageAssistant.GetLanguage("MainUI_Shop_SBoxDesc");
        BoxDesc2.Value = MultiLanguageAssistant.GetLanguage("MainUI_Shop_SBoxDesc2");
        RateDetailBtn.Node.Active = LocalizationAssistant.IsNeedShowRateDetail();
    }

    public override void UpdateUI()
    {
        var shop = ShopDataManager.Instance;
        DrawOne.Show(ShopBox.Limited);
        // Both buttons count the same keys but need 1 and 10 of them: with 3 keys the first asks
        // for a key, this one for diamonds.
        DrawTen.Show(ShopBox.LimitedTen);
        BoxDesc3.Value = MultiLanguageAssistant.GetLanguage("MainUI_Shop_SPromptPurple", shop.GetSuperEquipPurpleCount());
        BoxDesc4.Value = MultiLanguageAssistant.GetLanguage("MainUI_Shop_LargeSPromptPurple", shop.GetSuperEquipSuperCount());
        // Seconds, signed and held at 0: an end at 1000 gives 60 at time 940, and 0 instead of -10
        // at 1010.
        long left = Math.Max((long)shop.GetSuperEquipEndTimestamp() - GameUtils.TimeMgr.FakeServeUTC, 0);
        leftTimeText.Value = MultiLanguageAssistant.GetLanguage("Common_TimeOut") + LanguageManager.Instance.FormatTimeSpan(TimeSpan.FromSeconds(left));
    }
}
