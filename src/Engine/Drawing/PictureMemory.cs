using System.Runtime.InteropServices;

namespace Brimwold.Engine;

/// <summary>
/// On Linux the C library keeps what was freed, a hundred megabytes and more after many pictures were drawn.
/// With fixed thresholds every large piece goes back to the system at once, and small ones do not come and go with each frame.
/// </summary>
static partial class PictureMemory
{
    const int TrimThreshold = -1, MmapThreshold = -3;

    public static void ReturnLargePieces()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetOption(MmapThreshold, 512 << 10);
            _ = SetOption(TrimThreshold, 4 << 20);
        }
        catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException) { }
    }

    /// <summary>They lie between others that are in use: fifty megabytes and more in an hour. It takes some milliseconds of another thread.</summary>
    public static void ReturnSmallPieces()
    {
        if (!OperatingSystem.IsLinux() || App.Headless) return;
        Task.Run(static () =>
        {
            try { _ = Trim(0); }
            catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException) { }
        });
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint left);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
