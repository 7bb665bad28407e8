namespace Brimwold;

/// <summary>A picture that appears in tiles, which grow until they meet, and goes in the same way.</summary>
public sealed class TiledMaskTransitionImage : Image
{
    const float TileSize = 120;

    /// <summary>How fast each tile grows, line by line from the lower left corner; those that are not named as fast as the transition.</summary>
    public float[] rediusScale = [];

    /// <summary>0 to 1; all is covered in the middle.</summary>
    public float Time;

    protected override void Draw(Painter painter, in Place place)
    {
        if (Node.Box is not { Area: var area }) return;
        int columns = (int)MathF.Ceiling(area.Width / TileSize), rows = (int)MathF.Ceiling(area.Height / TileSize);
        float size = (1 - Math.Abs(2 * Math.Clamp(Time, 0, 1) - 1)) * TileSize;
        for (int i = 0; i < columns * rows; i++)
        {
            float side = Math.Min(size * (i < rediusScale.Length ? rediusScale[i] : 1), TileSize);
            if (side <= 0) continue;
            painter.PushClip(Rect.Around(area.Min + new System.Numerics.Vector2(i % columns + .5f, i / columns + .5f) * TileSize, new(side)), place);
            base.Draw(painter, place);
            painter.PopClip();
        }
    }
}
