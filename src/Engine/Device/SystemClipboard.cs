using System.Runtime.InteropServices;

namespace Brimwold.Engine;

/// <summary>The clipboard that all programs share; needs a window.</summary>
sealed class SystemClipboard : IClipboard
{
    public string Text
    {
        get
        {
            nint text = Sdl.GetClipboard();
            try { return Marshal.PtrToStringUTF8(text) ?? ""; }
            finally { Sdl.Free(text); }
        }
        set => Sdl.SetClipboard(value);
    }
}
