using Microsoft.Win32.SafeHandles;

namespace Brimwold.Server;

/// <summary>Files and folders that only the user of the computer may open. On Windows those of his own folder are so already.</summary>
static class OwnFile
{
    const UnixFileMode File = UnixFileMode.UserRead | UnixFileMode.UserWrite, Folder = File | UnixFileMode.UserExecute;

    public static void MakeFolder(string path)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(path);
        else Directory.CreateDirectory(path, Folder);
    }

    /// <summary>Empty when it is new. SQLite gives the same rights to the log beside it.</summary>
    public static void Prepare(string path)
    {
        ClearWay(path);
        if (OperatingSystem.IsWindows()) return;
        // Whoever opens a database and closes it takes the locks of SQLite away.
        if (!System.IO.File.Exists(path)) new FileStream(path, new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, UnixCreateMode = File }).Dispose();
        else
            try { System.IO.File.SetUnixFileMode(path, File); }
            // On a disk without owners it has the rights of the disk.
            catch (UnauthorizedAccessException) { }
    }

    /// <summary>The old file or the new one is there, never a part.</summary>
    public static void Write(string path, byte[] bytes)
    {
        string next = path + ".new";
        System.IO.File.Delete(next);
        Prepare(next);
        using (SafeFileHandle file = System.IO.File.OpenHandle(next, FileMode.OpenOrCreate, FileAccess.Write))
        {
            RandomAccess.Write(file, bytes, 0);
            RandomAccess.FlushToDisk(file);
        }
        ClearWay(path);
        System.IO.File.Move(next, path, overwrite: true);
    }

    /// <summary>Sets aside a folder or a dead link in the place of a file.</summary>
    public static void ClearWay(string path)
    {
        if (Path.Exists(path) && !Rescue.IsFile(path)) Rescue.SetAside(path, "damaged", "");
    }
}
