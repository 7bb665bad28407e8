/*
 * Blends bottomColor into topColor by height, over the layers behind the first InkLayers; setting
 * a colour or switching the component on or off asks the text to redraw.
 */
using System.Runtime.InteropServices;

namespace Qev.UI;

/// <summary>Colours the letters of a text from its highest point to its lowest, over all lines together.</summary>
public class TextColorQev : Component, ITextEffect
{
    public Color topColor { get; set { field = value; Redraw(); } }
    public Color bottomColor { get; set { field = value; Redraw(); } }

    public virtual void Change(TextMesh mesh)
    {
        float low = float.PositiveInfinity, high = float.NegativeInfinity;
        foreach (var layer in mesh.Layers.Skip(mesh.InkLayers))
            foreach (var corner in layer.Corners) (low, high) = (Math.Min(low, corner.Position.Y), Math.Max(high, corner.Position.Y));
        // With low 0 and high 40, a corner at 30 gets three quarters of the way to topColor. The
        // ref writes it into the list itself.
        foreach (var layer in mesh.Layers.Skip(mesh.InkLayers))
            foreach (ref var corner in CollectionsMarshal.AsSpan(layer.Corners))
                corner = corner with { Color = Color.Lerp(bottomColor, topColor, (corner.Position.Y - low) / (high - low)).Pack() };
    }

    protected override void OnEnable() => Redraw();
    protected override void OnDisable() => Redraw();

    /// <summary>
    /// Node may still be null: TextColor3Qev sets both colours in its constructor.
    /// </summary>
    void Redraw() => Node?.Get<Text>()?.Redraw();
}
