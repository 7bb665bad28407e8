namespace Brimwold;

/// <summary>A row of the list of portraits.</summary>
public sealed class PortraitOneCellCtrl : Component
{
    public List<PortraitItemCtrl> ItemCtrlList = [];
}
