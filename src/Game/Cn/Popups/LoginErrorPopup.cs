/*
 * Shows whatever text the opener put into Detail; either button closes it, and each enabling
 * passes Detail to TextDisaplayHelper.
 */
namespace Brimwold;

/// <summary>Why the sign-in failed.</summary>
public sealed class LoginErrorPopup : PopupObject
{
    public Text Detail = null!;
    public ButtonCtrl btn_close = null!, btn_sure = null!;

    protected override void Wake() => btn_close.onClick = btn_sure.onClick = ForceClose;

    protected override void OnEnable() => TextDisaplayHelper.RearrangingText(Detail);
}
