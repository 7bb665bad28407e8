namespace Brimwold;

/// <summary>A text message that the player's phone would get. It stays until it is tapped.</summary>
public sealed class MessageNotice : Component
{
    const int Order = 2100;
    const float HideTime = .2f;

    public Node Root = null!;
    public Text Text = null!;
    public ButtonCtrl Close = null!;

    public static void Show(string code)
    {
        if (ResourceManager.Load<Template>("UI/Sdk/Message")?.Create() is not { } node) return;
        node.Get<Canvas>()!.Order = Order;
        node.Get<MessageNotice>()!.Text.Key = $"SignIn_Code({code})";
    }

    protected override void Wake() => Close.onClick = () =>
    {
        Root.Get<Animator>()!.Play("Hide");
        Timers.After(HideTime, Node.Destroy, unscaled: true);
    };
}
