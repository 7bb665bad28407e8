/*
 * Opens web pages in a single dialog on a stack of its own, made on first use.
 */
using Quarn.WebView;

namespace Brimwold;

/// <summary>Pages to read, over everything else.</summary>
public sealed class QuarnWebViewPopupManager : PopupStack
{
    static QuarnWebViewPopupManager? _instance;

    public PublicWebViewPopup mWebViewPop = null!;

    public static QuarnWebViewPopupManager Instance => _instance.Alive() ? _instance : _instance = Create<QuarnWebViewPopupManager>("Pages");

    /// <summary>
    /// While a page is open Push does nothing, so another address is not loaded.
    /// </summary>
    public static void ShowURL(string webURL) => Instance.Push(Instance.mWebViewPop, () => Instance.mWebViewPop.SetURL(webURL));
}
