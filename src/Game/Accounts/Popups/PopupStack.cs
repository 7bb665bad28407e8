namespace Brimwold;

/// <summary>
/// Dialogs that lie over all windows, wherever the player is. Each is open once at a time; those below the newest one stay where they are.
/// </summary>
public abstract class PopupStack : Component
{
    readonly List<PopupObject> _popups = [];
    bool _pauses;

    public bool isPopupOn => _popups.Count > 0;

    /// <summary>Opens it over the others; does nothing when it is open.</summary>
    /// <param name="fill">Says what stands in it.</param>
    public void Push(PopupObject popup, Action? fill = null)
    {
        if (IsOpen(popup)) return;
        _popups.Add(popup);
        HoldGame();
        popup.Node.MoveLast();
        PopupLayers.Raise(popup, Get<Canvas>()!);
        popup.Closed = OnClosePopup;
        // A dialog of the platform lies over it, even an older one.
        BackKey.Take(popup, () => SdkDialog.Current == null && popup.OnBack());
        fill?.Invoke();
        popup.Initialize();
        CheckPopups();
    }

    /// <summary>Shows the newest one, which may have been hidden while it lay below another.</summary>
    public void CheckPopups()
    {
        if (isPopupOn) _popups[^1].Node.Active = true;
    }

    /// <summary>One that is not the newest stays in the stack, and comes back when the others are closed.</summary>
    public void OnClosePopup(PopupObject target)
    {
        if (!isPopupOn || _popups[^1] != target) return;
        _popups.RemoveAt(_popups.Count - 1);
        PopupLayers.Remove(target);
        CheckPopups();
        HoldGame();
    }

    public void CloseCurrentPopup()
    {
        if (isPopupOn) _popups[^1].ForceClose();
    }

    internal bool IsOpen(PopupObject popup) => _popups.Contains(popup);

    /// <summary>A battle may begin behind a dialog.</summary>
    protected override void Update() => HoldGame();

    /// <summary>Nobody can read and fight, or watch the story.</summary>
    void HoldGame()
    {
        bool holds = isPopupOn && (GameModules.IsInBattle || QevGame.UI.TryGetUI(WindowID.VideoPanel, out _));
        if (holds != _pauses) GameModules.SetPause(_pauses = holds);
    }

    /// <summary>Makes a manager with its dialogs.</summary>
    protected static T Create<T>(string template) where T : PopupStack =>
        Assets.Load<Template>("UI/Start/" + template)!.Create().Get<T>()!;
}
