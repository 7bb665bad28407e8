using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Covers the battle but for a round hole about its node, in its colour.</summary>
public sealed class RoundMask : Drawable
{
    /// <summary>To the middle of the soft edge, in units of the node.</summary>
    public float Radius { get; set; } = 10;

    /// <summary>Width of the soft edge.</summary>
    public float Softness { get; set; } = 2;

    protected internal override void Draw(Painter painter, in Place place)
    {
        // Wide enough from wherever it stands.
        var everywhere = Rect.Around(default, new Vector2(1000));
        if (Radius <= 0) painter.Fill(everywhere, place, new Paint(Color));
        else painter.Sheet(everywhere, Rect.Around(default, new Vector2(2 * Radius)), Radius, Math.Min(Softness, 2 * Radius), place, new Paint(Color));
    }
}
