namespace Brimwold;

/// <summary>A pack that is open. Its assets are files by their names.</summary>
public sealed class AssetBundle(string name, PackFiles files) : IDisposable
{
    public string Name { get; } = name;

    /// <summary>Null without such an asset, or when the pack was closed meanwhile. From any thread.</summary>
    public byte[]? Load(string asset)
    {
        try { return files.ReadBytes(asset); }
        catch (ObjectDisposedException) { return null; }
    }

    public void Dispose() => files.Dispose();

    /// <param name="offset">Where the pack begins in its file.</param>
    /// <returns>Null when it is missing or damaged. From any thread.</returns>
    internal static AssetBundle? Open(string name, string path, int offset)
    {
        try
        {
            // In memory, so that the file can be replaced.
            byte[] bytes = File.ReadAllBytes(path);
            return new(name, new PackFiles(new MemoryStream(bytes, offset, bytes.Length - offset), path));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException) { return null; }
    }
}
