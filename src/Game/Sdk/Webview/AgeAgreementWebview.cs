/*
 * Shows the age policy page with a time limit of Patience, and reports through OnUserChoose once
 * the page sends "close".
 */
namespace Quarn.WebView;

/// <summary>For which age the game is meant.</summary>
public sealed class AgeAgreementWebview : FullScreenWebView
{
    const int Space = 150;
    const float Patience = 5;

    /// <summary>The player has read it.</summary>
    public Action? OnUserChoose;

    public AgeAgreementWebview() => (tryloadUrl, mIsMaskMode, webviewFrameTopAndBottomSpace) = (WebViewConst.AgePolicy_CN, true, Space);

    public void Show()
    {
        InitWebView();
        StartOutTimer(Patience);
    }

    protected override void OnMessageReceived(PageMessage message)
    {
        if (message.Path != "close") return;
        // Cleans up before the call, so the listener runs after this page's own cleanup.
        Clean();
        OnUserChoose?.Invoke();
    }
}
