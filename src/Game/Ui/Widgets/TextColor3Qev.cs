using System.Numerics;

namespace Qev.UI;

/// <summary>
/// Green letters that stand high on a pedestal of two colours: the look of money. No window of today wears it, since amounts are white beside
/// the coloured sign of their currency.
/// </summary>
public sealed class TextColor3Qev : TextColorQev
{
    // From the back to the front: how far below the letters, in parts of the em.
    static readonly (float Down, Color Color)[] Pedestal = [(.24f, Color.Parse("#6F6F6F")), (.12f, Color.Parse("#56733B"))];

    public TextColor3Qev() => (topColor, bottomColor) = (Color.Parse("#F2FCE3"), Color.Parse("#A3E167"));

    public override void Change(TextMesh mesh)
    {
        base.Change(mesh);
        float px = Node.Get<Text>()!.Layout.Px;
        foreach (var ink in mesh.Layers.Take(mesh.InkLayers))
            ink.Corners.InsertRange(0, [.. Pedestal.SelectMany(step => ink.Corners.Select(corner =>
                corner with { Position = corner.Position - new Vector2(0, step.Down * px), Color = step.Color.Pack() }))]);
    }
}
