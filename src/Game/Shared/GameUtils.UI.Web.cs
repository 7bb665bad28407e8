using Quarn.WebView;

namespace Brimwold;

public static partial class GameUtils
{
    // Pages of the web.
    public static partial class UI
    {
        /// <summary>The page on which players write to the makers; one at a time.</summary>
        /// <param name="onFinish">Hears false when there is no connection, true when the page is closed.</param>
        public static void OpenFeedBackWebView(string url, Action<bool>? onFinish = null)
        {
            if (!IsOnline(onFinish)) return;
            Feedback.Instance.Page?.Clean();
            var page = Feedback.Instance.Page = new(url) { OnClose = onFinish };
            page.Show();
        }

        /// <summary>Any other page.</summary>
        /// <param name="onFinish">Hears false when there is no connection, otherwise nothing.</param>
        public static void OpenWebView(string url, Action<bool>? onFinish = null)
        {
            if (IsOnline(onFinish)) UnsafeOpenWebView(url);
        }

        /// <summary>The same without asking for the connection. A page that is not the makers' own opens in the system's browser.</summary>
        public static void UnsafeOpenWebView(string url)
        {
            if (PageView.Knows(url)) new PlayerPage(url).InitWebView();
            else Device.OpenLink(url);
        }

        static bool IsOnline(Action<bool>? onFinish)
        {
            if (NetworkManager.IsNetConnect) return true;
            QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_NetError);
            GLog.LogError("WebView == offline!!!");
            onFinish?.Invoke(false);
            return false;
        }

        sealed class Feedback : CInstance<Feedback>
        {
            public GameFeedbackWebview? Page;
        }
    }
}
