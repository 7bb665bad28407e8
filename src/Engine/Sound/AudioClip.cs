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

    readonly byte[] _file;
    readonly VorbisHeader _header;
    readonly AudioClip[] _takes;
    int _nextTake;
    Task<float[]>? _decoding;
    volatile bool _failed;

    AudioClip(string name, byte[] file)
    {
        (Name, _file, _takes) = (name, file, [this]);
        _header = VorbisHeader.Read(name, file);
        Length = _header.Samples / (float)_header.Rate;
    }

    AudioClip(string name, AudioClip[] takes)
    {
        (Name, _file, _takes) = (name, [], takes);
        Length = takes.Max(take => take.Length);
    }

    /// <summary>In seconds; of several takes the longest.</summary>
    public float Length { get; }

    /// <summary>Path of its file; of several takes the common one.</summary>
    internal string Name { get; }
    internal int Channels => _header.Channels;
    internal int Rate => _header.Rate;
    internal bool IsLong => Length > LongestWhole;

    /// <summary>It can be heard. The first question sets the decoding going.</summary>
    internal bool IsReady => !_failed && (IsLong || (_decoding ??= Task.Run(DecodeOrFail)).IsCompleted);

    /// <summary>All of them; those of two channels alternate. Waits until it is ready.</summary>
    internal float[] Samples => (_decoding ??= Task.Run(DecodeOrFail)).Result;

    public static AudioClip? Read(string path)
    {
        if (ReadFile(path) is { } clip) return clip;
        var takes = new List<AudioClip>();
        while (ReadFile($"{path}{takes.Count + 1}") is { } take) takes.Add(take);
        return takes.Count > 0 ? new(path, [.. takes]) : null;
    }

    /// <summary>Looks for damage, which otherwise only shows when the clip plays.</summary>
    public Problem? Check()
    {
        try
        {
            foreach (var take in _takes) take.Decode();
            return null;
        }
        catch (Exception e) { return Damage(e); }
    }

    internal AudioClip NextTake() => _takes[_nextTake++ % _takes.Length];
    internal VorbisReader Open() => new(new MemoryStream(_file));

    /// <summary>A clip that turns out to be damaged while it plays is told once, and silent.</summary>
    internal void Fail(Exception e)
    {
        if (!_failed) Log.Error(Damage(e).ToString());
        _failed = true;
    }

    static AudioClip? ReadFile(string path) =>
        Assets.Files?.ReadBytes(path + ".ogg") is { } file ? new(path + ".ogg", file) : null;

    Problem Damage(Exception e) => new(Name, 0, 0, $"damaged sound: {e.Message}");

    float[] DecodeOrFail()
    {
        try { return Decode(); }
        catch (Exception e)
        {
            Fail(e);
            return [];
        }
    }

    float[] Decode()
    {
        using var vorbis = Open();
        var samples = new float[_header.Samples * Channels];
        for (int count = 0, read; count < samples.Length; count += read)
        {
            read = vorbis.ReadSamples(samples, count, samples.Length - count);
            if (read == 0) throw new InvalidDataException("it ends too early");
        }
        return samples;
    }
}
