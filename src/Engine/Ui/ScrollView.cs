namespace Brimwold.Engine;

/// <summary>A window on a larger content that is dragged. Cuts off what stands outside.</summary>
public class ScrollView : TouchArea
{
    public Box? Content { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
}
