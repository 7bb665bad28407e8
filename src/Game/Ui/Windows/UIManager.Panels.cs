using Brimwold.UI;

namespace Brimwold;

// How a window comes and goes.
public sealed partial class UIManager
{
    const string PopAnimation = "UI/Common/FrontEventCtrl";

    /// <summary>Each window's lies here, under its name.</summary>
    public const string Templates = "UI/Window/";

    /// <summary>Seconds in which the last picture fades when a window comes or goes.</summary>
    const float FadeTime = .12f;

    readonly IUIChannelHelper _channel = UIChannelHelperFactory.Create();

    void ShowPanel(WindowID id, PanelUIRow row)
    {
        // Displays of a battle come while it runs.
        bool isDisplay = row.IsForceOrder || GameModules.IsInBattle && !row.UsePopAnimation && row.IsSupportBack == 0;
        if (!isDisplay && !WindowNavigator.IsCovered) Afterimage.Leave(FadeTime);
        if ((ReusePanel(id, row) ?? CreatePanel(id, row)) is not { } window)
        {
            RemoveWindowOrder(id);
            return;
        }
        _open.Add(window);
        var sight = window.FrontCanvas.Node.GetOrAdd<Group>();
        sight.TakesTouches = true;
        // What has a fixed place covers the screen so that nothing is touched.
        if (!row.IsForceOrder) sight.Appear();
        if (row.UsePopAnimation) window.TryPlayPopAnim(true);
        window.SetOpen(true);
        Guard.Call(window, static w => w.OnShow());
        Guard.Call(window, static w => w.OnLanguageChange());
        // It may have closed itself.
        if (!window.IsOpen) return;
        if (row.Notui == 0) _openIds.Add(id);
        GuideManager.Instance.OnViewOpen(id);
    }

    UIBase? ReusePanel(WindowID id, PanelUIRow row)
    {
        if (!_cached.Remove(id, out var window) || !window.Alive()) return null;
        window.SetData(row.data).FrontCanvas.Node.Active = true;
        if (row.IsForceOrder) return window;
        window.SetSortingOrder(GetWindowOrder(id));
        GLog.Log("OpenUI old ui sortingOrder:{0} planeDistance:{1}", window.SortingOrder, GetPlaneDistance(window.SortingOrder));
        return window;
    }

    UIBase? CreatePanel(WindowID id, PanelUIRow row)
    {
        var path = GetTemplatePath(row);
        if (string.IsNullOrEmpty(path) || Assets.Load<Template>(path) is not { } template)
        {
            GLog.LogError("资源路径错误：{0}", row.ResourceId == 0 ? path : row.ResourceId);
            return null;
        }
        var canvas = UIResourceCreator.CreateUINode(id.ToString());
        var node = template.Create(canvas.Node);
        int order = row.IsForceOrder ? row.Order : GetWindowOrder(id);
        GLog.Log("WindowID Open windowid:{0} sortingOrder:{1} planeDistance:{2}", id, order, GetPlaneDistance(order));
        var window = node.Get<UIBase>() ?? AddPlainWindow(node, id);
        window.SetData(row.data).SetFrontCanvas(canvas).SetSortingOrder(order);
        Guard.Call(window, w => w.Init(id));
        if (row.UsePopAnimation) OnPopAnimationInit(window);
        return window;
    }

    /// <summary>Only a window that borrows the template of another needs a resource of its own.</summary>
    string? GetTemplatePath(PanelUIRow row) => row.ResourceId == 0 ? Templates + row.Name : _channel.GetResourcePath(row.ResourceId);

    /// <summary>A window whose class is missing can still be seen and closed.</summary>
    static UIMask AddPlainWindow(Node node, WindowID id)
    {
        GLog.LogWarningFormat("ui脚本不存在 id：{0}", (int)id);
        return node.Add<UIMask>();
    }

    /// <summary>Puts a dark sheet behind the window, and lets it grow when it appears.</summary>
    static void OnPopAnimationInit(UIBase window)
    {
        var root = window.GetRoot();
        UIResourceCreator.CreatePopMask(window.Node)?.MoveFirst();
        GLog.Log("onPopAnimationInit root:{0}", root.Name);
        if (window.IfHavePopAnim) return;
        window.PopAnim = root.Add<Animator>();
        window.PopAnim.Clips = Assets.Load<Clips>(PopAnimation);
    }

    bool ClosePanel(WindowID id, PanelUIRow row)
    {
        if (!TryGetUI(id, out var window) || !window.IsOpen) return false;
        if (!row.IsForceOrder && !WindowNavigator.IsCovered) Afterimage.Leave(FadeTime);
        window.SetOpen(false);
        Guard.Call(window, static w => w.OnClose());
        _open.Remove(window);
        window.FrontCanvas.Node.Active = false;
        // At the end of the frame, for whoever still has to hear of the click that closed it.
        if (row.IssDestroy != 0) window.FrontCanvas.Node.Destroy();
        else _cached[id] = window;
        if (_openIds.Remove(id)) GLog.Log("{0}.onCloseUI[{1}] willCheckOnlyMain = true ", nameof(UIManager), id);
        bool queued = CheckClosePop(id);
        GuideManager.Instance.OnViewClose(id);
        OpenNext(id, queued);
        return true;
    }
}
