using System.Security.Cryptography;
using System.Text;

namespace Brimwold.Engine;

/// <summary>
/// What can be computed again but takes long, kept on disk between runs. Losing a file costs nothing but time, so nothing
/// here ever fails: a damaged one is the same as none, and without room on the disk none is written.
/// </summary>
public static class CacheFile
{
    public static string Folder { get; set; } = Path.Combine(SystemFolder(), "Brimwold");

    /// <summary>Null when there is none, or when it was written in another format.</summary>
    public static BinaryReader? Read(string name, string format)
    {
        try
        {
            var bytes = File.ReadAllBytes(Path.Combine(Folder, name));
            const int seal = SHA256.HashSizeInBytes;
            bool whole = bytes.Length >= seal && Seal(format, bytes.AsSpan(seal)).AsSpan().SequenceEqual(bytes.AsSpan(0, seal));
            return whole ? new BinaryReader(new MemoryStream(bytes, seal, bytes.Length - seal)) : null;
        }
        catch (IOException) { return null; }
        catch (UnauthorizedAccessException) { return null; }
    }

    public static void Write(string name, string format, Action<BinaryWriter> write)
    {
        var content = new MemoryStream();
        using (var writer = new BinaryWriter(content, Encoding.UTF8, leaveOpen: true)) write(writer);
        var bytes = content.GetBuffer().AsSpan(0, (int)content.Length);
        var file = Path.Combine(Folder, name);
        // Another process may read or write the same file: it only ever sees a whole one.
        var draft = $"{file}.{Guid.NewGuid():N}";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            using (var stream = File.Create(draft))
            {
                stream.Write(Seal(format, bytes));
                stream.Write(bytes);
            }
            File.Move(draft, file, overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            try { File.Delete(draft); } catch (Exception again) when (again is IOException or UnauthorizedAccessException) { }
        }
    }

    static byte[] Seal(string format, ReadOnlySpan<byte> content)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes(format));
        hash.AppendData(content);
        return hash.GetHashAndReset();
    }

    static string SystemFolder()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        if (OperatingSystem.IsWindows()) return Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData);
        if (OperatingSystem.IsMacOS()) return Path.Combine(home, "Library", "Caches");
        return Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } folder ? folder : Path.Combine(home, ".cache");
    }
}
