namespace Brimwold.Engine;

/// <summary>A window on a larger content that is dragged.</summary>
public class ScrollView : Component
{
    public Box? Content { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
}
