using System.Numerics;

namespace Brimwold;

/// <summary>A picture that runs through its box and comes back at the other side.</summary>
public sealed class ImageAnimation : Image
{
    /// <summary>How far it has run to the left and down, in widths and heights of the box.</summary>
    public float MainTexOffsetX, MainTexOffsetY;

    protected override void Draw(Painter painter, in Place place)
    {
        if (Sprite == null || Node.Box is not { Area: var area }) return;
        var run = new Vector2(MainTexOffsetX - MathF.Floor(MainTexOffsetX), MainTexOffsetY - MathF.Floor(MainTexOffsetY)) * area.Size;
        painter.PushClip(area, place);
        for (int i = 0; i < 4; i++)
            painter.Sprite(Sprite, area with { X = area.X - run.X + i % 2 * area.Width, Y = area.Y - run.Y + i / 2 * area.Height }, place, new(Color) { Grey = Grey });
        painter.PopClip();
    }
}
