namespace Quarn.WebView;

/// <summary>Asks whether the player accepts the user agreement.</summary>
public sealed class AndroidOtherChannelUserTip : FullScreenWebView
{
    /// <summary>Hears whether he does. Whoever leaves the page does not.</summary>
    public Action<bool>? OnUserChoose;

    public AndroidOtherChannelUserTip() => (tryloadUrl, mIsMaskMode) = (WebViewConst.PrivacyPolicy_CN, true);

    public void ShowAgreePage() => InitWebView();

    protected override void OnMessageReceived(PageMessage message)
    {
        if (message.Path is not ("close" or "userAgreement")) return;
        OnUserChoose?.Invoke(WebControllerUtil.GetValueFromMessageByKey(message, "attitude") == "true");
        Clean();
    }

    protected override void OnPageErrorReceived(string errorMessage)
    {
        QuarnAntiAddictionPopupManager.Instance.CloseIndicator();
        base.OnPageErrorReceived(errorMessage);
        Clean();
    }
}
