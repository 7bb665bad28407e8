namespace Quarn.WebView;

/// <summary>One page, and a button that closes it.</summary>
public sealed partial class PublicWebViewPopup : Component
{
    public Node frame = null!;
    public ButtonCtrl closeButton = null!;

    /// <summary>Shows the page of that address; the pages come with the game.</summary>
    public void SetURL(string url)
    {
        string name = Path.GetFileNameWithoutExtension(new Uri(url).AbsolutePath);
        if (ResourceManager.Load<Template>("UI/Web/" + name) is not { } page) return;
        frame.DestroyChildren();
        page.Create(frame);
        Node.Active = true;
    }

    protected override void Wake() => closeButton.onClick = () => Node.Active = false;
}
