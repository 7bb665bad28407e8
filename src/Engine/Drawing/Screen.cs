using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// The portrait picture inside the window: always 9:16 and 1080 × 1920 design units, as large as the window allows, in its middle.
/// </summary>
public static class Screen
{
    public const float Width = 1080, Height = 1920;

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
        Fit((int)Width, (int)Height);
    }

    internal static void Fit(int width, int height)
    {
        // A minimised window has no size; the old one comes back with it.
        if (width < 9 || height < 16) return;
        (WindowWidth, WindowHeight) = (width, height);
        float scale = Math.Min(width / Width, height / Height);
        PixelWidth = (int)MathF.Round(Width * scale);
        PixelHeight = (int)MathF.Round(Height * scale);
        Left = (width - PixelWidth) / 2;
        Top = (height - PixelHeight) / 2;
        Pictures.Fit(PixelsPerUnit);
    }

    /// <summary>From window pixels, y down, to design units.</summary>
    internal static Vector2 FromWindow(float x, float y) =>
        new((x - Left) / PixelWidth * Width, Height - (y - Top) / PixelHeight * Height);
}
