/*
 * Keeps two writers over memory for reuse, one plain and one a CustomBinaryWriter, each with a
 * Scratch of its own. Reading Writer empties the stream and begins a message; MemoryWriter and
 * CacheStream reach the same pair without emptying it. Take the bytes out of CacheStream before
 * Writer is read again.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Brimwold;

/// <summary>A stream in memory that is used again and again. One user at a time, on the main thread.</summary>
[SuppressMessage("Design", "CA1001", Justification = "A stream in memory holds nothing that must be freed")]
sealed class Scratch
{
    public static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);

    public readonly MemoryStream Stream = new();
    public readonly FileBinaryWriter MemoryWriter;

    public Scratch(Func<Stream, FileBinaryWriter> write) => MemoryWriter = write(Stream);

    /// <summary>What was written before is gone.</summary>
    public FileBinaryWriter Begin()
    {
        // Length 0 also brings the position back to 0, while the capacity stays, so the next
        // message needs no new array.
        Stream.SetLength(0);
        return MemoryWriter;
    }
}

public static class FileBuffer
{
    static readonly Scratch _scratch = new(static stream => new FileBinaryWriter(stream));

    public static MemoryStream CacheStream => _scratch.Stream;
    public static FileBinaryWriter MemoryWriter => _scratch.MemoryWriter;
    public static Encoding Encoding => Scratch.Utf8;
    /// <summary>
    /// Each read drops what was written, so fetch it once for a message and hold on to the result.
    /// </summary>
    public static FileBinaryWriter Writer => _scratch.Begin();
}

public static class ProtocolBuffer
{
    static readonly Scratch _scratch = new(static stream => new CustomBinaryWriter(stream));

    public static MemoryStream CacheStream => _scratch.Stream;
    public static FileBinaryWriter MemoryWriter => _scratch.MemoryWriter;
    public static Encoding Encoding => Scratch.Utf8;
    public static FileBinaryWriter Writer => _scratch.Begin();
}
