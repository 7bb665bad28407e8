/*
 * Shows web pages in a view that is made when the first address arrives and used again for later
 * ones. InitWebView remembers the address, makes the view if need be and loads the page;
 * ShowWebView and HideWebView then switch its node on and off. Subclasses react by overriding the
 * handlers at the end.
 */
namespace Quarn.WebView;

/// <summary>A component with a page of its own over the whole screen.</summary>
public abstract class WebController : Component
{
    protected PageView? webView { get; private set; }
    public string loadedWebUrl { get; private set; } = "";

    /// <summary>Does nothing without an address.</summary>
    public virtual void InitWebView(string webUrl)
    {
        if (string.IsNullOrEmpty(webUrl)) return;
        loadedWebUrl = webUrl;
        // The handlers are hooked up only to a new view, so loading another page does not make
        // them run twice.
        if (!webView.Alive())
        {
            var view = webView = (Node.Find("WebView") ?? new Node("WebView", Node)).Add<PageView>();
            view.Loaded += OnPageFinished;
            view.Message += OnMessageReceived;
            view.Failed += OnPageErrorReceived;
            view.ShouldClose += OnShouldClose;
        }
        webView.Node.Active = true;
        webView.Load(webUrl);
    }

    /// <summary>Loads the last page if there is none.</summary>
    public virtual void ShowWebView()
    {
        if (webView.Alive()) webView.Node.Active = true;
        else InitWebView(loadedWebUrl);
    }

    public virtual void HideWebView()
    {
        if (webView.Alive()) webView.Node.Active = false;
    }

    protected virtual void OnPageFinished() { }
    protected virtual void OnMessageReceived(PageMessage message) { }
    protected virtual void OnPageErrorReceived(string errorMessage) { }
    /// <summary>
    /// A page that asks to be closed is only hidden, so ShowWebView brings it back without loading.
    /// </summary>
    protected virtual void OnShouldClose() => HideWebView();
}
