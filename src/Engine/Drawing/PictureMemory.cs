using System.Runtime.InteropServices;

namespace Brimwold.Engine;

/// <summary>
/// On Linux the C library keeps what was freed, a hundred megabytes and more after many pictures were drawn.
/// With a fixed threshold every large piece goes back to the system at once.
/// </summary>
static partial class PictureMemory
{
    const int MmapThreshold = -3;

    public static void ReturnLargePieces()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = SetOption(MmapThreshold, 512 << 10); }
        catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException) { }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
