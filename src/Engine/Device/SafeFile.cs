using System.Security.Cryptography;

namespace Brimwold.Engine;

/// <summary>
/// Files that are replaced as a whole: after a kill, a full disk or a second process at the same file there is the old one or
/// the new one, never a part of either. Nobody else may read them. May be used from any thread.
/// </summary>
public static class SafeFile
{
    const UnixFileMode OwnFile = UnixFileMode.UserRead | UnixFileMode.UserWrite, OwnFolder = OwnFile | UnixFileMode.UserExecute;

    /// <summary>So much of the disk is held for the day on which it is full: what was won last has to be written then.</summary>
    const int Room = 256 * 1024;

    /// <summary>What Linux, macOS and Windows say of a disk that is full, or of the part of it that somebody may fill.</summary>
    static readonly int[] Full = [28, 69, 122, unchecked((int)0x80070027), unchecked((int)0x80070070)];

    static int _count;
    static string? _room;

    /// <summary>Holds room in the folder of the player. Null: nowhere.</summary>
    internal static void HoldRoom(string? folder)
    {
        _room = folder == null ? null : Path.Combine(folder, "room");
        if (_room == null || new FileInfo(_room) is { Exists: true, Length: >= Room }) return;
        // Some disks keep no room for zeros.
        try { WriteOnce(_room, RandomNumberGenerator.GetBytes(Room), lasting: false); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    /// <param name="lasting">Waits until it is on the disk, so that it outlives a power cut.</param>
    /// <exception cref="IOException">It could not be written; the old file is still there.</exception>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool lasting = true)
    {
        while (true)
            try
            {
                WriteOnce(path, bytes, lasting);
                return;
            }
            catch (IOException e) when (Full.Contains(e.HResult) && GiveRoom(bytes.Length)) { }
    }

    /// <summary>False when none is left.</summary>
    static bool GiveRoom(int length)
    {
        try
        {
            if (_room == null || !File.Exists(_room)) return false;
            using var room = File.OpenHandle(_room, access: FileAccess.Write, share: FileShare.ReadWrite);
            long left = RandomAccess.GetLength(room);
            RandomAccess.SetLength(room, Math.Max(left - Math.Max(length, 4096), 0));
            return left > 0;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
    }

    /// <summary>Leaves the held room to what must not be lost.</summary>
    internal static void WriteOnce(string path, ReadOnlySpan<byte> bytes, bool lasting)
    {
        string temporary = BesideOf(path);
        try
        {
            using (var file = Create(temporary))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: lasting);
            }
            Replace(temporary, path);
        }
        catch
        {
            File.Delete(temporary);
            throw;
        }
    }

    /// <summary>Nobody else may look into it. On Windows it has the rights of the player's other folders.</summary>
    public static void MakeFolder(string path)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(path);
        else Directory.CreateDirectory(path, OwnFolder);
    }

    /// <summary>Takes from others the rights to a folder that they could once read, with all that is in it.</summary>
    /// <exception cref="UnauthorizedAccessException">Something in it belongs to somebody else.</exception>
    public static void Close(string folder)
    {
        if (OperatingSystem.IsWindows() || !Directory.Exists(folder)) return;
        File.SetUnixFileMode(folder, OwnFolder);
        var all = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };
        foreach (var inner in new DirectoryInfo(folder).EnumerateFileSystemInfos("*", all))
            try { inner.UnixFileMode = inner is DirectoryInfo ? OwnFolder : OwnFile; }
            // The game that is open already writes here, and has moved it.
            catch (FileNotFoundException) { }
    }

    /// <summary>A file that only the user of the computer may read.</summary>
    public static FileStream Create(string path, FileMode mode = FileMode.CreateNew, FileShare share = FileShare.Read)
    {
        var options = new FileStreamOptions { Mode = mode, Access = FileAccess.Write, Share = share };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnFile;
        return new(path, options);
    }

    /// <summary>Where the new file can be written until it is whole. Its folder is there afterwards.</summary>
    internal static string BesideOf(string path)
    {
        string folder = Path.GetDirectoryName(Path.GetFullPath(path))!;
        MakeFolder(folder);
        return Path.Combine(folder, $"{Path.GetFileName(path)}.{Environment.ProcessId}-{Interlocked.Increment(ref _count)}.tmp");
    }

    /// <summary>Puts the new file in place, and removes what a kill has left beside it.</summary>
    internal static void Replace(string temporary, string path)
    {
        File.Move(temporary, path, overwrite: true);
        // By the clock that stamps the files: the program's own may just have been set, and others are writing here.
        var old = File.GetLastWriteTimeUtc(path).AddMinutes(-1);
        foreach (var left in Directory.EnumerateFiles(Path.GetDirectoryName(temporary)!, Path.GetFileName(path) + ".*.tmp"))
            if (File.GetLastWriteTimeUtc(left) < old) File.Delete(left);
    }

    /// <summary>Sets aside what has taken the place of a file: a folder, or a link to something that is gone.</summary>
    public static void ClearWay(string path)
    {
        if (Directory.Exists(path) || File.Exists(path) && File.ResolveLinkTarget(path, returnFinalTarget: true) is { Exists: false }) SetAside(path);
    }

    /// <summary>Renames a damaged file, so that it can be looked at and does not stand in the way; empty when there is none, null if that fails.</summary>
    public static string? SetAside(string path)
    {
        if (!Path.Exists(path)) return "";
        string aside = path + ".damaged";
        for (int i = 2; Path.Exists(aside); i++) aside = $"{path}.damaged{i}";
        // Moves files, too.
        try { Directory.Move(path, aside); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
        return aside;
    }
}
