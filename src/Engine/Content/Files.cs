namespace Brimwold.Engine;

/// <summary>The content as files with paths like "ui/Window/Mask.xml": a folder of sources, or a pack.</summary>
public interface IFileSource
{
    /// <summary>Null when there is no such file. May be called from any thread.</summary>
    Stream? Open(string path);

    /// <summary>Paths of all files below a folder, in ordinal order.</summary>
    IEnumerable<string> List(string folder);

    /// <summary>Another number whenever the content of the file may be another; much cheaper than reading it. From any thread.</summary>
    long Stamp(string path);

    /// <summary>A file changed while the program runs; told on the main thread. A pack never changes.</summary>
    event Action<string>? Changed;
}

public static class FileSources
{
    public static string? ReadText(this IFileSource files, string path)
    {
        using var stream = files.Open(path);
        if (stream == null) return null;
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }

    public static byte[]? ReadBytes(this IFileSource files, string path)
    {
        using var stream = files.Open(path);
        if (stream == null) return null;
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }
}
