using System.Buffers.Binary;

namespace Brimwold.Engine;

/// <summary>What an Ogg Vorbis file tells of itself, without decoding anything.</summary>
/// <param name="Samples">Of each channel.</param>
readonly record struct VorbisHeader(int Channels, int Rate, long Samples)
{
    // Where a page has the number of the last sample in it, and where the first one has its content.
    const int Position = 6, Content = 28;

    /// <exception cref="ContentException">It is another kind of file, or nothing that can be played.</exception>
    public static VorbisHeader Read(string name, ReadOnlySpan<byte> file)
    {
        int last = file.LastIndexOf("OggS"u8);
        if (!file.StartsWith("OggS"u8) || file.Length < Content + 16 || !file[Content..].StartsWith("\u0001vorbis"u8) || last + Position + 8 > file.Length)
            throw new ContentException(new(name, 0, 0, "no Ogg Vorbis file"));
        var header = new VorbisHeader(
            file[Content + 11],
            BinaryPrimitives.ReadInt32LittleEndian(file[(Content + 12)..]),
            BinaryPrimitives.ReadInt64LittleEndian(file[(last + Position)..]));
        return header is { Channels: 1 or 2, Rate: > 0, Samples: > 0 } ? header
            : throw new ContentException(new(name, 0, 0, $"no sound that can be played: {header.Channels} channels, {header.Samples} samples"));
    }
}
