/*
 * Shows the player's level, stamina, gold and diamonds, with buttons that lead to where more can
 * be had. The constructor pairs each event with a receiver; OnShow adds them and draws everything
 * once from the records, and OnClose takes them off again. In between, events reach the small Show
 * methods, some carrying the amount, others making them read Info again. OnUpdate runs the
 * recovery of stamina and its clock on one timer, which ShowPower winds forward, and notes where
 * flying icons are to land.
 */
using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>
/// The bar over the screens between the battles: level, stamina, gold and diamonds. It shows what the records and the events tell, and lets
/// stamina come back with time.
/// </summary>
public sealed class UICurrency : UIBase
{
    const float RefreshInterval = .8f;

    /// <summary>Shown where an icon arrives, not much larger than the icon of the counter.</summary>
    const int ArrivalEffect = 200001;
    const float ArrivalTime = 3, ArrivalScale = .6f;

    public CurrencyLevelCtrl mLevelCtrl = null!;
    public ButtonCtrl Button_Power = null!, Button_Gold = null!, Button_Diamond = null!;
    public ButtonCtrl? Button_TalentStone;

    /// <summary>Where the buttons lead to the shop.</summary>
    public Node? Plus_Gold, Plus_Diamond;
    public Image Image_Power = null!, Image_Gold = null!, Image_Diamond = null!;
    public Text Text_Gold = null!, Text_Diamond = null!, Text_Time = null!, TextVitCost = null!;
    public Text? Text_TalentStone;
    public ProgressTextCtrl? mProgressCtrl;
    public Animator VitCostAnimator = null!;

    /// <summary>
    /// One array for adding and removing, so that OnClose hands back the very delegates that OnShow
    /// registered.
    /// </summary>
    readonly (int Id, EventDelegate Receiver)[] _receivers;
    float _refreshTimer;

    /// <summary>
    /// The lambdas use this object, which a field initializer could not do. A SetExp event without
    /// its second value counts as at once.
    /// </summary>
    public UICurrency() => _receivers =
    [
        (EventType.CurrencyUpdate, _ => Refresh()),
        (EventType.PUB_TIMESTAMP_UPDATEUI, _ => Refresh()),
        (EventType.Main_Currency_SetGold, evt => ShowAmount(Text_Gold, evt.GetInt(0))),
        (EventType.Main_Currency_SetDiamond, evt => ShowAmount(Text_Diamond, evt.GetInt(0))),
        (EventType.Main_Currency_SetTalentStone, evt => ShowAmount(Text_TalentStone, evt.GetInt(0))),
        (EventType.Main_Currency_SetVitality, evt => ShowPower(evt.GetInt(0))),
        (EventType.Main_Currency_UpdateKeyAndTime, _ => ShowPower(Info.Power)),
        (EventType.Main_Currency_SetExp, evt => ShowExp(evt.GetInt(0), evt.TryGetBool(1) ?? true)),
        (EventType.Main_Currency_FlyOneEnd, evt => ShowArrival(evt.GetValue<CurrencyType>(0))),
        (EventType.Main_Currency_FlyAllEnd, evt => { if (evt.GetValue<CurrencyType>(0) == CurrencyType.Power) ShowPower(Info.Power); }),
        (EventType.Currency_ConsumeVitality, evt => ShowCost(evt.GetInt(0))),
        (EventType.CurrencyShowType, evt => ShowMode((CurrencyShowMode)evt.GetInt(0))),
        (EventType.UIShopPageUnlock, _ => EnableShop(true)),
    ];

    static UserInfoData Info => GameDataHub.User.Info;
    static bool IsShopOpen => SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.Page_Shop);

    public override void OnInit()
    {
        Button_Power.onClick = static () => QevGame.UI.OpenUI(WindowID.PowerBuyPanel, new PowerBuyUICtrl.PowerBuyParam(PowerBuyState.eBuy));
        Button_Gold.onClick = static () => GoToShop(ShopSectionData.DiamondToCoin.Key);
        // In a battle the diamond shop is opened directly; elsewhere the button goes to the shop
        // page, and only if that is unlocked.
        Button_Diamond.onClick = static () =>
        {
            if (GameModules.IsInBattle) QevGame.UI.OpenDiamondShop();
            else GoToShop(ShopSectionData.PurchaseDiamond.Key);
        };
    }

    public override void OnShow()
    {
        QevGame.Event.AddReceivers(_receivers);
        EnableShop(IsShopOpen);
        Refresh();
        // Pushed after the receivers are added, so that ShowMode can hear it too and bring the
        // stamina button back.
        QevGame.Event.PushEvent(EventType.CurrencyShowType, (int)CurrencyShowMode.eNormal);
    }

    public override void OnClose()
    {
        mLevelCtrl.OnClose();
        QevGame.Event.RemoveReceivers(_receivers);
    }

    public override void OnUpdate()
    {
        // The layout has placed them, or places them anew in a window of another shape.
        if (GameUtils.UI.GetCoinPosition() != Image_Gold.Node.Position) RecordFlyTargets();
        _refreshTimer += Time.UnscaledDelta;
        if (_refreshTimer < RefreshInterval) return;
        _refreshTimer = 0;
        // Runs also while the clock is hidden. Of the results only the seconds are used here; the
        // counter itself is not redrawn by this method.
        GameDataHub.User.TryRecoverPower(GameUtils.TimeMgr.FakeServeUTC, out _, out _, out _, out int secondsToNext, apply: true);
        if (Text_Time.Node.Active) Text_Time.Value = UIAssistant.GetGameTimeString(secondsToNext);
    }

    /// <summary>
    /// OnUpdate calls it when the gold icon is not at the recorded place; the other three places
    /// are renewed along with it.
    /// </summary>
    void RecordFlyTargets()
    {
        GameUtils.UI.SetCoinPosition(Image_Gold.Node.Position);
        GameUtils.UI.SetDiamondPosition(Image_Diamond.Node.Position);
        GameUtils.UI.SetExpPosition(mLevelCtrl.TextLevel.Node.Position);
        GameUtils.UI.PowerPos = Image_Power.Node.Position;
    }

    /// <summary>The amounts keep their colours while the shop is closed. In a battle it sells no gold.</summary>
    void EnableShop(bool open)
    {
        // In a battle with the shop unlocked this is false, while diamonds can still be bought.
        bool sellsGold = open && !GameModules.IsInBattle;
        (Button_Gold.Interactable, Button_Diamond.Interactable) = (sellsGold, open);
        GameTools.SetActiveSafe(Plus_Gold, sellsGold);
        GameTools.SetActiveSafe(Plus_Diamond, open);
    }

    /// <param name="section">Of the shop.</param>
    static void GoToShop(string section)
    {
        // Tested before anything else: with the shop closed, the back button must not be handled
        // either.
        if (!IsShopOpen) return;
        QevGame.UI.HandleBackButton();
        QevGame.Event.PushEvent(EventType.GotoShop, section);
    }

    void Refresh()
    {
        // A rise in progress is not interrupted by InitData. The cast comes before the division:
        // 50 of 200 gives .25, where whole numbers would give 0.
        if (!mLevelCtrl.IsRising) mLevelCtrl.InitData(Info.Level, (float)Info.Exp / GameUtils.User.GetExpByLevel(Info.Level));
        ShowAmount(Text_Gold, Info.Gold);
        ShowAmount(Text_Diamond, Info.Diamond);
        ShowAmount(Text_TalentStone, ItemInventory.GetDnaCount());
        ShowPower(Info.Power);
    }

    static void ShowAmount(Text? text, int amount)
    {
        if (text.Alive()) text.Value = Utils.FormatNumber(amount);
    }

    void ShowPower(int power)
    {
        // The largest goes first, because setting current also tells OnValueChanged both numbers.
        // With 70 of 60 the text reads 70/60 and the bar is just full.
        if (mProgressCtrl.Alive()) (mProgressCtrl.max, mProgressCtrl.current) = (Info.MaxPower, power);
        Text_Time.Node.Active = power < Info.MaxPower;
        // The time is told with the next update.
        _refreshTimer = RefreshInterval;
    }

    /// <param name="total">Since level 1.</param>
    void ShowExp(int total, bool atOnce)
    {
        Info.GetLevelByTotalExp(total, out int level, out int exp);
        float percent = (float)exp / GameUtils.User.GetExpByLevel(level);
        // Only the second branch passes TellLevel on, so a level that is set at once opens no
        // level-up window from here.
        if (atOnce || level >= Info.MaxLevel) mLevelCtrl.InitData(level, percent);
        else mLevelCtrl.UpdateToLevel(level, percent, TellLevel);
    }

    /// <summary>Whoever is just going to battle would not see it: he hears of it when he comes back.</summary>
    static void TellLevel(int reached)
    {
        if (!WindowNavigator.IsCovered) QevGame.UI.OpenUI(WindowID.ExpLevelUpUIPanel, reached);
    }

    void ShowCost(int amount)
    {
        TextVitCost.Value = $"-{amount}";
        VitCostAnimator.Play("Show");
    }

    void ShowMode(CurrencyShowMode mode)
    {
        // The cast from the number in the event accepts any value; an undefined one changes
        // nothing. Defined modes other than eNormal and eTalent hide both buttons.
        if (!Enum.IsDefined(mode)) return;
        Button_Power.Node.Active = mode == CurrencyShowMode.eNormal;
        GameTools.SetActiveSafe(Button_TalentStone, mode == CurrencyShowMode.eTalent);
    }

    void ShowArrival(CurrencyType currency)
    {
        var target = currency switch
        {
            CurrencyType.Diamond => Image_Diamond.Node,
            CurrencyType.Gold => Image_Gold.Node,
            CurrencyType.Power => Image_Power.Node,
            CurrencyType.Exp => mLevelCtrl.TextLevel.Node,
            _ => null,
        };
        // The target is tested first, so that no effect is pulled for a currency that has no place
        // on the bar.
        if (target != null && QevGame.GameResource.PullEffectLife(ArrivalEffect, ArrivalTime) is { } effect) GameTools.SetParentByScale(effect, target, new(ArrivalScale));
    }
}
