namespace Quarn.WebView;

/// <summary>A page that fills the screen, over all windows. Each kind of page says what its messages do.</summary>
public class FullScreenWebView
{
    const string Window = "UI/QuarnSDK/QuarnWebviewObj";

    /// <summary>Over all windows, below the tips that tell why a page does not come.</summary>
    const int Order = 580;

    QuarnWebviewWindowUI? _webviewWindowUI;
    Node? _frame;
    TimedCall? _timer;

    protected internal PageView? webView { get; private set; }

    /// <summary>The last page that has come.</summary>
    public string loadedWebUrl { get; private set; } = "";
    public string tryloadUrl { get; protected internal set; } = "";

    /// <summary>The page has come, and hears what it is told.</summary>
    protected bool isLoaded { get; private set; }

    /// <summary>The page has margins above and below.</summary>
    protected bool mIsMaskMode { get; set; }

    /// <summary>0 leaves them to the window.</summary>
    protected int webviewFrameTopAndBottomSpace { get; set; }

    /// <summary>Loads the page, also once more.</summary>
    public void InitWebView()
    {
        if (tryloadUrl == "")
        {
            SdkRelayLog.Log("--- load target is nil");
            return;
        }
        if (!webView.Alive() && !MakeWindow()) return;
        _webviewWindowUI!.Node.Active = _frame!.Active = true;
        QuarnTextTipManager.Instance.ClearAll();
        SdkRelayLog.Log("--- webview loading:" + tryloadUrl);
        isLoaded = false;
        webView!.Load(tryloadUrl);
    }

    /// <summary>Loads the page if it was taken away.</summary>
    public virtual void ShowWebView()
    {
        if (!webView.Alive()) InitWebView();
        else _webviewWindowUI!.Node.Active = _frame!.Active = true;
    }

    public virtual void HideWebView()
    {
        if (webView.Alive()) _webviewWindowUI!.Node.Active = false;
    }

    /// <param name="time">Seconds from now on in which the page has to come; otherwise it has failed.</param>
    public void StartOutTimer(float time)
    {
        _timer?.Cancel();
        _timer = Timers.After(time, () =>
        {
            if (isLoaded || !webView.Alive()) return;
            OnPageErrorReceived($"{tryloadUrl} has not come in {time} seconds");
            Clean();
        }, unscaled: true);
    }

    /// <summary>Takes the page away with its window.</summary>
    public virtual void Clean()
    {
        _timer?.Cancel();
        _timer = null;
        if (_webviewWindowUI.Alive()) _webviewWindowUI.Node.Destroy();
        (_webviewWindowUI, _frame, webView) = (null, null, null);
    }

    protected virtual void OnPageFinished()
    {
        isLoaded = true;
        loadedWebUrl = tryloadUrl;
    }

    protected virtual void OnMessageReceived(PageMessage message) { }

    /// <summary>The back key was pressed. Pages that can be left hear what their own button would say.</summary>
    protected virtual void OnShouldClose() => OnMessageReceived(PageMessage.Of("close"));

    protected virtual void OnPageErrorReceived(string errorMessage)
    {
        SdkRelayLog.LogWarning("--- OnPageErrorReceived:" + errorMessage);
        HideWebView();
        QuarnTextTipManager.ShowText("Page_Failed");
    }

    /// <summary>So that the makers know who writes to them.</summary>
    protected void SendPlayerInfo() => webView?.Call("get_player_info", GameUtils.User.GetPlayerInfo());

    bool MakeWindow()
    {
        if (QuarnResourceManager.Instance.GetTemplateInstance<QuarnWebviewWindowUI>(Window) is not { } window) return false;
        _webviewWindowUI = window;
        window.Get<Canvas>()!.Order = Order;
        _frame = mIsMaskMode ? window.customWebviewObj : window.customWebviewObjFullScreen;
        int space = !mIsMaskMode ? 0 : webviewFrameTopAndBottomSpace < 1 ? window.defaultTopAndButtom : webviewFrameTopAndBottomSpace;
        _frame.Box!.Fill(new(0, space, 0, space));
        var view = webView = _frame.Add<PageView>();
        view.Loaded += OnPageFinished;
        view.Message += message =>
        {
            // What else it says may be a phone number.
            SdkRelayLog.Log("--- OnMessageReceived:" + message.Path);
            OnMessageReceived(message);
        };
        view.Failed += OnPageErrorReceived;
        view.ShouldClose += OnShouldClose;
        return true;
    }
}
