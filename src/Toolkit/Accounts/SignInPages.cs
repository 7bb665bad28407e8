using System.Globalization;

namespace Quarn.WebView;

/// <summary>Pages that no sign-in of this edition shows, and their answers.</summary>
public static class SignInPages
{
    extension(FullScreenWebView page)
    {
        /// <summary>Loads it once more if it is there.</summary>
        public void Restart()
        {
            if (page.webView.Alive()) page.InitWebView();
        }
    }

    extension(ChooseLoginChannelWebview page)
    {
        public void ShowPhoneNumberPage()
        {
            page.tryloadUrl = WebViewConst.H5_PHONE;
            page.InitWebView();
        }

        public void UserSendSMSComplete(string result) => page.webView?.Call("userSendSMSResult", result);
    }

    extension(WebControllerUtil)
    {
        /// <summary>0 when it is missing, or no number.</summary>
        public static int GetIntFromMessageByKey(PageMessage message, string key) =>
            int.TryParse(message.Args.GetValueOrDefault(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value) ? value : 0;
    }
}
