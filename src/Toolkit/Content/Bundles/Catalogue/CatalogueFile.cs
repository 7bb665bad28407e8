using System.Diagnostics.CodeAnalysis;

namespace Brimwold;

/// <summary>A catalogue that is kept as a file. One that cannot be read counts as none.</summary>
public abstract class CatalogueFile<T> where T : CatalogueFile<T>, ICatalogueFile<T>
{
    public static bool ReadFromFile(string path, [NotNullWhen(true)] out T? info)
    {
        info = null;
        return File.Exists(path) && ReadFromBytes(File.ReadAllBytes(path), out info);
    }

    public static bool ReadFromBytes(byte[]? bytes, [NotNullWhen(true)] out T? info)
    {
        using var stream = new MemoryStream(bytes ?? []);
        return ReadFromStream(stream, out info);
    }

    public static bool ReadFromStream(Stream stream, [NotNullWhen(true)] out T? info)
    {
        try { info = T.From(Nrbf.Read(stream)); }
        catch (InvalidDataException failure)
        {
            GLog.LogError("{0}: {1}", typeof(T).Name, failure.Message);
            info = null;
        }
        return info != null;
    }

    /// <summary>After a failure the old file is still there.</summary>
    public static void WriteToFile(string path, T info)
    {
        info.BeforeWriting();
        using var stream = new MemoryStream();
        Nrbf.Write(stream, info.ToRecord());
        SafeFile.Write(path, stream.ToArray());
    }

    private protected virtual void BeforeWriting() { }
}

public interface ICatalogueFile<T>
{
    internal static abstract T From(NrbfObject record);
    internal NrbfObject ToRecord();
}
