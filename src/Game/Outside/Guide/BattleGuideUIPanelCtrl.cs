using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>
/// Hints in the first battle. How to walk: the battle waits for the first touch of the stick, or key, but not for ever. And at the first choice
/// of a skill what the crystals are for.
/// </summary>
public sealed class BattleGuideUIPanelCtrl : UIBase
{
    const int WalkGroup = 1, CrystalText = 34;
    const float FadeTime = .3f, Darkness = .5f, LongestPause = 10;

    public Animator TextAnimator = null!, HandAnimator = null!;
    public Node TopMask = null!;
    public Text RichTextBubble = null!, TextHand = null!;
    public Image ImageBG = null!;

    readonly (int Id, EventDelegate Receiver)[] _receivers;
    GuideData? _step;
    Routine? _hint;
    Joy? _joy;
    bool _pauses;

    public BattleGuideUIPanelCtrl() => _receivers =
    [
        (EventType.Guide_RefreshUI, _ => CheckViewShow()),
        (EventType.Guide_HangGuideUI, _ => CloseSelf()),
        (EventType.Guide_CloseGuideUI, _ => CloseSelf()),
        (EventType.Guide_Special_CompleteStep, _ => OnCompleteStep()),
    ];

    static GuideManager Guide => GuideManager.Instance;

    public override void OnShow()
    {
        foreach (var (id, receiver) in _receivers) QevGame.Event.AddReceiver(id, receiver);
        CheckViewShow();
    }

    public override void OnClose()
    {
        foreach (var (id, receiver) in _receivers) QevGame.Event.RemoveReceiver(id, receiver);
        Clear();
        // Whoever closed it: a step that nobody sees must not keep others waiting.
        if (_step == Guide.CurGuide) Guide.HangGuideByData(_step);
        _step = null;
    }

    /// <summary>Shows the hint that the guide has come to.</summary>
    public void CheckViewShow()
    {
        Clear();
        _step = Guide.CurGuide;
        bool walks = !Guide.IsGuideOver(WalkGroup);
        HandAnimator.Node.Active = TopMask.Active = ImageBG.Node.Active = _step != null && walks;
        TextAnimator.Node.Active = _step != null && !walks;
        if (_step == null) return;
        if (walks) _hint = StartRoutine(ShowJoyGuide());
        else ShowSkillGuide();
        Track(SdkAnalytics.Const_Show);
    }

    /// <summary>The stick can be touched when the hint is there.</summary>
    IEnumerator<Wait> ShowJoyGuide()
    {
        Pause(true);
        UIAssistant.SetAlpha(ImageBG, 0);
        UIAssistant.SetAlpha(TextHand, 0);
        while (WindowNavigator.IsCovered) yield return Wait.Frame;
        UIAssistant.GetTweenSequence(this, unscaled: true).Append(ImageBG.FadeTo(Darkness, FadeTime)).Join(TextHand.FadeTo(1, FadeTime));
        yield return Wait.RealSeconds(2 * FadeTime);
        ImageBG.Get<TouchArea>()!.Enabled = false;
        if (!HookJoystick()) yield break;
        yield return Wait.RealSeconds(LongestPause - 2 * FadeTime);
        // The hand goes on showing it, but the night does not wait.
        Pause(false);
        TopMask.Active = false;
        UIAssistant.GetTweenSequence(this, unscaled: true).Append(ImageBG.FadeTo(0, FadeTime));
    }

    /// <returns>False when there is nothing to wait for.</returns>
    bool HookJoystick()
    {
        _joy = Guide.GetTarget("InGame_Joy")?.GetBelow<Joy>();
        if (_joy == null)
        {
            GLog.LogError("[新手引导]未找到注册的摇杆目标，引导被挂起");
            CloseSelf();
            return false;
        }
        _joy.On_JoyTouchStart += OnJoyTouched;
        _joy.On_JoyTouching += OnJoyTouched;
        // A key, or a finger, that was faster than the hint.
        if (!_joy.IsHeld) return true;
        OnJoyTouched(null);
        return false;
    }

    void OnJoyTouched(JoyData? data)
    {
        Clear();
        Track(SdkAnalytics.Const_Click);
        Guide.CompleteSpecialString("GameInMove", true);
    }

    void ShowSkillGuide()
    {
        RichTextBubble.Value = LanguageManager.Instance.GetLanguageByID(CrystalText, "<q=exp>");
        TextAnimator.Play("Show");
    }

    void OnCompleteStep()
    {
        var step = _step;
        _step = null;
        if (step != null) QevGame.Event.PushEvent(EventType.Guide_GuideOver, step.Group, step.ID, false);
        CloseSelf();
    }

    /// <summary>Lets go of the battle and of the stick.</summary>
    void Clear()
    {
        _hint?.Stop();
        Tweens.Kill(this);
        if (_joy != null)
        {
            _joy.On_JoyTouchStart -= OnJoyTouched;
            _joy.On_JoyTouching -= OnJoyTouched;
            _joy = null;
        }
        Pause(false);
    }

    /// <summary>Once at most, however often it is asked for.</summary>
    void Pause(bool on)
    {
        if (on != _pauses) GameModules.SetPause(_pauses = on);
    }

    void Track(string what)
    {
        if (_step != null) QevGame.Sdk.Analytics?.Track_Guide(_step.Group, _step.ID, what);
    }
}
