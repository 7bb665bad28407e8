using System.Runtime.InteropServices;

namespace Brimwold.Engine;

/// <summary>
/// Tells the system's input method where the player writes, so that it offers its words beside the caret. While nobody writes it
/// is off, and leaves the keys to the game.
/// </summary>
static class InputMethod
{
    static Rect? _told;
    static bool _on = true;

    /// <summary>Lets it show its own list of words; before the window is opened.</summary>
    public static void Prepare() => Sdl.SetVariable("SDL_IME_SHOW_UI", "1", 0);

    /// <summary>Once a frame.</summary>
    public static void Follow()
    {
        bool on = InputField.Focused != null;
        if (on && !_on) Sdl.StartTextInput();
        if (!on && _on) Sdl.StopTextInput();
        _on = on;
        var caret = InputField.Focused?.CaretArea;
        if (caret is not { } area || caret == _told) return;
        _told = caret;
        float scale = Screen.PixelsPerUnit;
        Sdl.SetTextInputArea(new((int)(Screen.Left + area.X * scale), (int)(Screen.Top + Screen.PixelHeight - area.Top * scale),
            (int)(area.Width * scale), (int)(area.Height * scale)));
    }
}

static partial class Sdl
{
    /// <summary>In pixels of the window, y down.</summary>
    public readonly record struct Area(int X, int Y, int Width, int Height);

    [LibraryImport(Name, EntryPoint = "SDL_StartTextInput")]
    public static partial void StartTextInput();

    [LibraryImport(Name, EntryPoint = "SDL_StopTextInput")]
    public static partial void StopTextInput();

    [LibraryImport(Name, EntryPoint = "SDL_SetTextInputRect")]
    public static partial void SetTextInputArea(in Area area);
}
