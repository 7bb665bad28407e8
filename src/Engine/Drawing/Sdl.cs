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

    static nint Find(string name, Assembly assembly, DllImportSearchPath? path)
    {
        if (name != Name) return 0;
        string file = OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";
        return NativeLibrary.Load(file, assembly, path);
    }
}
