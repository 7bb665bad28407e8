namespace Brimwold;

/// <summary>Writes a text as the number of its bytes, in two bytes, and the bytes. None is an empty one.</summary>
public class FileBinaryWriter(Stream output) : BinaryWriter(output, Scratch.Utf8)
{
    /// <exception cref="ArgumentException">Its bytes cannot be counted in two.</exception>
    public override void Write(string? value)
    {
        int count = CountBytes(value);
        if (count > ushort.MaxValue) throw new ArgumentException($"a text of {count} bytes is too long for a record", nameof(value));
        Write((ushort)count);
        Write(Scratch.Utf8.GetBytes(value ?? ""));
    }

    protected virtual int CountBytes(string? value) => Scratch.Utf8.GetByteCount(value ?? "");
}

/// <summary>Here a text that is none is an error.</summary>
public sealed class CustomBinaryWriter(Stream output) : FileBinaryWriter(output)
{
    protected override int CountBytes(string? value) => Scratch.Utf8.GetByteCount(value!);
}

/// <summary>Reads what <see cref="FileBinaryWriter"/> has written.</summary>
public class FileBinaryReader(Stream input) : BinaryReader(input, Scratch.Utf8)
{
    /// <exception cref="EndOfStreamException">It ends within the text.</exception>
    public override string ReadString()
    {
        int count = ReadUInt16();
        byte[] bytes = ReadBytes(count);
        return bytes.Length == count ? Scratch.Utf8.GetString(bytes) : throw new EndOfStreamException();
    }
}

public sealed class CustomBinaryReader(Stream input) : FileBinaryReader(input);
