namespace Quarn.WebView;

/// <summary>Addresses of the pages that the game opens by itself.</summary>
public static class WebViewConst
{
    public static readonly string
        H5_CHOOSE = BuildSettings.PagesUrl + "/login/index.html",
        H5_PHONE = H5_CHOOSE + "?page=phone",
        AgePolicy_CN = H5_CHOOSE + "?page=suitable",
        PrivacyPolicy_CN = BuildSettings.PagesUrl + "/agreement/index.html",
        OfficePolicy_CN = PrivacyPolicy_CN + "?page=1",
        feed_back = BuildSettings.FeedbackUrl;
}
