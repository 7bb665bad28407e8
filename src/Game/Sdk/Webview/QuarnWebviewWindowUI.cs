namespace Quarn.WebView;

/// <summary>Shows one of the pages that come with the game, over everything else, until one of its buttons is pressed.</summary>
public sealed class QuarnWebviewWindowUI : Component
{
    const int Order = 580;

    public Node customWebviewObj = null!;

    /// <param name="page">Its name in "UI/Web".</param>
    /// <param name="onMessage">Hears the name of the button.</param>
    public static void Show(string page, Action<string>? onMessage = null)
    {
        if (ResourceManager.Load<Template>("UI/QuarnSDK/QuarnWebviewObj")?.Create() is not { } host || host.Get<QuarnWebviewWindowUI>() is not { } window) return;
        host.Get<Canvas>()!.Order = Order;
        window.customWebviewObj.Active = true;
        if (ResourceManager.Load<Template>("UI/Web/" + page)?.Create(window.customWebviewObj) is not { } content)
        {
            host.Destroy();
            return;
        }
        foreach (var button in content.AllBelow<ButtonCtrl>()) button.onClick = () =>
        {
            host.Destroy();
            onMessage?.Invoke(button.Node.Name);
        };
    }
}
