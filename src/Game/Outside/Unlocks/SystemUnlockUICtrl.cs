/*
 * Announces one opened feature, whose id comes as the window's transfer data. OnShow starts the
 * animation, whose events bring first the burst and then the hint to tap. A tap or the back button
 * runs IconMove, which flies the sign to the feature's button; Arrive then notes the feature as
 * unlocked and tells the main screen, and the window closes itself.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>A door opens on a new feature; at a tap its sign flies to the button that leads there.</summary>
public sealed class SystemUnlockUICtrl : UIBase
{
    const int Fanfare = 4081;
    const float FlyTime = .5f, FlownScale = .7f, ArrivalPause = .02f, ArrivalTime = .5f;

    public Text TextTitle = null!, SystemUnlockName = null!, SystemUnlockInfo = null!, TextTap = null!;
    public QevImage ImageIcon = null!;
    public Node BGParent = null!, TitleParent = null!, TapParent = null!, EffectRoot = null!, EffectFlyEnd = null!;
    public Animator SystemUnlockAni = null!;
    public TapToCloseCtrl TapToClose = null!;
    public Curve MoveCurve = null!;

    /// <summary>The sign has to fly first.</summary>
    public override bool StaysOnBack => true;

    FunctionId Feature => TransferData is FunctionId id ? id : FunctionId.None;

    public override void OnInit() => SystemUnlockAni.Happened += moment =>
    {
        // Every other event of the animation counts as the cue for the hint, so one added to the
        // clip would show it too.
        if (moment == "OnSystemUnlockAniEnd") PlayUnlockBurst();
        else ShowTapHint();
    };

    public override void OnShow()
    {
        TapParent.Active = EffectRoot.Active = EffectFlyEnd.Active = false;
        if (SystemUnlockManager.Instance.GetFunctionIcon(Feature, out var atlas, out var sprite)) ImageIcon.SetImage(atlas, sprite);
        if (Feature == FunctionId.Page_Shop) QevGame.Event.PushEvent(EventType.UIShopPageUnlock);
        TapToClose.OnClose = IconMove;
        SystemUnlockAni.Play("Show");
    }

    public override void OnLanguageChange()
    {
        TextTitle.Value = MultiLanguageAssistant.GetLanguage("Function_Unlock_Title");
        SystemUnlockName.Value = MultiLanguageAssistant.GetLanguage("Function_Unlock_Tips", SystemUnlockManager.Instance.GetFunctionName(Feature));
        // The key ends in the number of the feature: Page_Talent reads Function_Info_2.
        SystemUnlockInfo.Value = MultiLanguageAssistant.GetLanguage($"Function_Info_{(int)Feature}");
        TextTap.Value = MultiLanguageAssistant.GetLanguage("ClickContinue");
    }

    public override void OnBackButtonClick() => TapToClose.OnClose?.Invoke();

    public override void OnClose()
    {
        // The flight belongs to this window, so closing early also drops the calls still to come,
        // Arrive among them.
        Tweens.Kill(this);
        MainUIPopSequence.DecrementPopCounter(MainUIPopSequence.UnlockKind);
    }

    void PlayUnlockBurst()
    {
        QevGame.Sound?.PlayUI(Fanfare, 1);
        EffectRoot.Active = true;
    }

    void ShowTapHint()
    {
        SystemUnlockAni.Enabled = false;
        TapParent.Active = true;
    }

    void IconMove()
    {
        // Cleared first, so that a second tap or back press cannot start another flight.
        TapToClose.OnClose = null;
        SystemUnlockAni.Enabled = BGParent.Active = TitleParent.Active = TapParent.Active = false;
        // Read once: a button that moves during the flight is not followed.
        var target = Features.PlaceOf(Feature);
        EffectFlyEnd.Position = target;
        // Unscaled, so it also runs while the game is paused. Arrive comes after .52 seconds, the
        // close after 1.02.
        Sequence.Of(this).Unscaled()
            .Append(ImageIcon.Node.MoveInWorldTo(target, FlyTime).Ease(MoveCurve))
            .Join(ImageIcon.Node.ScaleTo(FlownScale, FlyTime).Ease(MoveCurve))
            .Wait(ArrivalPause)
            .Call(Arrive)
            .Wait(ArrivalTime)
            .Call(CloseSelf);
    }

    void Arrive()
    {
        ImageIcon.Node.Active = EffectRoot.Active = false;
        EffectFlyEnd.Active = true;
        // SystemUnlockCondition.FinishUnlock leaves this to the window. It comes before the
        // events, so that whoever hears them already finds the feature in the mask.
        SystemUnlockManager.Instance.MarkFunctionUnlocked(Feature);
        QevGame.Event.PushEvent(EventType.UIMain_UpdateSystemUnlock, Feature);
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
        QevGame.Event.PushEvent(EventType.UnLockDailyChallenge);
        QevGame.Event.PushEvent(EventType.MainWorldBossIconUpdate);
    }
}
