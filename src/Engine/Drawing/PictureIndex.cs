using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Brimwold.Engine;

/// <summary>A picture file as far as it is known without drawing it.</summary>
/// <param name="Hash">Of the whole content.</param>
/// <param name="Head">The content up to the end of the root element.</param>
sealed record PictureFile(string Path, long Stamp, string Hash, string Head);

/// <summary>What is known of all picture files, kept between runs: only files that changed are read.</summary>
static class PictureIndex
{
    const string Name = "pictures.index", Format = "1";

    static readonly ConcurrentDictionary<string, PictureFile> Known = new();
    static readonly Lazy<bool> ReadOnce = new(ReadKnown);

    public static bool IsPicture(string path) => path.StartsWith("art/", StringComparison.Ordinal) && path.EndsWith(".svg", StringComparison.Ordinal);

    /// <param name="keep">Writes what was found for the next run.</param>
    public static PictureFile[] Read(IFileSource files, bool keep)
    {
        _ = ReadOnce.Value;
        var paths = files.List("art").Where(IsPicture).ToArray();
        var all = new PictureFile[paths.Length];
        int changed = 0;
        Parallel.For(0, paths.Length, i =>
        {
            long stamp = files.Stamp(paths[i]);
            if (Known.TryGetValue(paths[i], out var known) && known.Stamp == stamp) all[i] = known;
            else
            {
                Known[paths[i]] = all[i] = Read(files, paths[i]);
                Interlocked.Increment(ref changed);
            }
        });
        if (keep && changed > 0) Write(all);
        return all;
    }

    public static PictureFile Read(IFileSource files, string path)
    {
        long stamp = files.Stamp(path);
        var bytes = files.ReadBytes(path) ?? [];
        return new(path, stamp, Convert.ToHexString(SHA256.HashData(bytes)), Head(bytes));
    }

    static string Head(ReadOnlySpan<byte> bytes)
    {
        int root = Math.Max(bytes.IndexOf("<svg"u8), 0), end = bytes[root..].IndexOf((byte)'>');
        return Encoding.UTF8.GetString(end < 0 ? bytes : bytes[..(root + end + 1)]).TrimStart('\uFEFF');
    }

    static bool ReadKnown()
    {
        using var reader = CacheFile.Read(Name, Format);
        for (int count = reader?.ReadInt32() ?? 0; count > 0; count--)
        {
            var file = new PictureFile(reader!.ReadString(), reader.ReadInt64(), reader.ReadString(), reader.ReadString());
            Known[file.Path] = file;
        }
        return true;
    }

    static void Write(PictureFile[] all) => CacheFile.Write(Name, Format, writer =>
    {
        writer.Write(all.Length);
        foreach (var file in all)
        {
            writer.Write(file.Path);
            writer.Write(file.Stamp);
            writer.Write(file.Hash);
            writer.Write(file.Head);
        }
    });
}
