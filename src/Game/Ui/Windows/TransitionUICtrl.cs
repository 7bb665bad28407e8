namespace Brimwold.UI;

/// <summary>Covers the screen while the game goes from one phase to the next.</summary>
public sealed class TransitionUICtrl : UIBase
{
    /// <param name="AutoHide">Off: the screen stays covered until <see cref="PlayHide"/>.</param>
    /// <param name="OnShowFinish">The change itself: nobody sees it.</param>
    public sealed record TransitionArgs(bool AutoHide = true, Action? OnShowFinish = null, Action? OnHideFinish = null);

    const float ShowTime = .85f, HideTime = 1, LookTime = .1f;

    /// <summary>Of <see cref="HideTime"/>: so soon the lids are out of sight.</summary>
    const float LidTime = .45f;

    public Animator Animator = null!;

    /// <summary>Keeps touches and the back key from all that is about to go. What comes is touched wherever the lids have left it.</summary>
    public Node Cover = null!;

    /// <summary>Something else than the lids can hardly be seen.</summary>
    public bool Covers { get; private set; }

    bool _uncovers;

    /// <summary>The next change may be asked for while the last one is being uncovered.</summary>
    public override bool TakesNext => _uncovers;

    public override void OnShow()
    {
        var args = TransferData as TransitionArgs;
        if (args is { AutoHide: true }) PlayTransition(args.OnShowFinish, args.OnHideFinish);
        else PlayShow(() =>
        {
            try { args?.OnShowFinish?.Invoke(); }
            catch
            {
                WindowNavigator.CancelTransition();
                throw;
            }
        });
    }

    // Whatever goes wrong in a change, the screen does not stay covered.
    public void PlayTransition(Action? covered, Action? uncovered) => PlayShow(() =>
    {
        try { covered?.Invoke(); }
        finally { PlayHide(uncovered); }
    });

    public void PlayShow(Action? covered)
    {
        _uncovers = false;
        Cover.Active = Covers = true;
        BackKey.Take(this, () => Cover.Active);
        Animator.Play("Show");
        StartRoutine(DelayCall(ShowTime, covered));
    }

    /// <summary>Ends with the window closed.</summary>
    public void PlayHide(Action? uncovered)
    {
        _uncovers = true;
        StartRoutine(Uncover(uncovered));
    }

    IEnumerator<Wait> Uncover(Action? uncovered)
    {
        // What lies below tells what it needs when it is drawn for the first time.
        if (!App.Headless) yield return Wait.RealSeconds(LookTime);
        yield return WindowNavigator.UntilWhole();
        Animator.Play("Hide");
        Cover.Active = false;
        yield return Wait.RealSeconds(LidTime);
        Covers = false;
        yield return Wait.RealSeconds(HideTime - LidTime);
        try { uncovered?.Invoke(); }
        finally { CloseSelf(); }
    }

    /// <summary>In real time: the game may be paused.</summary>
    static IEnumerator<Wait> DelayCall(float seconds, Action? action)
    {
        yield return Wait.RealSeconds(seconds);
        action?.Invoke();
    }
}
