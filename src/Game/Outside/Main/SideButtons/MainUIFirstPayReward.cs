/*
 * Runs the button of the first purchase gift, with its red mark and a countdown if there is one.
 * ShowState takes the remaining seconds from the manager at Init and after each update event; in
 * between OnUpdate counts them down here. The height depends on the same number, so the main
 * screen is asked to lay out anew when it runs out. A click opens the panel, and fetches the
 * rewards first if the manager has none.
 */
using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>Leads to the gift for the first purchase.</summary>
public sealed class MainUIFirstPayReward : MainUIButtonBase
{
    const float TickInterval = 1;

    public ButtonCtrl ShowBtn = null!;
    public RedNodeCtrl RedCtrl = null!;
    public Animator JumpAnim = null!;

    /// <summary>How long the offer lasts, if it ends.</summary>
    public Text TimeCountText = null!;

    /// <summary>
    /// Below 1 there is no countdown: the text is empty, the button has its default height and
    /// OnUpdate does nothing.
    /// </summary>
    long _remainSeconds;
    float _tickTimer;

    static FirstPayRewardManager Present => FirstPayRewardManager.Instance;

    public override void Init()
    {
        Bind(ShowBtn, RedCtrl, OnClick);
        Features.SetPlace(FunctionId.FirstPayReward, ShowBtn.Node);
        QevGame.Event.AddReceiver(EventType.MainFirstPayRewardIconUpdate, OnStateChanged);
        ShowState();
    }

    public override void DeInit() => QevGame.Event.RemoveReceiver(EventType.MainFirstPayRewardIconUpdate, OnStateChanged);

    public override bool IsShow() => Present.IsFunctionOpen();
    public override bool IsShowRedDot() => Present.CanReceiveFirstPayReward();
    public override float GetRectHeight() => _remainSeconds < 1 ? DefaultButtonYSize : TextButtonYSize;

    public override void OnUpdate(float deltaTime)
    {
        if (_remainSeconds < 1 || (_tickTimer += deltaTime) <= TickInterval) return;
        // Takes off the interval instead of setting zero, so the rest carries over: 1.02 leaves
        // 0.02, and the clock does not fall behind. One call takes off one second at most; after a
        // long frame the next calls catch up.
        _tickTimer -= TickInterval;
        _remainSeconds--;
        RefreshTimeText();
        // The button is smaller now.
        if (_remainSeconds < 1) QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
    }

    void OnStateChanged(Event evt) => ShowState();

    void ShowState()
    {
        ShowRed(RedCtrl, JumpAnim, IsShowRedDot());
        _remainSeconds = Present.GetRemainingCountdown();
        RefreshTimeText();
    }

    void RefreshTimeText() => TimeCountText.Value = _remainSeconds < 1 ? "" : LanguageManager.Instance.FormatTimeSpan(TimeSpan.FromSeconds(_remainSeconds));

    static void OnClick()
    {
        if (Present.HasRewards) QevGame.UI.OpenUI(WindowID.FirstPayRewardPanel);
        else NetworkManager.RequestShopGetFirstChargeReward(static answer =>
        {
            // Handed to the manager before the panel opens, so that they are there for it. If the
            // request fails, a tip is shown and the panel stays closed.
            Present.SetRewards(answer.FirstChargeReward);
            QevGame.UI.OpenUI(WindowID.FirstPayRewardPanel);
        }, static _ => QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_DataFindError));
    }
}
