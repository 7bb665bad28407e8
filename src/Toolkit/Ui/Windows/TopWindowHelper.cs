namespace Brimwold;

/// <summary>Moves boxes down out of the notch of a screen that has one.</summary>
public sealed class TopWindowHelper : WindowHelper
{
    protected override void Fit(Box box) => UIAssistant.SetAnchorPositionY(box, box.AnchoredPosition.Y + PlatformHelper.GetFringeHeight());
}
