using Brimwold.UI;

namespace Brimwold;

/// <summary>A small button at the side of the main screen.</summary>
public abstract class MainUIButtonBase : Component
{
    public const float DefaultButtonYSize = 124, TextButtonYSize = 155;

    /// <summary>Smaller ones stand first.</summary>
    public int ShowPriority;

    public abstract void Init();

    /// <summary>Undoes what <see cref="Init"/> has registered.</summary>
    public virtual void DeInit() { }

    /// <summary>There is something behind it now.</summary>
    public abstract bool IsShow();

    public virtual int GetPriority() => ShowPriority;
    public virtual Box? GetTransform() => Node.Box;
    public virtual void OnLanguageChange() { }
    public virtual void OnUpdate(float deltaTime) { }

    /// <summary>It was just shown or hidden.</summary>
    public virtual void OnRefresh(bool shown) { }
    public virtual float GetRectHeight() => DefaultButtonYSize;
    public virtual bool IsShowRedDot() => false;

    /// <summary>At a tap it opens its window; its red dot is a warning.</summary>
    protected static void Bind(ButtonCtrl button, RedNodeCtrl red, WindowID window) => Bind(button, red, () => QevGame.UI.OpenUI(window));

    /// <summary>The same for a window that needs more than to be opened.</summary>
    protected static void Bind(ButtonCtrl button, RedNodeCtrl red, Action open)
    {
        button.onClick = open;
        red.SetType(RedNodeType.eWarning);
    }

    /// <summary>The icon jumps with its red dot.</summary>
    protected static void ShowRed(RedNodeCtrl red, Animator icon, bool shown)
    {
        red.Value = shown ? 1 : 0;
        icon.Play(shown ? "MainIconJump" : "Rest", restart: false);
    }
}
