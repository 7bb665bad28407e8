/*
 * Covers the camera's view with square paving tiles, drawing just those that touch it.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>The paving, wherever the camera looks.</summary>
sealed class Ground : Drawable
{
    public const float Tile = 20;

    readonly Sprite? _paving = Sprites.Get("maps/ground_1");

    protected override void Draw(Painter painter, in Place place)
    {
        if (_paving == null || Camera.Current is not { } camera) return;
        var view = camera.View;
        // Rounding down to a multiple of Tile keeps the paving fixed in the world as the camera
        // moves: a view from -5 starts at -20.
        for (float x = MathF.Floor(view.X / Tile) * Tile; x < view.Right; x += Tile)
            for (float y = MathF.Floor(view.Y / Tile) * Tile; y < view.Top; y += Tile)
                painter.Sprite(_paving, new Rect(x, y, Tile, Tile), place, new Paint(Color));
    }
}
