using System.Text;

namespace Brimwold.Engine;

/// <summary>Keeps a second program away from the player's data: each would write over what the other has saved.</summary>
sealed class DataLock : IDisposable
{
    const int Patience = 3000, LookEvery = 200;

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

    /// <param name="isTaken">Somebody else has the data. Without a lock and without him the folder cannot be written.</param>
    public static DataLock? Take(string folder, out bool isTaken)
    {
        string path = Path.Combine(folder, "lock"), call = Path.Combine(folder, "call");
        isTaken = false;
        try
        {
            SafeFile.MakeFolder(folder);
            SafeFile.ClearWay(path);
            SafeFile.ClearWay(call);
            var file = SafeFile.Create(path, FileMode.OpenOrCreate, FileShare.None);
            File.Delete(call);
            return new(file, call);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            isTaken = e is IOException && File.Exists(path);
            return null;
        }
    }

    /// <summary>Has the program that has the data come to the front; false when it doesn't answer.</summary>
    public static bool Call(string folder, string? link)
    {
        string call = Path.Combine(folder, "call");
        try { SafeFile.Write(call, Encoding.UTF8.GetBytes(link ?? ""), lasting: false); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
        return SpinWait.SpinUntil(() => !File.Exists(call), Patience);
    }

    public void Dispose() => _file.Dispose();
}
