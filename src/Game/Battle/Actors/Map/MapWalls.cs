using System.Numerics;

namespace Brimwold;

/// <summary>The houses that close a street: left and right, and above and below where it has an end.</summary>
sealed class MapWalls : Drawable
{
    /// <summary>Units of the pictures in one of the world.</summary>
    const float WorldUnit = 64;

    /// <summary>The one on the right is the same, seen in a mirror.</summary>
    public required Sprite? Side { get; init; }
    public required Sprite? Up { get; init; }
    public required Sprite? Down { get; init; }

    /// <summary>Of the ground between them.</summary>
    public required Vector2 Ground { get; init; }

    protected override void Draw(Painter painter, in Place place)
    {
        if (Camera.Current is not { } camera) return;
        var (view, half) = (camera.View, Ground / 2);
        if (Side != null)
        {
            var size = Side.Size / WorldUnit;
            for (float y = MathF.Floor((view.Y + half.Y) / size.Y) * size.Y - half.Y; y < view.Top; y += size.Y)
            {
                painter.Sprite(Side, new Rect(-half.X - size.X, y, size.X, size.Y), place, new Paint(Color));
                var mirrored = place with { Matrix = Matrix3x2.CreateScale(-1, 1) * place.Matrix };
                painter.Sprite(Side, new Rect(-half.X - size.X, y, size.X, size.Y), mirrored, new Paint(Color));
            }
        }
        Row(painter, place, Up, half.Y);
        Row(painter, place, Down, -half.Y - (Down?.Size.Y ?? 0) / WorldUnit);
    }

    void Row(Painter painter, in Place place, Sprite? picture, float y)
    {
        if (picture == null) return;
        var size = picture.Size / WorldUnit;
        float half = Ground.X / 2 + (Side?.Size.X ?? 0) / WorldUnit;
        for (float x = -half; x < half - .1f; x += size.X) painter.Sprite(picture, new Rect(x, y, size.X, size.Y), place, new Paint(Color));
    }
}
