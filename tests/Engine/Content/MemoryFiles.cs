/*
 * Keeps content files in a sorted dictionary and tells of each write, so tests can change content
 * without a disk. The dictionary is also the lock, as background loads may read while a test
 * writes.
 */
using System.Security.Cryptography;
using System.Text;

namespace Brimwold.Engine.Tests;

/// <summary>Content files that a test writes itself.</summary>
public sealed class MemoryFiles : IFileSource
{
    readonly SortedDictionary<string, byte[]> _files = new(StringComparer.Ordinal);

    public event Action<string>? Changed;

    public string this[string path] { set => Write(path, Encoding.UTF8.GetBytes(value)); }

    public void Write(string path, byte[] bytes)
    {
        lock (_files) _files[path] = bytes;
        // Raised outside the lock and on the writer's thread: receivers already find the new
        // bytes, and have run when the write returns.
        Changed?.Invoke(path);
    }

    public Stream? Open(string path)
    {
        lock (_files) return _files.TryGetValue(path, out var bytes) ? new MemoryStream(bytes) : null;
    }

    public long Stamp(string path)
    {
        // Taken from the content, so writing equal bytes again keeps the stamp; 0 means no such
        // file.
        lock (_files) return _files.TryGetValue(path, out var bytes) ? BitConverter.ToInt64(SHA256.HashData(bytes)) : 0;
    }

    public IEnumerable<string> List(string folder)
    {
        // Copied under the lock. The added slash keeps "ui" from matching "uix/a".
        lock (_files) return [.. _files.Keys.Where(path => folder.Length == 0 || path.StartsWith(folder.TrimEnd('/') + "/", StringComparison.Ordinal))];
    }
}
