namespace Quarn.WebView;

/// <summary>The page on which players write to the makers.</summary>
public sealed partial class GameFeedbackWebview(string url)
{
    /// <summary>The page was closed.</summary>
    public Action<bool>? OnClose;

    public string Url => url;

    public void Show() { }
    public void Clean() { }
}
