/*
 * Puts a format number before whatever a subclass writes, and takes it off again before the
 * subclass reads. buildPacket goes through WriteToStream to OnWriteToStream; ReadFromStream sets
 * Version first, so that OnReadFromStream can choose by it. Reading and writing here leave IsDirty
 * alone, so the caller has to set it and clear it.
 */
namespace Brimwold;

/// <summary>A record that writes itself, field by field, behind the number of its format.</summary>
public abstract class FileStreamBase
{
    const uint CurrentVersion = 12;

    public bool IsDirty { get; private set; }

    /// <summary>The format that it was read in.</summary>
    public uint Version { get; private set; }

    protected abstract void OnInit();
    protected abstract void OnReadFromStream(FileBinaryReader reader);
    protected abstract void OnWriteToStream(FileBinaryWriter writer);

    public virtual byte[] buildPacket()
    {
        using var stream = new MemoryStream();
        WriteToStream(new FileBinaryWriter(stream));
        return stream.ToArray();
    }

    public void SetDirty() => IsDirty = true;
    public void SetClean() => IsDirty = false;
    public void Init() => OnInit();

    /// <summary>For one that has no file yet.</summary>
    public void CreateFile() => OnInit();

    public void ReadFromStream(byte[]? bytes)
    {
        // Null or empty bytes leave Version and the fields as they were; OnInit is not called
        // instead.
        if (bytes is not { Length: > 0 }) return;
        using var reader = new FileBinaryReader(new MemoryStream(bytes));
        Version = reader.ReadUInt32();
        OnReadFromStream(reader);
    }

    public void WriteToStream(FileBinaryWriter writer)
    {
        // Even a record read in an older Version goes out under CurrentVersion, so OnWriteToStream
        // must write the newest layout.
        writer.Write(CurrentVersion);
        OnWriteToStream(writer);
    }

    public static void debug(string value, params object?[] args) => GLog.Log("eFile " + value, args);
    public static void debugerror(string value, params object?[] args) => GLog.LogError("eFile " + value, args);
}
