namespace Brimwold;

/// <summary>Leads from a button to the window it means.</summary>
public static partial class WindowNavigator
{
    /// <summary>Width of the design, in which all windows are drawn.</summary>
    public static int GetDesignWidth() => (int)Screen.Width;
}
