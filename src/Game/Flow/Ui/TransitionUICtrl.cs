namespace Brimwold.UI;

/// <summary>Covers the screen while the game goes from one phase to the next.</summary>
public sealed class TransitionUICtrl : UIBase
{
    /// <param name="AutoHide">Off: the screen stays covered until <see cref="PlayHide"/>.</param>
    /// <param name="OnShowFinish">The change itself: nobody sees it.</param>
    public sealed record TransitionArgs(bool AutoHide = true, Action? OnShowFinish = null, Action? OnHideFinish = null);

    const float ShowTime = .85f, HideTime = 1;

    public Animator Animator = null!;

    bool _uncovers;
    Action? _uncovered;

    public override void OnShow()
    {
        var args = TransferData as TransitionArgs;
        if (args is { AutoHide: true }) PlayTransition(args.OnShowFinish, args.OnHideFinish);
        else PlayShow(args?.OnShowFinish);
    }

    /// <summary>While it uncovers the screen it can cover it again for the next change.</summary>
    public override bool TryShowAgain(object? data)
    {
        if (!_uncovers) return false;
        StopRoutines();
        TellUncovered();
        SetData(data);
        OnShow();
        return true;
    }

    public override void OnClose() => _uncovers = false;

    public void PlayTransition(Action? covered, Action? uncovered) => PlayShow(() =>
    {
        covered?.Invoke();
        PlayHide(uncovered);
    });

    public void PlayShow(Action? covered)
    {
        _uncovers = false;
        Animator.Play("Show");
        StartRoutine(DelayCall(ShowTime, covered));
    }

    /// <summary>Ends with the window closed.</summary>
    public void PlayHide(Action? uncovered)
    {
        (_uncovers, _uncovered) = (true, uncovered);
        Animator.Play("Hide");
        StartRoutine(DelayCall(HideTime, () =>
        {
            TellUncovered();
            // The next change may have begun meanwhile.
            if (_uncovers) CloseSelf();
        }));
    }

    void TellUncovered()
    {
        var uncovered = _uncovered;
        _uncovered = null;
        uncovered?.Invoke();
    }

    /// <summary>In real time: the game may be paused.</summary>
    static IEnumerator<Wait> DelayCall(float seconds, Action? action)
    {
        yield return Wait.RealSeconds(seconds);
        action?.Invoke();
    }
}
