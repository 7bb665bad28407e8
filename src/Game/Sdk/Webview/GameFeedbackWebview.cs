namespace Quarn.WebView;

/// <summary>The page on which players write to the makers, and which can delete their account.</summary>
public sealed class GameFeedbackWebview : FullScreenWebView
{
    const int Space = 100;

    /// <summary>The player closed the page.</summary>
    public Action<bool>? OnClose;

    public GameFeedbackWebview(string url)
    {
        // It offers to remove the account where the makers allow that.
        tryloadUrl = $"{url}?showUnregister={(QuarnCloudConfigManager.Instance.config.clearUserVisible ? 1 : 0)}";
        (mIsMaskMode, webviewFrameTopAndBottomSpace) = (true, Space);
    }

    public void Show() => InitWebView();

    protected override void OnPageFinished()
    {
        base.OnPageFinished();
        SendPlayerInfo();
    }

    protected override void OnMessageReceived(PageMessage message)
    {
        switch (message.Path)
        {
            case "close":
                Clean();
                OnClose?.Invoke(true);
                break;
            case "unregister":
                HideWebView();
                new AccountRemoval(this).Begin();
                break;
        }
    }
}
