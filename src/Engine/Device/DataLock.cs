using System.Text;

namespace Brimwold.Engine;

/// <summary>Keeps a second program away from the player's data: each would write over what the other has saved.</summary>
sealed class DataLock : IDisposable
{
    const int Patience = 3000, LookEvery = 200;

    /// <summary>So long a slow machine may take until the first window looks for calls.</summary>
    const int StartPatience = 30_000;

    /// <summary>What Linux, macOS and Windows say of a file that somebody else has locked.</summary>
    static readonly int[] Taken = [11, 35, unchecked((int)0x80070020)];

    readonly FileStream _file;
    readonly string _call;
    long _looked;

    DataLock(FileStream file, string call) => (_file, _call) = (file, call);

    /// <summary>The one who has the data is asked for by a second start.</summary>
    /// <param name="link">The address that it was started with; empty without one.</param>
    public bool IsCalled(out string link)
    {
        link = "";
        long now = Environment.TickCount64;
        if (now - _looked < LookEvery) return false;
        _looked = now;
        if (!File.Exists(_call)) return false;
        try
        {
            link = File.ReadAllText(_call);
            File.Delete(_call);
        }
        // Whoever calls has it in his hands: the next look finds it again.
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
        return true;
    }

    /// <summary>Null when somebody else has the data.</summary>
    /// <exception cref="IOException">The folder cannot be written.</exception>
    public static DataLock? Take(string folder)
    {
        string path = PathOf(folder), call = Path.Combine(folder, "call");
        try
        {
            SafeFile.MakeFolder(folder);
            SafeFile.ClearWay(path);
            SafeFile.ClearWay(call);
            var file = SafeFile.Create(path, FileMode.OpenOrCreate, FileShare.None);
            // Tells whoever calls when this start began.
            File.SetLastWriteTimeUtc(file.SafeFileHandle, DateTime.UtcNow);
            // The lock may be there in a folder that takes nothing new.
            SafeFile.Create(call, FileMode.Create).Dispose();
            File.Delete(call);
            return new(file, call);
        }
        catch (IOException e) when (Taken.Contains(e.HResult)) { return null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { throw new IOException($"The game cannot keep anything in {folder}: {e.Message}", e); }
    }

    /// <summary>Has the program that has the data come to the front; false when it doesn't answer.</summary>
    /// <param name="link">The address that this one was started with.</param>
    /// <param name="left">It has ended meanwhile, and the data are free.</param>
    public static bool Call(string folder, string? link, out DataLock? left)
    {
        left = null;
        string call = Path.Combine(folder, "call");
        SafeFile.Write(call, Encoding.UTF8.GetBytes(link ?? ""), lasting: false);
        double age = (DateTime.UtcNow - File.GetLastWriteTimeUtc(PathOf(folder))).TotalMilliseconds;
        for (long end = Environment.TickCount64 + (age is >= 0 and < StartPatience ? StartPatience : Patience); Environment.TickCount64 < end; Thread.Sleep(LookEvery / 4))
        {
            if (!File.Exists(call)) return true;
            left = Take(folder);
            if (left != null) return false;
        }
        return false;
    }

    public void Dispose() => _file.Dispose();

    static string PathOf(string folder) => Path.Combine(folder, "lock");
}
