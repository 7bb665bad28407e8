namespace Brimwold;

/// <summary>A text message that the player's phone would get. It stays until it is tapped.</summary>
public sealed class MessageNotice : Component
{
    const int Order = 2100;
    const float HideTime = .2f;

    public Node Root = null!;
    public Text Text = null!;
    public ButtonCtrl Close = null!;

    static MessageNotice? _last;

    public static void Show(string code)
    {
        Dismiss();
        if (Assets.Load<Template>("UI/Sdk/Message")?.Create() is not { } node) return;
        node.Get<Canvas>()!.Order = Order;
        _last = node.Get<MessageNotice>()!;
        _last.Text.Key = $"SignIn_Code({code})";
    }

    /// <summary>The message has served its purpose.</summary>
    public static void Dismiss()
    {
        if (_last.Alive()) _last.Leave();
        _last = null;
    }

    protected override void Wake() => Close.onClick = Leave;

    void Leave()
    {
        Root.Get<Animator>()!.Play("Hide");
        Timers.After(HideTime, Node.Destroy, unscaled: true);
    }
}
