using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// The portrait picture inside the window, 1080 design units wide. It is 1920 high, and up to 2400 in a slimmer window; any other window has it
/// in its middle, as large as it allows.
/// </summary>
public static class Screen
{
    public const float Width = 1080, LeastHeight = 1920;

    /// <summary>No background is higher.</summary>
    const float MostHeight = 2400;

    public static float Height { get; private set; } = LeastHeight;

    /// <summary>The picture in pixels.</summary>
    public static int PixelWidth { get; private set; } = 1080;
    public static int PixelHeight { get; private set; } = 1920;
    public static float PixelsPerUnit => PixelWidth / Width;

    /// <summary>The quality setting: most pixels that the battle is wide. The interface always stays sharp.</summary>
    public static int BattleWidth { get; set; } = int.MaxValue;

    /// <summary>Name of a picture that repeats sideways, as high as the screen: it fills a window that is wider.</summary>
    public static string? Beside { get; set; }

    /// <summary>Upper left corner of the picture in the window, in pixels.</summary>
    internal static int Left { get; private set; }
    internal static int Top { get; private set; }
    internal static int WindowWidth { get; private set; } = 1080;
    internal static int WindowHeight { get; private set; } = 1920;

    internal static void Clear()
    {
        BattleWidth = int.MaxValue;
        Beside = null;
        Fit((int)Width, (int)LeastHeight);
    }

    /// <summary>True when the picture has another shape: all of it has to be laid out anew.</summary>
    internal static bool Fit(int width, int height)
    {
        // A minimised window has no size; the old one comes back with it.
        if (width < 9 || height < 16) return false;
        (WindowWidth, WindowHeight) = (width, height);
        float old = Height;
        Height = Math.Clamp((int)(Width * height / width), LeastHeight, MostHeight);
        if (Height != old) Layout.Everything();
        float scale = Math.Min(width / Width, height / Height);
        PixelWidth = (int)MathF.Round(Width * scale);
        PixelHeight = (int)MathF.Round(Height * scale);
        Left = (width - PixelWidth) / 2;
        Top = (height - PixelHeight) / 2;
        Pictures.Fit(PixelsPerUnit);
        return Height != old;
    }

    /// <summary>From window pixels, y down, to design units.</summary>
    internal static Vector2 FromWindow(float x, float y) =>
        new((x - Left) / PixelWidth * Width, Height - (y - Top) / PixelHeight * Height);
}
