namespace Brimwold;

/// <summary>Leads new players by the hand.</summary>
public sealed partial class GuideManager : SingleClass<GuideManager>
{
    /// <summary>A step is being shown.</summary>
    public bool IsGuiding => false;

    /// <summary>Whether the player has been led through this group of steps.</summary>
    public bool IsGuideOver(int group) => false;

    // Some steps begin or end with a window, or with a page of the main screen.
    public void OnViewOpen(WindowID id) { }
    public void OnViewClose(WindowID id) { }
    public void OnMainDownButtonClick(int page) { }

    /// <summary>Something that a step may point at, while it is on the screen.</summary>
    public void RegisterTarget(string name, Node target) { }
    public void UnregisterTarget(string name) { }

    /// <summary>A screen tells that something has happened.</summary>
    public void SendGuideEvent(string key) { }
    public void CompleteSpecialString(string key, bool alsoHung) { }
}
