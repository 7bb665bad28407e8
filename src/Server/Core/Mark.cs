using Microsoft.Win32.SafeHandles;

namespace Brimwold.Server;

/// <summary>
/// Tells beside the database how many changes it holds: SQLite takes a log that was cut off for a whole one. It is written after each change
/// and left to the system, so it costs no time; after a kill or a power cut it may tell of too few, never of too many.
/// </summary>
sealed class Mark : IDisposable
{
    const int Length = 2 * sizeof(long);

    readonly SafeFileHandle? _file;

    /// <summary>Without a place for it the game goes on.</summary>
    public Mark(string path)
    {
        try
        {
            OwnFile.Prepare(path);
            _file = File.OpenHandle(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>0 when it is new or damaged.</summary>
    public long Read()
    {
        var bytes = new byte[Length];
        if (_file == null || RandomAccess.Read(_file, bytes, 0) < Length) return 0;
        long changes = BitConverter.ToInt64(bytes);
        return DatabaseFile.Digest(changes) == BitConverter.ToInt64(bytes, sizeof(long)) ? changes : 0;
    }

    public void Write(long changes)
    {
        if (_file == null) return;
        try { RandomAccess.Write(_file, [.. BitConverter.GetBytes(changes), .. BitConverter.GetBytes(DatabaseFile.Digest(changes))], 0); }
        // The old number stays: it asks for less.
        catch (IOException) { }
    }

    public void Dispose() => _file?.Dispose();
}
