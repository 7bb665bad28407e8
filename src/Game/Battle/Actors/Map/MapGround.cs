/*
 * Covers the camera's view with square tiles, laid on multiples of the tile size, so that the
 * paving does not slide along when the view moves.
 */
namespace Brimwold;

/// <summary>The paving, wherever the camera looks.</summary>
sealed class MapGround : Drawable
{
    const float Tile = 20;

    public required Sprite? Picture { get; init; }

    protected override void Draw(Painter painter, in Place place)
    {
        if (Picture == null || Camera.Current is not { } camera) return;
        var view = camera.View;
        // Rounded down, not towards zero: a view that begins at -25 needs its first tile at -40.
        for (float x = MathF.Floor(view.X / Tile) * Tile; x < view.Right; x += Tile)
            for (float y = MathF.Floor(view.Y / Tile) * Tile; y < view.Top; y += Tile)
                painter.Sprite(Picture, new Rect(x, y, Tile, Tile), place, new Paint(Color));
    }
}
