/*
 * Shows a failed sign-in until either button hides it. Only the title is set here; Detail must
 * have its text before the popup is enabled, when it is rearranged.
 */
namespace Brimwold;

/// <summary>Why the sign-in failed.</summary>
public sealed class LoginErrorPopup : Component
{
    public Text Tittle = null!, Detail = null!;
    public ButtonCtrl btn_close = null!, btn_sure = null!;

    protected override void Wake()
    {
        Tittle.Key = "Start_Notice";
        btn_close.onClick = btn_sure.onClick = () => Node.Active = false;
    }

    protected override void OnEnable() => TextDisaplayHelper.RearrangingText(Detail);
}
