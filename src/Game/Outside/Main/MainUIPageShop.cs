namespace Brimwold;

/// <summary>The shop.</summary>
public sealed class MainUIPageShop : MainUIPageBase
{
    public ScrollRectBase ScrollPanel = null!;

    /// <summary>What is seen of it at once.</summary>
    public Box Window = null!;
}
