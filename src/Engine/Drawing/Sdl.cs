using System.Reflection;
using System.Runtime.InteropServices;

namespace Brimwold.Engine;

/// <summary>The few calls to the window library below MonoGame that it does not pass on itself.</summary>
static partial class Sdl
{
    const string Name = "SDL2";

    static Sdl() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, Find);

    /// <summary>Sets a variable that native libraries see, unless the user has set it.</summary>
    [LibraryImport(Name, EntryPoint = "SDL_setenv", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetVariable(string name, string value, int overwrite);

    [LibraryImport(Name, EntryPoint = "SDL_GetClipboardText")]
    public static partial nint GetClipboard();

    [LibraryImport(Name, EntryPoint = "SDL_SetClipboardText", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetClipboard(string text);

    [LibraryImport(Name, EntryPoint = "SDL_free")]
    public static partial void Free(nint memory);

    /// <summary>The first that the player has chosen in the system's settings, as "zh-CN"; null when it is unknown.</summary>
    public static unsafe string? PreferredLanguage()
    {
        var locales = (nint*)GetPreferredLocales();
        if (locales == null) return null;
        var (language, country) = (Marshal.PtrToStringUTF8(locales[0]), Marshal.PtrToStringUTF8(locales[1]));
        Free((nint)locales);
        return country == null ? language : $"{language}-{country}";
    }

    [LibraryImport(Name, EntryPoint = "SDL_GetPreferredLocales")]
    private static partial nint GetPreferredLocales();

    /// <summary>Without a display the library would go on in one of its own that nobody sees.</summary>
    public static bool HasDisplay => Environment.GetEnvironmentVariable("SDL_VIDEODRIVER") != null
        || Marshal.PtrToStringUTF8(GetVideoDriver()) is not (null or "offscreen" or "dummy" or "evdev");

    [LibraryImport(Name, EntryPoint = "SDL_GetCurrentVideoDriver")]
    private static partial nint GetVideoDriver();

    [Flags]
    public enum WindowFlags : uint { Minimised = 0x40, Focused = 0x200 }

    [LibraryImport(Name, EntryPoint = "SDL_GetWindowFlags")]
    public static partial WindowFlags GetWindowFlags(nint window);

    /// <summary>Looks for new events while nobody runs the window's loop.</summary>
    [LibraryImport(Name, EntryPoint = "SDL_PumpEvents")]
    public static partial void TakeEvents();

    [LibraryImport(Name, EntryPoint = "SDL_HasEvent")]
    [return: MarshalAs(UnmanagedType.Bool)]
    public static partial bool HasEvent(uint kind);

    [LibraryImport(Name, EntryPoint = "SDL_ShowWindow")]
    public static partial void ShowWindow(nint window);

    [LibraryImport(Name, EntryPoint = "SDL_RestoreWindow")]
    public static partial void RestoreWindow(nint window);

    [LibraryImport(Name, EntryPoint = "SDL_RaiseWindow")]
    public static partial void RaiseWindow(nint window);

    /// <summary>Kind of a message.</summary>
    public const uint Error = 0x10;

    /// <summary>Needs no window of one's own.</summary>
    [LibraryImport(Name, EntryPoint = "SDL_ShowSimpleMessageBox", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int ShowMessage(uint kind, string title, string text, nint window);

    /// <summary>Called with every event as soon as it comes.</summary>
    [LibraryImport(Name, EntryPoint = "SDL_AddEventWatch")]
    public static unsafe partial void AddEventWatch(delegate* unmanaged[Cdecl]<nint, byte*, int> watch, nint data);

    /// <summary>The monitor on which a new window opens: the one with the mouse.</summary>
    public static int MonitorOfMouse()
    {
        _ = GetMouse(out int x, out int y);
        return Math.Max(GetMonitor(new(x, y)), 0);
    }

    /// <summary>The monitor on which most of a window lies.</summary>
    [LibraryImport(Name, EntryPoint = "SDL_GetWindowDisplayIndex")]
    public static partial int MonitorOf(nint window);

    record struct Point(int X, int Y);

    [LibraryImport(Name, EntryPoint = "SDL_GetGlobalMouseState")]
    private static partial uint GetMouse(out int x, out int y);

    [LibraryImport(Name, EntryPoint = "SDL_GetPointDisplayIndex")]
    private static partial int GetMonitor(in Point point);

    /// <summary>What the system's own bars leave of a monitor.</summary>
    public static (int Width, int Height) FreeArea(int monitor) => GetDisplayUsableBounds(monitor, out var area) == 0 ? (area.Width, area.Height) : (1280, 720);

    /// <param name="pixels">RGBA, straight alpha.</param>
    public static void SetIcon(nint window, nint pixels, int size)
    {
        const uint Rgba = 0x16762004;
        nint surface = CreateSurface(pixels, size, size, 32, size * 4, Rgba);
        SetWindowIcon(window, surface);
        FreeSurface(surface);
    }

    [LibraryImport(Name, EntryPoint = "SDL_GetDisplayUsableBounds")]
    private static partial int GetDisplayUsableBounds(int monitor, out Area area);

    [LibraryImport(Name, EntryPoint = "SDL_CreateRGBSurfaceWithFormatFrom")]
    private static partial nint CreateSurface(nint pixels, int width, int height, int depth, int pitch, uint format);

    [LibraryImport(Name, EntryPoint = "SDL_SetWindowIcon")]
    private static partial void SetWindowIcon(nint window, nint surface);

    [LibraryImport(Name, EntryPoint = "SDL_FreeSurface")]
    private static partial void FreeSurface(nint surface);

    static nint Find(string name, Assembly assembly, DllImportSearchPath? path)
    {
        if (name != Name) return 0;
        string file = OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";
        return NativeLibrary.Load(file, assembly, path);
    }
}
