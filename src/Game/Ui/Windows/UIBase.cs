namespace Brimwold.UI;

/// <summary>
/// What all windows derive from. A window belongs to <see cref="UIManager"/>: it is opened, ordered and closed by its id only, and lies alone
/// on a canvas of its own. Its node has one child, which holds all that it shows.
/// </summary>
public abstract class UIBase : Component
{
    public const string PopShowState = "FrontEvent_Show", PopHideState = "FrontEvent_Hide";
    const int PopSound = 4;

    Node? _root;

    /// <summary>What the window was opened with. Each one knows its own kind of argument and passes over others.</summary>
    [NotKept] public object? TransferData { get; private set; }
    [NotKept] public WindowID WindowId { get; private set; }
    [NotKept] public int SortingOrder { get; private set; }
    [NotKept] public Canvas FrontCanvas { get; private set; } = null!;
    [NotKept] public bool IsOpen { get; private set; }

    /// <summary>Moves the window when it appears; a template may bring its own.</summary>
    public Animator? PopAnim { get; set; }
    public bool IfHavePopAnim => PopAnim.Alive();

    public Box? Parent => Node.Parent?.Box;

    /// <summary>Once, when the window has been made.</summary>
    public virtual void OnInit() { }

    /// <summary>Every time it is opened; its argument and its order are there.</summary>
    public virtual void OnShow() { }

    /// <summary>Behind every <see cref="OnShow"/>, and when the language changes while it is open.</summary>
    public virtual void OnLanguageChange() { }

    /// <summary>The server's day has changed while the window is open: plays, prices and adverts are there anew.</summary>
    public virtual void OnNewDay() { }

    public virtual void OnUpdate() { }
    public virtual void OnOrderChange(int order) { }

    /// <summary>The back key chose this window, which closes next unless it <see cref="StaysOnBack"/>.</summary>
    public virtual void OnBackButtonClick() { }

    /// <summary>
    /// The back key does no more than <see cref="OnBackButtonClick"/>: the window asks first, or leads elsewhere itself. One that a tap
    /// closes stays as long as it does not say so: nobody leaves before he has seen what he got.
    /// </summary>
    public virtual bool StaysOnBack => Node.GetBelow<TapToCloseCtrl>() is { child.Active: false };

    public virtual void OnClose() { }

    /// <summary>When it is opened again now, it will be as soon as it is closed. Others go on as they are, and the call is lost.</summary>
    public virtual bool TakesNext => false;

    public UIBase SetData(object? data)
    {
        TransferData = data;
        return this;
    }

    public UIBase SetFrontCanvas(Canvas canvas)
    {
        FrontCanvas = canvas;
        return this;
    }

    public UIBase SetSortingOrder(int order)
    {
        SortingOrder = FrontCanvas.Order = order;
        OnOrderChange(order);
        return this;
    }

    public void Init(WindowID id)
    {
        WindowId = id;
        OnInit();
        GLog.Log("UIBase == Parent:{0}:{1}:{2}", Parent?.AnchoredPosition, Parent?.Size, Parent?.Node.LocalScale);
    }

    public void SetOpen(bool open) => IsOpen = open;

    /// <summary>It has done its part. What can still be seen of it takes no touch.</summary>
    protected void LetGo() => FrontCanvas.Node.GetOrAdd<Group>().TakesTouches = false;

    public void CloseSelf() => QevGame.UI.CloseUI(WindowId);

    /// <summary>The child that holds all that the window shows.</summary>
    public virtual Node GetRoot()
    {
        if (_root != null) return _root;
        // One that could not be read has no child.
        _root = Node.ChildCount > 0 ? Node.Child(0) : Node;
        if (Node.ChildCount <= 1) return _root;
        GLog.LogError("弹窗动画使用 根节点下必须只能有1个节点 参考BattleDialogUIPanel");
        foreach (var child in Node.Children) GLog.LogError("弹窗动画使用 根节点下必须只能有1个节 transform:" + child.Name);
        return _root;
    }

    /// <summary>False for a window without such an animation.</summary>
    public virtual bool TryPlayPopAnim(bool show)
    {
        if (!PopAnim.Alive()) return false;
        PopAnim.Play(show ? PopShowState : PopHideState);
        if (show) QevGame.Sound?.PlayUI(PopSound, 1);
        return true;
    }
}
