using System.Numerics;

namespace Brimwold;

/// <summary>The houses that close a street: left and right, and above and below where it has an end. Behind them is nothing but the night.</summary>
sealed class MapWalls : Drawable
{
    /// <summary>Units of the pictures in one of the world.</summary>
    const float WorldUnit = 64;

    /// <summary>Into which the houses fade.</summary>
    static readonly Color Night = Color.Parse("#120E2C");

    /// <summary>The one on the right; that on the left is the same, seen in a mirror.</summary>
    public required Sprite? Side { get; init; }
    public required Sprite? Up { get; init; }
    public required Sprite? Down { get; init; }

    /// <summary>Of the ground between them.</summary>
    public required Vector2 Ground { get; init; }

    protected override void Draw(Painter painter, in Place place)
    {
        if (Camera.Current is not { } camera) return;
        if (Side != null)
        {
            Column(painter, place, Side, camera.View);
            Column(painter, place with { Matrix = Matrix3x2.CreateScale(-1, 1) * place.Matrix }, Side, camera.View);
        }
        if (Up != null) Row(painter, place, Up, camera.View, Ground.Y / 2, 0);
        if (Down != null) Row(painter, place, Down, camera.View, -Ground.Y / 2, -1);
    }

    /// <summary>It ends with the ground, or goes on for ever as that does.</summary>
    void Column(Painter painter, in Place place, Sprite picture, in Rect view)
    {
        var (size, half) = (picture.Size / WorldUnit, Ground / 2);
        painter.Fill(new Rect(half.X, view.Y, view.Width + size.X, view.Height), place, new Paint(Night));
        float first = Down != null ? -half.Y : MathF.Floor(view.Y / size.Y) * size.Y, end = Up != null ? half.Y : view.Top;
        for (float y = first; y < end; y += size.Y) painter.Sprite(picture, new Rect(half.X, y, size.X, size.Y), place, new Paint(Color));
    }

    /// <param name="foot">Where the ground ends.</param>
    /// <param name="below">0 for what lies above it, -1 for what lies below.</param>
    void Row(Painter painter, in Place place, Sprite picture, in Rect view, float foot, int below)
    {
        var size = picture.Size / WorldUnit;
        painter.Fill(new Rect(view.X, foot + below * view.Height, view.Width, view.Height), place, new Paint(Night));
        float half = Ground.X / 2 + (Side?.Size.X ?? 0) / WorldUnit;
        float first = Side != null ? -half : MathF.Floor(view.X / size.X) * size.X, end = Side != null ? half - .1f : view.Right;
        for (float x = first; x < end; x += size.X) painter.Sprite(picture, new Rect(x, foot + below * size.Y, size.X, size.Y), place, new Paint(Color));
    }
}
