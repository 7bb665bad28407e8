using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Brimwold.Engine;

/// <summary>Puts the whole picture together: the battle, and the interface above it.</summary>
static class Stage
{
    static readonly Color Shadow = Color.Parse("#0A0B2624");
    static readonly DrawList Battle = new();
    static Texture? _small;

    /// <summary>Nothing is drawn between the pictures that somebody asks for: each has to wait for what it needs.</summary>
    public static bool IsOnCall { get; set; }

    /// <summary>Draws into the window, or into the current target of this size.</summary>
    public static void Show(int width, int height)
    {
        if (Graphics.Device is not { } device || Graphics.Painter is not { } painter) return;
        Pictures.Show();
        // A picture may have another shape than the last update.
        if (Screen.Fit(width, height)) Layout.Run();
        device.Viewport = new Viewport(0, 0, width, height);
        device.Clear(Microsoft.Xna.Framework.Color.Black);
        if (Screen.Left > 0 && Sprites.Get(Screen.Beside) is { } street) ShowBeside(painter, device.Viewport, street);
        Show(painter, device, new Viewport(Screen.Left, Screen.Top, Screen.PixelWidth, Screen.PixelHeight));
    }

    /// <summary>A picture of what the player sees now; null when nobody sees anything.</summary>
    public static Texture? Copy()
    {
        if (App.Headless || Graphics.Device is not { } device || Graphics.Painter is not { } painter) return null;
        var picture = new Texture(Screen.PixelWidth, Screen.PixelHeight) { IsTarget = true };
        var (target, viewport) = (Graphics.Target, device.Viewport);
        Graphics.Target = picture;
        if (IsOnCall) Pictures.Complete(Draw);
        else Draw();
        Graphics.Target = target;
        device.Viewport = viewport;
        return picture;

        void Draw()
        {
            device.Clear(Microsoft.Xna.Framework.Color.Black);
            Show(painter, device, new Viewport(0, 0, picture.Width, picture.Height));
        }
    }

    static void Show(Painter painter, GraphicsDevice device, in Viewport screen)
    {
        if (Camera.Current is { } camera)
        {
            if (Screen.BattleWidth < Screen.PixelWidth) ShowSmaller(painter, device, camera, screen);
            else Show(painter, device, camera, screen);
        }

        device.Viewport = screen;
        Begin(painter, screen, new Rect(0, 0, Screen.Width, Screen.Height));
        Canvases.Draw(painter);
        Afterimage.Draw(painter);
        painter.Flush();
    }

    /// <summary>Fills the window on both sides of the screen.</summary>
    static void ShowBeside(Painter painter, in Viewport window, Sprite street)
    {
        float side = Screen.Left / Screen.PixelsPerUnit, width = street.Size.X * Screen.Height / street.Size.Y;
        Begin(painter, window, new Rect(-side, 0, window.Width / Screen.PixelsPerUnit, Screen.Height));
        for (float x = 0; x < side; x += width)
        {
            painter.Sprite(street, new Rect(-x - width, 0, width, Screen.Height), new Place(Matrix3x2.Identity), new Paint());
            painter.Sprite(street, new Rect(Screen.Width + x, 0, width, Screen.Height), new Place(Matrix3x2.Identity), new Paint());
        }
        // The screen throws a shadow on it.
        for (float wide = 8; wide <= 64; wide += 8)
        {
            painter.Fill(new Rect(-wide, 0, wide, Screen.Height), new Place(Matrix3x2.Identity), new Paint(Shadow));
            painter.Fill(new Rect(Screen.Width, 0, wide, Screen.Height), new Place(Matrix3x2.Identity), new Paint(Shadow));
        }
        painter.Flush();
    }

    /// <summary>Makes the card ready for the first picture: it compiles its program, and finds room for letters, when something is drawn. Nobody sees this.</summary>
    public static void WarmUp() => Draw(1, 1, default, static painter =>
        painter.Quad(new Region(GlyphPictures.FirstPage, 0, 0, 1, 1), new(0, 0, 1, 1), new Place(Matrix3x2.Identity), new Paint()));

    /// <summary>Draws something else than the game into the current target, in its pixels, y up.</summary>
    public static void Draw(int width, int height, Color background, Action<Painter> draw)
    {
        if (Graphics.Device is not { } device || Graphics.Painter is not { } painter) return;
        device.Viewport = new Viewport(0, 0, width, height);
        device.Clear(new Microsoft.Xna.Framework.Color { PackedValue = background.Pack() });
        Begin(painter, device.Viewport, new Rect(0, 0, width, height));
        draw(painter);
        painter.Flush();
    }

    static void Show(Painter painter, GraphicsDevice device, Camera camera, in Viewport viewport)
    {
        device.Viewport = viewport;
        var view = camera.View;
        Begin(painter, viewport, view);
        painter.Fill(view, new Place(Matrix3x2.Identity), new Paint(camera.Background));
        Battle.Clear();
        for (int i = 0; i < Scene.Roots.Count; i++) Battle.Add(Scene.Roots[i], view);
        Battle.Draw(painter);
        painter.Flush();
    }

    /// <summary>The battle in fewer pixels, drawn up to its place.</summary>
    static void ShowSmaller(Painter painter, GraphicsDevice device, Camera camera, in Viewport screen)
    {
        int width = Screen.BattleWidth, height = (int)(width * Screen.Height / Screen.Width);
        if (_small?.Width != width || _small.Height != height)
        {
            _small?.Dispose();
            _small = new Texture(width, height) { IsTarget = true };
        }
        var target = Graphics.Target;
        Graphics.Target = _small;
        Show(painter, device, camera, new Viewport(0, 0, width, height));
        Graphics.Target = target;
        device.Viewport = screen;
        Begin(painter, screen, new Rect(0, 0, 1, 1));
        painter.Quad(new Region(_small, 0, 0, 1, 1), new Rect(0, 0, 1, 1), new Place(Matrix3x2.Identity), new Paint());
        painter.Flush();
    }

    /// <summary>Lets a part of the plane, y up, fill the viewport.</summary>
    static void Begin(Painter painter, in Viewport viewport, in Rect view)
    {
        float x = viewport.Width / view.Width, y = viewport.Height / view.Height;
        painter.Begin(new Matrix3x2(x, 0, 0, -y, -view.X * x, view.Top * y), new Vector2(viewport.Width, viewport.Height));
    }
}
