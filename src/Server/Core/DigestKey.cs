using System.Security.Cryptography;
using System.Text;

namespace Brimwold.Server;

/// <summary>
/// Makes digests of what could be found out by trying, such as a phone number. The key lies in a file of its own and in a copy: without it
/// nobody who signs in by phone finds his account.
/// </summary>
sealed class DigestKey
{
    const int Length = 32;

    readonly byte[] _key = RandomNumberGenerator.GetBytes(Length);

    /// <param name="folder">Null: it lives as long as the process.</param>
    public DigestKey(string? folder)
    {
        if (folder == null) return;
        string[] files = [Path.Combine(folder, "server.key"), Path.Combine(folder, "server.copy.key")];
        var known = files.Select(Read).ToList();
        _key = known.Find(key => key != null) ?? _key;
        for (int i = 0; i < files.Length; i++)
            if (known[i] == null || !known[i].AsSpan().SequenceEqual(_key)) OwnFile.Write(files[i], [.. _key, .. BitConverter.GetBytes(DatabaseFile.Digest(_key))]);
    }

    public string Seal(string digest) => Convert.ToHexStringLower(HMACSHA256.HashData(_key, Encoding.ASCII.GetBytes(digest)));

    /// <summary>Null when there is none, or not what was written.</summary>
    static byte[]? Read(string path)
    {
        try
        {
            return File.Exists(path) && File.ReadAllBytes(path) is { Length: Length + sizeof(long) } bytes && DatabaseFile.Digest(bytes[..Length]) == BitConverter.ToInt64(bytes, Length)
                ? bytes[..Length] : null;
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { return null; }
    }
}
