using Quarn.WebView;

namespace Brimwold;

/// <summary>Pages to read, over everything else.</summary>
public sealed partial class QuarnWebViewPopupManager : Component
{
    static QuarnWebViewPopupManager? _instance;

    public PublicWebViewPopup mWebViewPop = null!;

    /// <summary>Does nothing while there is no start panel.</summary>
    public static void ShowURL(string webURL)
    {
        if (_instance.Alive()) _instance.mWebViewPop.SetURL(webURL);
    }

    protected override void Wake() => _instance = this;
}
