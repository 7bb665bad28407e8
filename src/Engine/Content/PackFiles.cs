using System.IO.Compression;

namespace Brimwold.Engine;

/// <summary>The content in one file, as releases carry it: an ordinary zip archive.</summary>
public sealed class PackFiles : IFileSource, IDisposable
{
    readonly ZipArchive _archive;
    readonly SortedDictionary<string, ZipArchiveEntry> _entries = new(StringComparer.Ordinal);

    /// <exception cref="IOException">The file is missing or damaged.</exception>
    public PackFiles(string file) : this(File.OpenRead(file), file) { }

    /// <param name="pack">Closed with this object.</param>
    /// <exception cref="IOException">It is damaged.</exception>
    public PackFiles(Stream pack, string name)
    {
        try
        {
            _archive = new(pack, ZipArchiveMode.Read);
            foreach (var entry in _archive.Entries) _entries[entry.FullName] = entry;
        }
        catch (InvalidDataException e)
        {
            pack.Dispose();
            throw new IOException($"{name}: {e.Message}", e);
        }
    }

    /// <summary>It stays as it was written.</summary>
    public event Action<string>? Changed { add { } remove { } }

    /// <summary>Packs all files but the notes for those who make them.</summary>
    public static void Write(string file, IFileSource files)
    {
        var paths = files.List("").Where(path => !path.EndsWith(".md", StringComparison.Ordinal)).ToArray();
        using var archive = new ZipArchive(File.Create(file), ZipArchiveMode.Create);
        foreach (var path in paths)
        {
            // Sounds are packed already, and music is read while it plays.
            var entry = archive.CreateEntry(path, path.EndsWith(".ogg", StringComparison.Ordinal) ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
            // The same content makes the same pack.
            entry.LastWriteTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
            using var target = entry.Open();
            target.Write(files.ReadBytes(path));
        }
    }

    public Stream? Open(string path)
    {
        if (!_entries.TryGetValue(path, out var entry)) return null;
        byte[] bytes;
        try
        {
            bytes = new byte[entry.Length];
            // The archive has one place at which it reads.
            lock (_archive)
            {
                using var stream = entry.Open();
                stream.ReadExactly(bytes);
            }
        }
        catch (Exception e) when (e is InvalidDataException or EndOfStreamException or OverflowException)
        {
            Log.Error(new Problem(path, 0, 0, e.Message).ToString());
            return null;
        }
        return new MemoryStream(bytes);
    }

    public IEnumerable<string> List(string folder) =>
        folder.Length == 0 ? _entries.Keys : _entries.Keys.Where(path => path.StartsWith(folder.TrimEnd('/') + "/", StringComparison.Ordinal));

    public long Stamp(string path) => _entries.TryGetValue(path, out var entry) ? entry.Crc32 + (entry.Length << 32) : 0;

    public void Dispose() => _archive.Dispose();
}
