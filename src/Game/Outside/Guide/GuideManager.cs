namespace Brimwold;

/// <summary>Leads new players by the hand.</summary>
public sealed partial class GuideManager : SingleClass<GuideManager>
{
    /// <summary>Whether the player has been led through this group of steps.</summary>
    public bool IsGuideOver(int group) => false;

    // Some steps begin or end with a window.
    public void OnViewOpen(WindowID id) { }
    public void OnViewClose(WindowID id) { }
}
