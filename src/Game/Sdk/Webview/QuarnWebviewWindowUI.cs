namespace Quarn.WebView;

/// <summary>Window of a page that fills the screen. The page stands in one of its two frames.</summary>
public sealed class QuarnWebviewWindowUI : QuarnScriptObject
{
    /// <summary>Keeps room free above and below the page.</summary>
    public Node customWebviewObj = null!;
    public Node customWebviewObjMask = null!, customWebviewObjFullScreen = null!;

    /// <summary>How much, when the page does not say it.</summary>
    public int defaultTopAndButtom = 100;
}
