using Brimwold;

namespace Quarn.WebView;

/// <summary>The page on which players write to the makers.</summary>
public sealed class GameFeedbackWebview : FullScreenWebView
{
    const int Space = 100;
    const float TipTime = 1;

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
        SdkRelayLog.Log("--- OnMessageReceived:" + message.Path);
        if (message.Path != "close") return;
        Clean();
        OnClose?.Invoke(true);
    }

    protected override void OnPageErrorReceived(string errorMessage)
    {
        base.OnPageErrorReceived(errorMessage);
        QuarnTextTipManager.Instance.ShowTip(LanguageManager.Instance.GetLanguageByTID("Page_Failed"), TipTime);
    }
}
