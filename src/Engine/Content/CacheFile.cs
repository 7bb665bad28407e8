using System.Security.Cryptography;
using System.Text;

namespace Brimwold.Engine;

/// <summary>
/// What can be computed again but takes long, kept on disk between runs. Losing a file costs nothing but time, so nothing
/// here ever fails: a damaged one is the same as none, and without room on the disk none is written.
/// </summary>
public static class CacheFile
{
    const int SealSize = SHA256.HashSizeInBytes;

    public static string Folder { get; set; } = Path.Combine(SystemFolder(), "Brimwold");

    /// <summary>Null when there is none, or when it was written in another format.</summary>
    public static BinaryReader? Read(string name, string format)
    {
        try
        {
            var bytes = File.ReadAllBytes(Path.Combine(Folder, name));
            bool whole = bytes.Length >= SealSize && Seal(format, bytes.AsSpan(SealSize)).AsSpan().SequenceEqual(bytes.AsSpan(0, SealSize));
            return whole ? new BinaryReader(new MemoryStream(bytes, SealSize, bytes.Length - SealSize)) : null;
        }
        catch (IOException) { return null; }
        catch (UnauthorizedAccessException) { return null; }
    }

    public static void Write(string name, string format, Action<BinaryWriter> write)
    {
        var content = new MemoryStream();
        content.Write(new byte[SealSize]);
        using (var writer = new BinaryWriter(content, Encoding.UTF8, leaveOpen: true)) write(writer);
        var bytes = content.GetBuffer().AsSpan(0, (int)content.Length);
        Seal(format, bytes[SealSize..]).CopyTo(bytes);
        try { SafeFile.WriteOnce(Path.Combine(Folder, name), bytes, lasting: false); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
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
