/*
 * Gathers page addresses from the build settings and the web view's constants under one set of
 * names.
 */
using Quarn.WebView;

namespace Brimwold;

public static partial class Const
{
    /// <summary>Pages in the web.</summary>
    public static class Url
    {
        public static readonly string FeedBack_Url = BuildSettings.FeedbackUrl;
        public static readonly string FeedBack_Url_CN = WebViewConst.feed_back;
        public static readonly string PrivacyPolicy_Url = WebViewConst.OfficePolicy_CN;
        /// <summary>
        /// Static fields are set in the order they are written, so this must stay below
        /// PrivacyPolicy_Url or it would copy null.
        /// </summary>
        public static readonly string TermsOfService_Url = PrivacyPolicy_Url;
    }
}
