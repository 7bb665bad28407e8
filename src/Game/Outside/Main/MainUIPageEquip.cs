namespace Brimwold;

/// <summary>The hero with all that he wears, and what else the player owns.</summary>
public sealed class MainUIPageEquip : MainUIPageBase
{
    public float BottomHeight;
    public ScrollRectBase ScrollRectCtrl = null!;
    public MainUIScrollRectInsideCtrl InsideCtrl = null!;
    public Text ButtonSortText = null!;
}
