using System.Buffers.Binary;
using NVorbis;

namespace Brimwold.Engine;

/// <summary>
/// A sound or a piece of music. Several takes of one sound, <c>Yawn1.ogg</c>, <c>Yawn2.ogg</c> and so on, are one clip by the name
/// <c>Yawn</c>: it plays them in turn.
/// </summary>
public sealed class AudioClip : IAsset<AudioClip>
{
    /// <summary>Longer clips are decoded while they play.</summary>
    const float LongestWhole = 10;

    readonly string _name;
    readonly byte[] _file;
    readonly AudioClip[] _takes;
    int _nextTake;
    Task<float[]>? _decoding;
    bool _failed;

    AudioClip(string name, byte[] file)
    {
        (_name, _file, _takes) = (name, file, [this]);
        (Channels, Rate, long samples) = ReadHeader();
        Length = samples / (float)Rate;
    }

    AudioClip(string name, AudioClip[] takes)
    {
        (_name, _file, _takes) = (name, [], takes);
        Length = takes.Max(take => take.Length);
    }

    /// <summary>In seconds; of several takes the longest.</summary>
    public float Length { get; }

    internal int Channels { get; }
    internal int Rate { get; }
    internal bool IsLong => Length > LongestWhole;

    /// <summary>It can be heard. The first question sets the decoding going.</summary>
    internal bool IsReady => IsLong || (_decoding ??= Task.Run(Decode)).IsCompleted;
    internal float[] Samples => _decoding!.Result;

    public static AudioClip? Read(string path)
    {
        if (ReadFile(path) is { } clip) return clip;
        var takes = new List<AudioClip>();
        while (ReadFile($"{path}{takes.Count + 1}") is { } take) takes.Add(take);
        return takes.Count > 0 ? new(path, [.. takes]) : null;
    }

    internal AudioClip NextTake() => _takes[_nextTake++ % _takes.Length];
    internal VorbisReader Open() => new(new MemoryStream(_file));

    /// <summary>A clip that breaks while it is decoded is told once, and silent.</summary>
    internal void Fail(Exception e)
    {
        if (!_failed) Log.Error(new Problem(_name, 0, 0, $"damaged sound: {e.Message}").ToString());
        _failed = true;
    }

    static AudioClip? ReadFile(string path) =>
        Assets.Files?.ReadBytes(path + ".ogg") is { } file ? new(path + ".ogg", file) : null;

    float[] Decode()
    {
        try
        {
            using var vorbis = Open();
            var samples = new float[vorbis.TotalSamples * vorbis.Channels];
            for (int count = 0, read; count < samples.Length; count += read)
                if ((read = vorbis.ReadSamples(samples, count, samples.Length - count)) == 0) throw new InvalidDataException("it ends too early");
            return samples;
        }
        catch (Exception e)
        {
            Fail(e);
            return [];
        }
    }

    /// <summary>The first page of the file tells the form of the samples, the last one their number: no need to decode anything.</summary>
    (int Channels, int Rate, long Samples) ReadHeader()
    {
        int last = _file.AsSpan().LastIndexOf("OggS"u8);
        if (!_file.AsSpan().StartsWith("OggS"u8) || _file.AsSpan(0, Math.Min(64, _file.Length)).IndexOf("\u0001vorbis"u8) is not (> 0 and var start) || last + 14 > _file.Length)
            throw new ContentException(new(_name, 0, 0, "no Ogg Vorbis file"));
        var (channels, rate) = (_file[start + 11], BinaryPrimitives.ReadInt32LittleEndian(_file.AsSpan(start + 12)));
        long samples = BinaryPrimitives.ReadInt64LittleEndian(_file.AsSpan(last + 6));
        if (channels is not (1 or 2) || rate <= 0 || samples <= 0) throw new ContentException(new(_name, 0, 0, $"no sound that can be played: {channels} channels, {samples} samples"));
        return (channels, rate, samples);
    }
}
