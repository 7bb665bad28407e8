namespace Brimwold;

/// <summary>What the battle page shows of the kind of battle that comes next.</summary>
public abstract class MainUIGameModeBase : Component
{
    public virtual void OnInit() { }
    public virtual void OnShow() { }
    public virtual void OnClose() { }
    public virtual void OnLanguageChange() { }
    public virtual void Refresh() { }

    /// <param name="onClick">What the start button does.</param>
    public virtual void SetStartClick(Action onClick) { }
    public virtual void OnChangeMode() { }
}
