using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Brimwold.Engine;

/// <summary>Puts the whole picture together: the battle, and the interface above it.</summary>
static class Stage
{
    /// <summary>Draws into the window, or into the current target of this size.</summary>
    public static void Show(int width, int height)
    {
        if (Graphics.Device is not { } device || Graphics.Painter is not { } painter) return;
        Screen.Fit(width, height);
        device.Viewport = new Viewport(0, 0, width, height);
        device.Clear(Microsoft.Xna.Framework.Color.Black);
        device.Viewport = new Viewport(Screen.Left, Screen.Top, Screen.PixelWidth, Screen.PixelHeight);
        Begin(painter);
        Canvases.Draw(painter);
        painter.Flush();
    }

    /// <summary>Draws something else than the game into the current target, in its pixels, y up.</summary>
    public static void Draw(int width, int height, Color background, Action<Painter> draw)
    {
        if (Graphics.Device is not { } device || Graphics.Painter is not { } painter) return;
        device.Viewport = new Viewport(0, 0, width, height);
        device.Clear(new Microsoft.Xna.Framework.Color { PackedValue = background.Pack() });
        painter.Begin(new Matrix3x2(1, 0, 0, -1, 0, height), new Vector2(width, height));
        draw(painter);
        painter.Flush();
    }

    /// <summary>The screen in design units, y up.</summary>
    static void Begin(Painter painter)
    {
        float scale = Screen.PixelsPerUnit;
        painter.Begin(new Matrix3x2(scale, 0, 0, -scale, 0, Screen.PixelHeight), new Vector2(Screen.PixelWidth, Screen.PixelHeight));
    }
}
