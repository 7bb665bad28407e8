using Brimwold.Server;

namespace Brimwold.Game.Tests;

/// <summary>While this lives, the disk of the player is full: the small one that "tools/break disk" makes, or else one that the server plays.</summary>
sealed class FullDisk : IDisposable
{
    static readonly string? Disk = Environment.GetEnvironmentVariable("BREAK_DISK");

    readonly Switches _server;

    /// <param name="room">So many bytes are left. Without a disk of its own there are none.</param>
    public FullDisk(Switches server, int room)
    {
        _server = server;
        if (Disk == null)
        {
            server.DiskFull = true;
            return;
        }
        string kept = Filling + ".kept";
        File.WriteAllBytes(kept, new byte[room]);
        try
        {
            using var filling = new FileStream(Filling, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
            while (true) filling.Write(new byte[4096]);
        }
        catch (IOException) { File.Delete(kept); }
    }

    static string Filling => Path.Combine(Disk!, "filling");

    public void Dispose()
    {
        _server.DiskFull = false;
        if (Disk != null) File.Delete(Filling);
    }
}
