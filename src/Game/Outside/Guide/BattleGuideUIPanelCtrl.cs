namespace Brimwold;

/// <summary>
/// Hints in the first battle. How to walk: the battle waits for the first touch of the stick, or key. And at the first choice of a skill what
/// the crystals are for.
/// </summary>
public sealed class BattleGuideUIPanelCtrl : GuidePanelBase
{
    const int WalkGroup = 1, CrystalText = 34;
    const float FadeTime = .3f, Darkness = .5f;

    public Animator TextAnimator = null!, HandAnimator = null!;
    public Node TopMask = null!;
    public Text RichTextBubble = null!, TextHand = null!;
    public Image ImageBG = null!;

    Routine? _hint;
    Joy? _joy;
    bool _pauses;

    protected override void ShowStep(GuideData? step)
    {
        bool walks = !Guide.IsGuideOver(WalkGroup);
        HandAnimator.Node.Active = TopMask.Active = ImageBG.Node.Active = step != null && walks;
        TextAnimator.Node.Active = step != null && !walks;
        if (step == null) return;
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
        Sequence.Of(this).Unscaled().Append(ImageBG.FadeTo(Darkness, FadeTime)).Join(TextHand.FadeTo(1, FadeTime));
        yield return Wait.RealSeconds(2 * FadeTime);
        ImageBG.Get<TouchArea>()!.Enabled = false;
        HookJoystick();
    }

    void HookJoystick()
    {
        _joy = Guide.GetTarget("InGame_Joy")?.GetBelow<Joy>();
        if (_joy == null)
        {
            GLog.LogError("[新手引导]未找到注册的摇杆目标，引导被挂起");
            CloseSelf();
            return;
        }
        _joy.On_JoyTouchStart += OnJoyTouched;
        _joy.On_JoyTouching += OnJoyTouched;
        // A key, or a finger, that was faster than the hint.
        if (_joy.IsHeld) OnJoyTouched(null);
    }

    void OnJoyTouched(JoyData? data)
    {
        Clear();
        Track(SdkAnalytics.Const_Click);
        Guide.CompleteSpecialString("GameInMove", true);
    }

    void ShowSkillGuide()
    {
        RichTextBubble.Align = LanguageManager.Instance.LineStart;
        RichTextBubble.Value = MultiLanguageAssistant.GetLanguage(CrystalText, "<q=exp>");
        TextAnimator.Play("Show");
    }

    /// <summary>Lets go of the battle and of the stick.</summary>
    protected override void Clear()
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
}
