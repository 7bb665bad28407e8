namespace Brimwold;

public partial class PanelUIRow
{
    /// <summary>What the window was last opened with; no column.</summary>
    public object? data;

    public bool UsePopAnimation => PopAnimation != 0;
    public bool IsForceOrder => Order != 0;
    public int WindowID => ID;
}
