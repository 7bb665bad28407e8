/*
 * Opens a given address full screen, sends the player's data once it has loaded, and goes away on
 * "close".
 */
namespace Quarn.WebView;

/// <summary>Any page of the makers. It gets to know who plays.</summary>
sealed class PlayerPage : FullScreenWebView
{
    public PlayerPage(string url) => tryloadUrl = url;

    protected override void OnPageFinished()
    {
        base.OnPageFinished();
        SendPlayerInfo();
    }

    protected override void OnMessageReceived(PageMessage message)
    {
        if (message.Path == "close") Clean();
    }

    /// <summary>
    /// Does not call the base: this page reports the failure by its own event and log, then
    /// destroys the window instead of hiding it.
    /// </summary>
    protected override void OnPageErrorReceived(string errorMessage)
    {
        QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_NetError);
        GLog.LogError("WebView == webViewError " + errorMessage);
        Clean();
    }
}
