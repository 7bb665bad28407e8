namespace Brimwold;

public static partial class Const
{
    /// <summary>Pages in the web.</summary>
    public static class Url
    {
        public static readonly string FeedBack_Url = BuildSettings.FeedbackUrl;
        public static readonly string FeedBack_Url_CN = BuildSettings.FeedbackUrl;
        public static readonly string PrivacyPolicy_Url = BuildSettings.PagesUrl + "/agreement/index.html?page=1";
        public static readonly string TermsOfService_Url = PrivacyPolicy_Url;
    }
}
