namespace Brimwold;

/// <summary>Moves boxes up from the lower edge of a screen that has a notch, where the hand of the system lies.</summary>
public sealed class BottomWindowHelper : WindowHelper
{
    protected override void Fit(Box box) => UIAssistant.SetAnchorPositionY(box, box.AnchoredPosition.Y + PlatformHelper.GetBottomHeight());
}
