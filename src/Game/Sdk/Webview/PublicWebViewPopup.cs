/*
 * Shows one web page in a popup. SetURL has to come before the popup is enabled, because OnEnable
 * starts the load. The close button, the back key and a failed load all end in ForceClose.
 */
namespace Quarn.WebView;

/// <summary>One page, and a button that closes it.</summary>
public sealed class PublicWebViewPopup : PopupObject
{
    const float FadeTime = .35f;

    public Node frame = null!;
    public ButtonCtrl closeButton = null!;

    PageView _webView = null!;
    string _loadedWebUrl = "";

    public void SetURL(string url) => _loadedWebUrl = url;

    public override void ForceClose()
    {
        // Stops a load still under way and destroys the page before the popup closes.
        _webView.Clear();
        base.ForceClose();
    }

    protected override void Wake()
    {
        closeButton.onClick = ForceClose;
        _webView = frame.GetOrAdd<PageView>();
        var sight = frame.GetOrAdd<Group>();
        _webView.Loaded += () =>
        {
            // Starts unseen and fades in over 0.35 seconds of unscaled time, so slowed or paused
            // game time does not hold it up.
            sight.Alpha = 0;
            Sequence.Of(sight).Unscaled().Append(sight.FadeTo(1, FadeTime));
        };
        _webView.ShouldClose += ForceClose;
        _webView.Failed += error =>
        {
            SdkRelayLog.LogWarning("--- OnPageErrorReceived:" + error);
            ForceClose();
            QuarnTextTipManager.ShowText("Page_Failed");
        };
    }

    protected override void OnEnable()
    {
        if (_loadedWebUrl != "") _webView.Load(_loadedWebUrl);
    }
}
