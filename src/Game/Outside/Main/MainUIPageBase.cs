namespace Brimwold;

/// <summary>A page of the main screen. It is made once with the screen; only one page is shown at a time.</summary>
public abstract class MainUIPageBase : Component
{
    /// <summary>Hands the drags that the page does not use on to the scroll area around it.</summary>
    public MainUIScrollRectInsideCtrl? insideCtrl;

    /// <summary>Covers the page while it is hidden.</summary>
    public Node? PageMask;

    protected ScrollRectBase? m_scrollRect { get; private set; }

    public void Init(ScrollRectBase? scroll)
    {
        if (insideCtrl != null) insideCtrl.anotherScrollRect = scroll;
        m_scrollRect = scroll;
        SetMask(true);
        OnInit();
    }

    public void Show()
    {
        SetMask(false);
        OnShow();
    }

    public void Close()
    {
        SetMask(true);
        OnClose();
    }

    /// <summary>Once, when the page has been made.</summary>
    public virtual void OnInit() { }
    public virtual void OnShow() { }

    /// <summary>Behind every <see cref="OnShow"/>, and when the language changes; it may come several times in a row.</summary>
    public virtual void OnLanguageChange() { }

    /// <summary>In every frame while the page is shown.</summary>
    public virtual void OnUpdate() { }
    public virtual void OnClose() { }

    void SetMask(bool active)
    {
        if (PageMask != null) PageMask.Active = active;
    }
}
