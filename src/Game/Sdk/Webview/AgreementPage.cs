/*
 * Turns two buttons into one "userAgreement" message; AndroidOtherChannelUserTip takes the
 * attitude "true" as consent and anything else as refusal.
 */
namespace Quarn.WebView;

/// <summary>The user agreement, and the answer to it.</summary>
public sealed class AgreementPage : PageScript
{
    public ButtonCtrl agree = null!, disagree = null!;

    public override void Open(IReadOnlyDictionary<string, string> query)
    {
        agree.onClick = () => Answer("true");
        disagree.onClick = () => Answer("false");
    }

    void Answer(string attitude) => Send("userAgreement", ("attitude", attitude));
}
