/*
 * Offers stamina in two ways, both of which end in Buy, where the server is asked and its answer
 * is stored and shown. OnShow keeps the PowerBuyParam in _param, from which OnLanguageChange takes
 * the title and OnClose the callback. Refresh draws the price and what is still available, while
 * the remaining counts stand in the texts, so a new day has to renew both. The steps of a purchase
 * are reported to Analytics when there is one.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Sells stamina for diamonds, dearer each time within a day, or gives some for an advert.</summary>
public sealed class PowerBuyUICtrl : UIBase
{
    /// <param name="onClose">Comes whatever the player did.</param>
    public sealed record PowerBuyParam(PowerBuyState state, Action? onClose = null);

    /// <summary>
    /// May be absent; OnInit then wires only Button_Close for closing.
    /// </summary>
    public ButtonCtrl? Button_Mask;
    public ButtonCtrl Button_Close = null!, Button_Diamond = null!, Button_Ads = null!;
    public Text Text_Title = null!, Text_RestDiamondBuy = null!, Text_RestAdsBuy = null!, DiamondBuyPowerCount = null!, AdsBuyPowerCount = null!;
    public GoldTextCtrl TextBtnOKCost = null!;
    public AdsButtonUtil ButtonAdsUtil = null!;

    /// <summary>The part that sells for diamonds.</summary>
    public Node diamondNode = null!;

    PowerBuyParam? _param;

    static SdkAnalytics? Analytics => QevGame.Sdk.Analytics;
    /// <summary>
    /// Held at zero or above, so a negative rest from the helper is not shown to the player.
    /// </summary>
    static int RestAds => Math.Max(AdsPlatformHelper.GetRestAdShowTimes(AdPlacement.ePowerBuy), 0);

    public override void OnInit()
    {
        Button_Close.onClick = CloseSelf;
        if (Button_Mask != null) Button_Mask.onClick = CloseSelf;
        Button_Diamond.onClick = OnClickDiamond;
        Button_Diamond.Pays = true;
        Button_Ads.onClick = OnClickAd;
    }

    public override void OnShow()
    {
        _param = TransferData as PowerBuyParam;
        // With a wrong or missing parameter the window stays unfilled, and the null checks in
        // OnLanguageChange and OnClose keep those from failing.
        if (_param == null)
        {
            GLog.LogError("PopWindow OnShow mData == null");
            return;
        }
        Analytics?.SetPowerBuyCount(GameDataHub.User.Info.BuyLifeValueCount);
        DiamondBuyPowerCount.Value = $"x {Constant.VitalityDiamondBuyGetCount}";
        AdsBuyPowerCount.Value = $"x {Constant.VitalityAdGetCount}";
        TextBtnOKCost.SetCurrencyType(CurrencyType.Diamond);
        Refresh();
    }

    void Refresh()
    {
        // Asked for at each refresh and not kept, because the price changes with the purchases of
        // the day.
        TextBtnOKCost.SetValue(Currency.GetVitalityBuyPrice());
        // When no diamond purchases are left this whole part goes, whereas the advert button stays
        // and turns gray.
        diamondNode.Active = Currency.GetRemainingVitalityBuys() > 0;
        ButtonAdsUtil.Enabled = RestAds > 0;
        Button_Ads.SetGray(RestAds < 1);
    }

    public override void OnLanguageChange()
    {
        if (_param == null) return;
        Text_Title.Value = MultiLanguageAssistant.GetLanguage(_param.state == PowerBuyState.eBuy ? "BuyPower_Title" : "PowerNotEnough_Title");
        // The keys of these two are swapped.
        Text_RestAdsBuy.Value = MultiLanguageAssistant.GetLanguage("PowerBuyRestDiamondTime", RestAds);
        Text_RestDiamondBuy.Value = MultiLanguageAssistant.GetLanguage("PowerBuyRestAdTime", Currency.GetRemainingVitalityBuys());
    }

    public override void OnNewDay()
    {
        Refresh();
        // The remaining counts are written into the sentences, so Refresh alone would leave
        // yesterday's numbers standing.
        OnLanguageChange();
    }

    public override void OnClose() => _param?.onClose?.Invoke();

    void OnClickDiamond()
    {
        // A price of 100 with 80 diamonds leaves 20 missing, and that is the amount asked for in
        // the window for more; zero or less means that he can pay.
        int price = Currency.GetVitalityBuyPrice(), missing = price - Currency.GetDiamond();
        Analytics?.SetUseDiamond(price);
        Analytics?.SetPowerBuyType(PowerBuyType.DIAMOND);
        // Passes no onAnswer, because the window is closed below without waiting for the server.
        // The advert path hands over CloseSelf instead and stays open until the answer is here.
        if (missing <= 0) Buy(isAd: false, Constant.VitalityDiamondBuyGetCount);
        else
        {
            Analytics?.Track_Buy_Power(SdkAnalytics.Const_Fail, SdkAnalytics.Const_Diamond_Not_Enough);
            // The window in which he wanted the stamina would hide the page to which he is led.
            QevGame.UI.OpenMaterialNeededPop(GameModules.IsInBattle ? null : static () => QevGame.UI.HandleBackButton(), missing, (int)CurrencyType.Diamond);
        }
        CloseSelf();
    }

    void OnClickAd()
    {
        // These values are set before the checks, so that a refusal is tracked after them as well.
        Analytics?.SetUseDiamond(0);
        Analytics?.SetAdsShowType(AdPlacement.ePowerBuy);
        Analytics?.SetPowerBuyType(PowerBuyType.AD);
        Analytics?.Track_Ad(SdkAnalytics.Const_Click, "", "");
        // The count is tested before the advert itself, so a player with none left hears of the
        // limit and not that an advert is not ready.
        if (RestAds < 1) Refuse(SdkAnalytics.Const_Count_Not_Enough, ETips.Tips_AdsCountEmpty);
        else if (!AdsPlatformHelper.TryGetAdStatus(AdPlacement.ePowerBuy, out _)) Refuse(SdkAnalytics.Const_Ad_Not_Ready, ETips.Tips_AdNotReady);
        else AdsPlatformHelper.ShowForReward(AdPlacement.ePowerBuy, () => Buy(isAd: true, Constant.VitalityAdGetCount, CloseSelf));
    }

    /// <summary>
    /// Reports one reason twice, for the advert and for the purchase, then shows the tip. It does
    /// not close the window, so the player can still choose diamonds.
    /// </summary>
    static void Refuse(string reason, ETips tip)
    {
        Analytics?.Track_Ad(SdkAnalytics.Const_Show, SdkAnalytics.Const_Fail, reason);
        Analytics?.Track_Buy_Power(SdkAnalytics.Const_Fail, reason);
        QevGame.Event.PushEvent(EventType.Tips_ShowEnum, tip);
    }

    /// <param name="onAnswer">Also when the server refuses.</param>
    static void Buy(bool isAd, int count, Action? onAnswer = null) => NetworkManager.RequestShopBuyPower(isAd, answer =>
    {
        Analytics?.Track_Buy_Power(SdkAnalytics.Const_Success, "");
        // Takes the count from the server's answer instead of adding one here.
        GameDataHub.User.Info.SetBuyLifeValueCount((int)answer.BuyLifeValueCount);
        GameUtils.Item.Fly(new DropItemData((int)CurrencyType.Power, count), null, null, OnArrival, FlyCountType.eSome);
        onAnswer?.Invoke();
    }, error =>
    {
        Analytics?.Track_Buy_Power(SdkAnalytics.Const_Fail, HangUpManager.Reason(error));
        // Without this a refusal after an advert would leave the window open.
        onAnswer?.Invoke();
    });

    static void OnArrival(bool isLast, int index, int count, DropItemData item)
    {
        // Waits for the last flying piece, so that the event is pushed once for a purchase and not
        // once for each piece.
        if (isLast) QevGame.Event.PushEvent(EventType.PUB_TIMESTAMP_UPDATEUI);
    }
}
