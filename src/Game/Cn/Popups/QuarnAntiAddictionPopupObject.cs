/*
 * Wires btn_sure to ForceClose; a subclass that overrides Wake must call this one.
 */
namespace Brimwold;

/// <summary>A notice for minors.</summary>
public abstract class QuarnAntiAddictionPopupObject : PopupObject
{
    public ButtonCtrl btn_sure = null!;

    protected override void Wake() => btn_sure.onClick = ForceClose;
}
