/*
 * Pauses the battle and lets the player pay for a revival or give up. TryOpenBuyRebornDialog hands
 * over two callbacks, and OnShow reads the costs and decides which buttons are seen. The ways to
 * pay meet in OnBuyClick, which asks the server; its answer leads to Finish or GiveUp, and each
 * calls its callback and closes the window. _busy locks buttons, back key and clock while an
 * advert or a request runs.
 */
using System.Globalization;
using Brimwold.UI;

namespace Brimwold;

/// <summary>Offers a hero who has fallen to stand up again: for an advert, for diamonds, or for a cup of cocoa.</summary>
public sealed class BuyRebornDialogCtrl : UIBase
{
    /// <param name="onRevive">Told how it was paid.</param>
    /// <param name="showClose">He may give up.</param>
    public sealed record BuyRebornDialogData(Action<EReviveType> onRevive, Action onGiveUp, bool showClose = true);

    const int CoinItem = 12, Tick = 32;

    /// <summary>Seconds until there is something to tap: his thumb may still be steering.</summary>
    const float Startled = .6f, FadeTime = .15f;

    /// <summary>Seconds to read that the diamonds do not suffice.</summary>
    const float TipTime = 1;

    /// <summary>The hero stands up although the server could not be asked: it hears of it later.</summary>
    static readonly int[] Unreached = [0, -3, -13, 9999];

    public Text TextTitle = null!, TextContent = null!, TextTime = null!, TextBtnOK = null!, TextBtnOK_RebornCoin = null!;
    public ButtonCtrl ButtonOK = null!, ButtonOK_RebornCoin = null!, ButtonAds = null!, ButtonClose = null!;
    public Node Choices = null!, buttonOkGameObj = null!, buttonOkGameObj_RebornCoin = null!, adsNode = null!;
    public GoldTextCtrl goldCtrl = null!, rebornCoinCtrl = null!;

    /// <summary>
    /// Null when the window was opened without this record; Finish and GiveUp then only close it.
    /// </summary>
    BuyRebornDialogData? _data;
    /// <summary>
    /// Waits to open the purchase window after the tip about missing diamonds. Another way to pay
    /// stops it.
    /// </summary>
    Routine? _offer;
    /// <summary>
    /// _shown is the second on the screen. Its 0 also marks that the clock has run out.
    /// </summary>
    int _diamondCost, _coinCost, _shown;
    float _time;
    bool _busy;

    static SdkAnalytics? Analytics => QevGame.Sdk.Analytics;
    static int Coins => ItemInventory.GetItemCount(CoinItem);

    /// <returns>False when he may not be revived any more; then nobody is called.</returns>
    public static bool TryOpenBuyRebornDialog(Action<EReviveType> onRevive, Action onGiveUp)
    {
        if (!GameDataHub.Mode.CanRevive()) return false;
        QevGame.UI.OpenUI(WindowID.BuyRebornDialog, new BuyRebornDialogData(onRevive, onGiveUp));
        return true;
    }

    public override void OnInit()
    {
        ButtonOK.onClick = OnDiamondClick;
        ButtonOK_RebornCoin.onClick = () => OnBuyClick(EReviveType.RebornCoin, 0);
        // Set on the two buttons that cost him something, not on the advert.
        ButtonOK.Pays = ButtonOK_RebornCoin.Pays = true;
        ButtonAds.onClick = OnAdsClick;
        ButtonClose.onClick = OnCloseClick;
    }

    public override void OnShow()
    {
        Analytics?.Track_Revive(SdkAnalytics.Const_Show, "");
        // Scaled time cannot be relied on from here to OnClose, so clock and fade below run on
        // unscaled time.
        GameModules.SetPause(true);
        QevGame.Event.PushEvent(EventType.Guide_HangGuideUI, 0, 0);
        QevGame.UI.ShowCurrency();
        QevGame.Event.AddReceiver(EventType.BuyRebronResetTime, OnShopPopClosed);
        _data = TransferData as BuyRebornDialogData;
        if (_data == null)
        {
            GLog.LogError("BuyRebornDialogCtrl OnShow mData == null");
            return;
        }
        (_diamondCost, _coinCost, _time, _shown, _busy) = (GameDataHub.Mode.GetReviveDiamondCost(), GameDataHub.Mode.GetReviveCoinCost(), 0, Constant.reborn_time, false);
        TextTime.Value = $"{_shown}";
        // Coins go before diamonds, and at most one of the two buttons is seen. With a cost of 1
        // and 3 in stock it is the coin button; with none in stock it is the diamond button, if
        // the mode allows it.
        bool byCoin = GameDataHub.Mode.CanReviveByCoin() && Coins >= _coinCost;
        (buttonOkGameObj_RebornCoin.Active, buttonOkGameObj.Active) = (byCoin, !byCoin && GameDataHub.Mode.CanReviveByDiamond());
        ButtonClose.Node.Active = _data.showClose;
        adsNode.Active = GameDataHub.Mode.CanReviveByAd(out var status);
        GLog.Log("Ads == BuyRebornDialog canShow ? {0} {1}", adsNode.Active, status);
        var choices = Choices.GetOrAdd<Group>();
        choices.Alpha = 0;
        // The choices stay invisible for .6 seconds and then fade in over .15.
        Sequence.Of(Choices).Unscaled().Wait(Startled).Call(choices.Appear).Append(choices.FadeTo(1, FadeTime));
    }

    public override void OnLanguageChange()
    {
        TextTitle.Value = MultiLanguageAssistant.GetLanguage("BuyRebornTitle");
        TextContent.Value = MultiLanguageAssistant.GetLanguage("BuyRebornContent");
        TextBtnOK.Value = TextBtnOK_RebornCoin.Value = MultiLanguageAssistant.GetLanguage("Reborn_GetUp");
        goldCtrl.SetCurrencyType(CurrencyType.Diamond);
        // The labels of both costs are written only in this method, from the fields that OnShow
        // fills.
        goldCtrl.SetValue(_diamondCost);
        rebornCoinCtrl.SetValue($"x{_coinCost}");
    }

    public override void OnClose()
    {
        GameModules.SetPause(false);
        QevGame.UI.CloseCurrency();
        QevGame.Event.RemoveReceiver(EventType.BuyRebronResetTime, OnShopPopClosed);
    }

    public override void OnBackButtonClick() => OnCloseClick();

    /// <summary>A request or an advert that runs decides what becomes of him.</summary>
    public override bool StaysOnBack => _busy;

    /// <summary>It only urges: at zero the offer still stands.</summary>
    protected override void Update()
    {
        // The clock also stands while the shop or a common dialog is the last of the open windows:
        // he cannot answer the offer there.
        if (_busy || _shown == 0 || QevGame.UI.GetOpenIds()[^1] is WindowID.ShopPop or WindowID.PopCommon) return;
        _time += Time.UnscaledDelta;
        // Whole seconds are cut off: were reborn_time 10, then 3.7 seconds would leave 7. Max
        // keeps a long frame from going below 0.
        int left = Math.Max(Constant.reborn_time - (int)_time, 0);
        // Most frames end here, so text and tick come once for each new second.
        if (left == _shown) return;
        _shown = left;
        TextTime.Value = $"{left}";
        QevGame.Sound?.PlayUI(Tick, 1);
    }

    void OnShopPopClosed(EventDispatcher.Event evt)
    {
        // A clock that has run out stays at 0; one that still runs starts again from the full
        // time.
        if (_shown == 0) return;
        (_time, _shown) = (0, Constant.reborn_time);
        TextTime.Value = $"{_shown}";
    }

    void OnCloseClick()
    {
        if (!_busy) GiveUp();
    }

    void OnDiamondClick()
    {
        // OnBuyClick checks this too, but only after the click would have been counted.
        if (_busy) return;
        Analytics?.SetReviveClickType(EReviveType.Diamond);
        Analytics?.Track_Revive(SdkAnalytics.Const_Click, "");
        OnBuyClick(EReviveType.Diamond, _diamondCost);
    }

    void OnAdsClick()
    {
        if (_busy) return;
        // The daily mode has an advert placement of its own.
        var placement = GameDataHub.Mode.GameMode == GameMode.Daily ? AdPlacement.DailyMission_AdRevive : AdPlacement.eRevive;
        Analytics?.SetReviveClickType(EReviveType.Ad);
        Analytics?.Track_Revive(SdkAnalytics.Const_Click, "");
        // Without a reward the offer stays.
        _busy = true;
        if (AdsPlatformHelper.Watch(placement, () => OnBuyClick(EReviveType.Ad, 0), () => _busy = false, $"{BattleManager.MissionId}")) _offer?.Stop();
        else
        {
            // No advert has started, so the lock is opened again and he can choose another way.
            _busy = false;
            Analytics?.Track_Revive(SdkAnalytics.Const_Result, SdkAnalytics.Const_Ad_Not_Ready);
        }
    }

    /// <param name="price">In diamonds.</param>
    public void OnBuyClick(EReviveType type, int price)
    {
        if (_busy) return;
        GLog.Log("BuyRebornDialogCtrl == OnBuyClick {0}", type);
        // Only diamonds are checked here; for coins OnShow has done it by showing the button.
        // Having exactly the price is enough.
        if (type == EReviveType.Diamond && Currency.GetDiamond() < price)
        {
            QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_DiamondNotEnough);
            Analytics?.Track_Revive(SdkAnalytics.Const_Result, SdkAnalytics.Const_Diamond_Not_Enough);
            // Tapping again starts the wait anew instead of opening the purchase window twice.
            _offer?.Stop();
            // While the shop is locked he sees only the tip. _busy is not set yet, so the other
            // choices still work.
            if (SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.Page_Shop)) _offer = StartRoutine(QevGame.UI.DelayOpenPurchaseDiamondUIPop(TipTime, null));
            return;
        }
        // Never cleared by the answer, because each answer ends by closing the window; OnShow
        // clears it for the next time.
        _busy = true;
        // A purchase window still waiting would open over the running request.
        _offer?.Stop();
        GLog.Log("BuyRebornDialogCtrl == RequestBuyReborn {0}", type);
        // Two flags carry the way to pay; both false means diamonds. On success nothing is
        // deducted here: Pay runs only when the server could not be reached.
        NetworkManager.RequestBuyReborn(type == EReviveType.Ad, type == EReviveType.RebornCoin, _ => Finish(type), error =>
        {
            Analytics?.Track_Revive(SdkAnalytics.Const_Result, error.Code.ToString(CultureInfo.InvariantCulture));
            if (Unreached.Contains(error.Code))
            {
                Pay(type);
                Finish(type);
            }
            else
            {
                // Whatever the text of the log says, these codes do not revive him: the caller is
                // told that he gave up.
                GLog.LogError("BuyReborn == Error Force Revive Error {0}", error.Code);
                GiveUp();
            }
        });
    }

    void GiveUp()
    {
        // The caller hears of it before the window begins to close.
        _data?.onGiveUp();
        CloseSelf();
    }

    void Finish(EReviveType type)
    {
        _data?.onRevive(type);
        CloseSelf();
    }

    /// <summary>As the server will when it hears of it.</summary>
    void Pay(EReviveType type)
    {
        if (type == EReviveType.RebornCoin) ItemInventory.AddItemCount(CoinItem, -_coinCost);
        // An advert costs nothing, so it passes both lines.
        if (type != EReviveType.Diamond) return;
        int left = Currency.GetDiamond() - _diamondCost;
        if (left < 0) GLog.LogError("BuyReborn == Diamond Error {0}", left);
        // Takes no more than he has: with a cost of 50 and 30 left, -20 is logged and 30 are
        // taken, so the balance ends at 0 and not below.
        Currency.AddDiamond(-Math.Min(_diamondCost, Currency.GetDiamond()));
    }
}
