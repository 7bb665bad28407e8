/*
 * Sells a quick patrol and shows what it may bring. Refresh takes the counts from HangUpManager
 * and decides between the stamina button, the advert button and, when neither is left, a countdown
 * to the reset. Both buttons end in Receive, the advert only after it has been watched; a
 * successful answer reaches OnReceived, which tells the other panels and closes this one.
 */
using Brimwold.UI;
using Proto.HangUp;

namespace Brimwold;

/// <summary>Some hours of patrol at once, for stamina a few times a day, or for an advert.</summary>
public sealed class QuickEarningsUIPanelCtrl : UIBase
{
    public Text Text_Title = null!, Text_Content = null!, Text_Free = null!, Text_BuyCount = null!;
    public GoldTextCtrl BuyTextCtrl = null!;
    public ButtonCtrl Button_Buy = null!, Button_AD = null!, Button_Close = null!, Button_Mask = null!;
    public Node buyObj = null!, AdObj = null!, RewardRoot = null!;
    public RedNodeCtrl? RedDotCtrl_Ad;
    public RewardItemCtrl RewardItem = null!;
    public TimeCountDownCtrl TimeCountDown = null!;

    /// <summary>
    /// Stamina for the next quick patrol. Refresh sets it only while one is left, so afterwards it
    /// keeps the last price.
    /// </summary>
    int _cost;

    static HangUpManager Patrol => HangUpManager.Instance;
    static SdkAnalytics? Analytics => QevGame.Sdk.Analytics;

    public override void OnInit()
    {
        BuyTextCtrl.SetCurrencyType(CurrencyType.Power);
        Button_Close.onClick = Button_Mask.onClick = CloseSelf;
        Button_Buy.onClick = () => Receive(isAd: false);
        Button_AD.onClick = ShowAd;
        RedDotCtrl_Ad?.SetType(RedNodeType.eWarning);
    }

    public override void OnShow()
    {
        Refresh();
        Analytics?.Track_Harvest("SHOW_QUICK", "", "", 0);
    }

    public override void OnLanguageChange()
    {
        Text_Title.Value = MultiLanguageAssistant.GetLanguage("QuickEarningsPanel_Title");
        Text_Content.Value = MultiLanguageAssistant.GetLanguage("QuickEarningsPanel_Content", Constant.quick_idel_time / 60);
        Text_Free.Value = MultiLanguageAssistant.GetLanguage(214);
        Text_BuyCount.Value = MultiLanguageAssistant.GetLanguage("QuickEarningsPanel_BuyCountTitle", Patrol.GetQuickEarnCountLeft());
    }

    public override void OnNewDay()
    {
        Refresh();
        OnLanguageChange();
    }

    void Refresh()
    {
        ShowRedDot();
        foreach (var cell in RewardCells.Fill(RewardItem, RewardRoot, Patrol.GetQuickDisplayItems()))
            if (cell.RewardData?.DropCount == 0) cell.SetCountString("？");
        // The count of those used is the index of the next price: with prices 5, 10, 15 and one
        // used, it costs 10. With three used the index would be out of range, which the condition
        // prevents.
        if (Patrol.CanQuickReceive) _cost = Constant.quick_idel_cost_power[Patrol.QuickCount];
        AdObj.Active = Patrol.IsQuickAdLeft;
        buyObj.Active = Patrol.CanQuickReceive;
        BuyTextCtrl.SetValue(_cost);
        BuyTextCtrl.SetTextRed(Currency.GetVitality() < _cost);
        TimeCountDown.Node.Active = !buyObj.Active && !AdObj.Active;
        if (TimeCountDown.Node.Active) TimeCountDown.ShowTimeCountDown(Patrol.ResetTimestamp);
    }

    void ShowRedDot()
    {
        if (RedDotCtrl_Ad == null) return;
        RedDotCtrl_Ad.Value = AdsPlatformHelper.TryGetAdStatus(AdPlacement.eQuickEarnings, out _) ? 1 : 0;
        // The patrol panel listens to this and redraws its quick button and red dot, which depend
        // on the same advert status.
        QevGame.Event.PushEvent(EventType.QuickEarnings_Refresh);
    }

    void Receive(bool isAd)
    {
        string click = isAd ? "CLICK_AD" : "CLICK_QUICK", step = isAd ? "REWARD_AD" : "REWARD_QUICK";
        // With a price of 15 and 9 owned, 6 are missing; zero or less means that there is enough.
        // An advert needs no stamina.
        int missing = isAd ? 0 : _cost - Currency.GetVitality();
        Analytics?.Track_Harvest(click, "", "", 0);
        if (missing > 0)
        {
            Analytics?.Track_Harvest(step, SdkAnalytics.Const_Fail, SdkAnalytics.Const_Power_Not_Enough, 0);
            QevGame.UI.OpenMaterialNeededPop(() =>
            {
                CloseSelf();
                QevGame.UI.CloseUI(WindowID.OfflineEarningsUIPanel);
            }, missing, Constant.ItemVitalityId);
            return;
        }
        // Held for the analytics, because a Refresh before the answer, as on a new day, could
        // change the price.
        int cost = isAd ? 0 : _cost;
        Patrol.RequestHangUpQuickReceive(isAd, answer => OnReceived(answer, step, cost),
            error => Analytics?.Track_Harvest(step, SdkAnalytics.Const_Fail, HangUpManager.Reason(error), 0));
    }

    void OnReceived(HangUpQuickResponse answer, string step, int cost)
    {
        Analytics?.SetDropItems(answer.CommonData);
        Analytics?.Track_Harvest(step, SdkAnalytics.Const_Success, "", cost);
        // By now the manager holds the new quick count, so those who listen draw the right state.
        QevGame.Event.PushEvent(EventType.QuickEarnings_Refresh);
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
        QevGame.UI.ShowCommonRewardDtos(answer.CommonData?.Reward);
        if (IsOpen) CloseSelf();
    }

    void ShowAd() => AdsPlatformHelper.Watch(AdPlacement.eQuickEarnings, () =>
    {
        Receive(isAd: true);
        // Receive has only sent its request, so the dot is redrawn here from the advert status
        // without waiting for the answer.
        if (IsOpen) ShowRedDot();
    });
}
