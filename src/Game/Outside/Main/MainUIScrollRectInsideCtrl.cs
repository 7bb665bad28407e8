namespace Brimwold;

/// <summary>Stands on a scroll view that lies in another one.</summary>
public sealed class MainUIScrollRectInsideCtrl : Component
{
    /// <summary>Gets the drags that the inner one does not use.</summary>
    [NotKept] public ScrollRectBase? anotherScrollRect;
}
