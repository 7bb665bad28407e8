namespace Brimwold;

/// <summary>A file whose bytes are all changed by one key. Reading and writing are the same.</summary>
public sealed class EncryptionStream : FileStream
{
    byte _encryptionKey;

    public EncryptionStream(string path, FileMode mode) : base(path, mode) { }
    public EncryptionStream(string path, FileMode mode, FileAccess access, FileShare share, int bufferSize, bool useAsync) : base(path, mode, access, share, bufferSize, useAsync) { }

    public void SetEncrytionKey(byte key) => _encryptionKey = key;

    public override int ReadByte() => base.ReadByte() is >= 0 and var value ? value ^ _encryptionKey : -1;
    public override void WriteByte(byte value) => base.WriteByte((byte)(value ^ _encryptionKey));

    // All other ways to read and write lead through these two.
    public override int Read(byte[] buffer, int offset, int count)
    {
        int read = base.Read(buffer, offset, count);
        Change(buffer.AsSpan(offset, read));
        return read;
    }

    public override void Write(byte[] buffer, int offset, int count)
    {
        // What belongs to the caller stays as it is.
        byte[] copy = buffer.AsSpan(offset, count).ToArray();
        Change(copy);
        base.Write(copy, 0, count);
    }

    void Change(Span<byte> bytes)
    {
        foreach (ref byte value in bytes) value ^= _encryptionKey;
    }
}
