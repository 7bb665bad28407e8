using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Figures with a rim: drawn once into a texture, whose shape is then widened.</summary>
public sealed partial class Painter
{
    Texture? _figure, _rimmed;

    /// <param name="width">Of the rim, in design units of the screen.</param>
    internal void Outlined(DrawList figure, float width, Color rim, in Paint paint, float alpha)
    {
        var device = Graphics.Device!;
        var (target, viewport) = (Graphics.Target, device.Viewport);
        float pixels = width * viewport.Height / Screen.Height;

        if (!BeginWhole()) { figure.Draw(this); return; }
        figure.Draw(this);
        if (!Gathered(new Vector2(MathF.Ceiling(pixels) + 1), out var min, out var size)) return;
        Open(ref _rimmed, size);
        var flat = new Paint { Flash = 1, FlashColor = rim };
        Around(min, size, pixels, flat);
        Around(min, size, pixels / 2, flat);
        // The strongest copy counts, so that soft edges do not add up.
        _batch.Flush(min, Batch.Strongest);
        Pixels(_figure!, min, size, new Paint(), 1);
        _batch.Flush(min);

        Graphics.Target = target;
        device.Viewport = viewport;
        Pixels(_rimmed!, min, size, paint, alpha);
    }

    /// <summary>Copies of the figure on a circle, so close that thin parts leave no gaps.</summary>
    void Around(Vector2 place, Vector2 size, float radius, in Paint flat)
    {
        int steps = (int)(radius * 4) + 4;
        for (int i = 0; i < steps; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / steps);
            Pixels(_figure!, place + new Vector2(cos, sin) * radius, size, flat, 1);
        }
    }

    /// <summary>An empty target, at least as large.</summary>
    static void Open(ref Texture? texture, Vector2 size)
    {
        var (width, height) = ((int)size.X, (int)size.Y);
        if (texture == null || texture.Width < width || texture.Height < height)
        {
            texture?.Dispose();
            // With room to spare, or it would grow again with every movement.
            texture = new Texture(Math.Max(width + 64, texture?.Width ?? 0), Math.Max(height + 64, texture?.Height ?? 0)) { IsTarget = true };
        }
        Graphics.Target = texture;
        Graphics.Device!.Clear(Microsoft.Xna.Framework.Color.Transparent);
    }

    /// <summary>The upper left part of a texture, pixel for pixel.</summary>
    void Pixels(Texture texture, Vector2 place, Vector2 size, in Paint paint, float alpha)
    {
        Vector2 part = size / new Vector2(texture.Width, texture.Height);
        Area(texture, place + new Vector2(0, size.Y), place + new Vector2(size.X, 0), new(0, part.Y), new(part.X, 0), default, Matrix3x2.Identity, paint, alpha);
    }
}
