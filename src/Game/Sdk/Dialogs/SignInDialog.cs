using Quarn.CNUser;

namespace Brimwold;

/// <summary>May the game know the player's account at another service?</summary>
public sealed class SignInDialog : SdkDialog
{
    public Image Channel = null!;
    public ButtonCtrl Allow = null!, Refuse = null!, Cancel = null!;

    Action<int>? _onAnswer;

    /// <param name="onAnswer">Gets 0, -4 for a refusal, -2 when the player closes the dialog.</param>
    public void Show(string channel, Action<int> onAnswer)
    {
        Channel.Sprite = Sprites.Get(channel == UserAccount.ChannelQQ ? "ui/Start_Social" : "ui/Start_Chat");
        _onAnswer = onAnswer;
    }

    protected override void Wake()
    {
        Allow.onClick = () => Answer(SdkRelayDefine.Done);
        Refuse.onClick = () => Answer(SdkRelayDefine.Refused);
        Cancel.onClick = OnBack;
    }

    protected override void OnBack() => Answer(SdkRelayDefine.Cancelled);

    void Answer(int code) => Dismiss(() => _onAnswer?.Invoke(code));
}
