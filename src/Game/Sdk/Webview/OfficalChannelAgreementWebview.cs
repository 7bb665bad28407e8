/*
 * Shows the user agreement with margins, and on "close" or "userAgreement" calls OnClose, then
 * destroys the window.
 */
namespace Quarn.WebView;

/// <summary>The user agreement, to be read again later.</summary>
public sealed class OfficalChannelAgreementWebview : FullScreenWebView
{
    public Action? OnClose;

    public OfficalChannelAgreementWebview() => (tryloadUrl, mIsMaskMode) = (WebViewConst.OfficePolicy_CN, true);

    public void ShowAgreePage() => InitWebView();

    protected override void OnMessageReceived(PageMessage message)
    {
        if (message.Path is not ("close" or "userAgreement")) return;
        OnClose?.Invoke();
        Clean();
    }

    /// <summary>
    /// The base hides the window and shows the tip; Clean then removes it, so a later ShowWebView
    /// loads the page afresh.
    /// </summary>
    protected override void OnPageErrorReceived(string errorMessage)
    {
        base.OnPageErrorReceived(errorMessage);
        Clean();
    }
}
