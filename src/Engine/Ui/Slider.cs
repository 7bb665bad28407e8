namespace Brimwold.Engine;

/// <summary>A knob on a rail.</summary>
public class Slider : TouchArea
{
    /// <summary>Grows with the value.</summary>
    public Image? Fill { get; set; }
    public Node? Knob { get; set; }
    public float Min { get; set; }
    public float Max { get; set; } = 1;
}
