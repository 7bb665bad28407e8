namespace Brimwold;

/// <summary>
/// Lies over the window of a target: a sheet with a hole over the target, and what points at it. It goes as soon as the player has done what it
/// shows, and never keeps him from the rest of the screen for long.
/// </summary>
public sealed class GuideAdditionalUI : Component
{
    /// <summary>Seconds for which the target may be off the screen, and for which all else may be kept from the player.</summary>
    const float LongestAway = .2f, LongestHold = 10;
    const float ComeTime = .15f, FadeTime = .3f, Darkness = .5f;

    public ButtonCtrl ButtonClose = null!;
    public ImageAreaMask AreaMask = null!;
    public Node HoldMask = null!, StyleNode = null!;

    readonly List<GuideTipsStyleBase> _styles = [];
    readonly List<ScrollView> _lockedScrolls = [];
    Action<GuideAdditionalUI, GuideEndReason>? _onEnd;
    GuideData _step = null!;
    ButtonCtrl? _button;
    float? _away;
    float _held;

    TouchArea Sheet => AreaMask.Get<TouchArea>()!;

    /// <param name="onEnd">Called once, whatever ends it, unless it is removed before.</param>
    public void Show(GuideData step, Box target, Action<GuideAdditionalUI, GuideEndReason> onEnd)
    {
        (_step, _onEnd) = (step, onEnd);
        Node.Active = true;
        var sight = Node.GetOrAdd<Group>();
        sight.Alpha = 0;
        sight.FadeTo(1, ComeTime);
        HoldMask.Active = false;
        ButtonClose.onClick = () => End(GuideEndReason.UserSkip);
        BindTarget(target);
        AreaMask.TargetArea = target;
        AreaMask.OnHideInHierarchy = () => End(GuideEndReason.TargetLost);
        AreaMask.OnTargetPosChange = PlaceStyles;
        AreaMask.OnAreaOutOfView = HandleAreaOutOfView;
        Sheet.Enabled = step.GuideFullScreen;
        if (step.AutoLockScroll) LockScroll(target.Node);
    }

    public void AddStyleUI(GuideTipsStyleBase style) => _styles.Add(style);
    public void SetShowGrayMask(bool show) => AreaMask.Image!.Color = new(0, 0, 0, show ? Darkness : 0);

    public void ForceUpdatePosition() => AreaMask.CalcClickRect();

    /// <summary>Takes it away without telling anybody.</summary>
    public void Remove()
    {
        _onEnd = null;
        UnbindTarget();
        Node.Active = false;
        Node.Destroy();
    }

    protected override void Update()
    {
        if (_away is { } away)
        {
            _away = away + Time.Delta;
            if (!AreaMask.IsAreaOutOfView) (_away, StyleNode.Active) = (null, true);
            else if (_away >= LongestAway) End(GuideEndReason.TargetOutOfScreen);
        }
        if (_held < LongestHold && (_held += Time.UnscaledDelta) >= LongestHold) LetGo();
    }

    /// <summary>Its window was closed, perhaps by the very click that ends the step: that is told first.</summary>
    protected override void OnDisable()
    {
        UnlockScroll();
        if (_onEnd != null) Timers.After(0, () => End(GuideEndReason.AdditionalUIDestroy), unscaled: true);
    }

    protected override void OnDestroy() => UnbindTarget();

    void End(GuideEndReason reason)
    {
        var onEnd = _onEnd;
        _onEnd = null;
        onEnd?.Invoke(this, reason);
    }

    /// <summary>Goes on pointing, but the player may do something else, and has read what it says.</summary>
    void LetGo()
    {
        GuideManager.Instance.LetGo();
        foreach (var style in _styles) style.LetGo(FadeTime);
        Sheet.Enabled = false;
        UnlockScroll();
        AreaMask.Image!.FadeTo(0, FadeTime);
    }

    void BindTarget(Box target)
    {
        _button = target.Node.Get<ButtonCtrl>();
        if (_button == null) return;
        if (EndsWith(GuideCompleteKind.ButtonUp)) _button.onExit += OnTargetPressed;
        if (EndsWith(GuideCompleteKind.ButtonDown)) _button.onDown += OnTargetPressed;
        if (EndsWith(GuideCompleteKind.ButtonClick)) _button.Acted += OnTargetPressed;
    }

    void UnbindTarget()
    {
        if (_button == null) return;
        _button.onExit -= OnTargetPressed;
        _button.onDown -= OnTargetPressed;
        _button.Acted -= OnTargetPressed;
    }

    bool EndsWith(GuideCompleteKind kind) => _step.CompleteList.Exists(end => end.GuideKind == kind);

    void OnTargetPressed()
    {
        QevGame.Sdk.Analytics?.Track_Guide(_step.Group, _step.ID, SdkAnalytics.Const_Click);
        End(GuideEndReason.GuideComplete);
    }

    void PlaceStyles()
    {
        foreach (var style in _styles) style.UpdatePosition(AreaMask.AreaRect);
        StyleNode.Active = true;
    }

    void HandleAreaOutOfView()
    {
        if (_away != null) return;
        GLog.Log("目标已经被移出屏幕！！！");
        (_away, StyleNode.Active) = (0, false);
    }

    void LockScroll(Node target)
    {
        for (Node? node = target; node != null; node = node.Parent)
        {
            if (node.Get<ScrollView>() is not { Enabled: true } scroll) continue;
            scroll.Enabled = false;
            _lockedScrolls.Add(scroll);
            GLog.Log("[新手引导]<color=#FF0000>引导出现锁住了滚动区域 {0}</color>", node.Name);
        }
    }

    void UnlockScroll()
    {
        foreach (var scroll in _lockedScrolls)
        {
            if (!scroll.Alive()) continue;
            scroll.Enabled = true;
            GLog.Log("[新手引导]<color=#00FF00>引导消失解锁了滚动区域 {0}</color>", scroll.Node.Name);
        }
        _lockedScrolls.Clear();
    }
}
