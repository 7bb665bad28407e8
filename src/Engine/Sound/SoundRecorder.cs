namespace Brimwold.Engine;

/// <summary>
/// Mixes what the game plays into a file, by the clock of the game and without a sound card, and measures it: all together, all but the
/// music, the sources of each priority, and each sound by itself.
/// </summary>
public sealed class SoundRecorder : IDisposable
{
    const int Rate = Loudness.Rate, Header = 44;

    /// <summary>The same take again within so many seconds is heard as one that is too loud.</summary>
    const double AtOnce = .05;

    const int Music = 0;

    readonly string _path;
    readonly BinaryWriter _file;
    readonly Loudness _all = new(), _effects = new();
    readonly SortedDictionary<int, Part> _parts = [];
    readonly Dictionary<string, Part> _sounds = [];
    double _seconds;
    int _cut;

    public SoundRecorder(string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        (_path, _file) = (path, new(File.Create(path, 1 << 16)));
        _file.Write(new byte[Header]);
    }

    /// <summary>Adds the last update.</summary>
    public void Step()
    {
        _seconds += Time.UnscaledDelta;
        int count = (int)MathF.Round(Time.UnscaledDelta * Rate);
        float[] mix = new float[count * 2], effects = new float[count * 2];
        foreach (var source in Sounds.Heard)
        {
            Add(source, _parts, source.Priority, count);
            Add(source, _sounds, source.Clip!.Name, count);
        }
        foreach (var (priority, part) in _parts)
        {
            var samples = part.Samples(count);
            for (int i = 0; i < mix.Length; i++)
            {
                mix[i] += samples[i];
                if (priority != Music) effects[i] += samples[i];
            }
        }
        foreach (var part in _parts.Values.Concat(_sounds.Values)) part.Measure(count);
        _all.Add(mix);
        _effects.Add(effects);
        foreach (float sample in mix)
        {
            if (Math.Abs(sample) > 1) _cut++;
            _file.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
        }
    }

    /// <summary>Finishes the file.</summary>
    /// <returns>What was measured, a line for each priority and for each sound.</returns>
    public string Finish()
    {
        WriteHeader();
        var lines = _parts.Select(part =>
            $"\n  priority {part.Key,3}: {part.Value.Loudness}, {part.Value.Begun * 60 / _seconds:0} a minute, {part.Value.Doubled * 60 / _seconds:0} of them at once with an equal one");
        // The last ones may have been too short to be measured yet.
        foreach (var sound in _sounds.Values) sound.Measure(Rate);
        var sounds = _sounds.OrderBy(static sound => sound.Value.Loudness.Lufs).Select(static sound => $"\n    {sound.Value.Loudness}, {(sound.Value.Begun > 0 ? $"{sound.Value.Begun} times" : "in a loop")}: {sound.Key}");
        return $"{_path}: {_seconds:0} s, {_all}, {_cut} samples cut off\n  all but music: {_effects}{string.Concat(lines)}\n  each sound, the softest first:{string.Concat(sounds)}";
    }

    public void Dispose() => _file.Dispose();

    void Add<T>(AudioSource source, IDictionary<T, Part> parts, T key, int count)
    {
        if (!parts.TryGetValue(key, out var part)) parts.Add(key, part = new());
        part.Count(source, _seconds);
        Add(source, part.Samples(count));
    }

    static void Add(AudioSource source, float[] mix)
    {
        var (clip, samples) = (source.Take, source.Take.Samples);
        int channels = clip.Channels, length = samples.Length / channels;
        float gain = source.Gain * SoundDevice.Loudness;
        var (left, right) = channels == 2 ? (1, 1) : Spread(source.Side);
        double step = source.Speed * clip.Rate / (double)Rate, place = source.Moment * clip.Rate - mix.Length / 2 * step;
        if (source.Loop && place < 0) place += length;
        for (int i = 0; i < mix.Length; i += 2, place += step)
        {
            if (source.Loop && place >= length) place -= length;
            int at = (int)place, next = at + 1 < length ? at + 1 : source.Loop ? 0 : at;
            if (place < 0 || at >= length) continue;
            float part = (float)(place - at);
            mix[i] += gain * left * float.Lerp(samples[at * channels], samples[next * channels], part);
            mix[i + 1] += gain * right * float.Lerp(samples[at * channels + channels - 1], samples[next * channels + channels - 1], part);
        }
    }

    /// <summary>One channel on two loudspeakers, exactly as the sound library does it.</summary>
    static (float Left, float Right) Spread(float side)
    {
        const float middle = .0957f;
        var (sin, cos) = MathF.SinCos(Math.Clamp(1.5f * MathF.Asin(side), -MathF.PI / 2, MathF.PI / 2));
        return (.5f - sin / 2 + middle * cos, .5f + sin / 2 + middle * cos);
    }

    /// <summary>Of a WAV file: 16 bits, two channels. Its place was left free.</summary>
    void WriteHeader()
    {
        int size = (int)_file.BaseStream.Length;
        _file.Seek(0, SeekOrigin.Begin);
        _file.Write("RIFF"u8);
        _file.Write(size - 8);
        _file.Write("WAVEfmt "u8);
        foreach (int value in new[] { 16, 2 << 16 | 1, Rate, Rate * 4, 16 << 16 | 4 }) _file.Write(value);
        _file.Write("data"u8);
        _file.Write(size - Header);
    }

    sealed class Part
    {
        public readonly Loudness Loudness = new();
        public int Begun, Doubled;
        readonly Dictionary<AudioClip, double> _begun = [];
        float[] _samples = [];

        public float[] Samples(int count) => _samples.Length == count * 2 ? _samples : _samples = new float[count * 2];

        public void Count(AudioSource source, double now)
        {
            if (source.Loop || source.Moment > Time.UnscaledDelta * source.Speed * 1.5) return;
            Begun++;
            if (now - _begun.GetValueOrDefault(source.Take, -1) < AtOnce) Doubled++;
            _begun[source.Take] = now;
        }

        public void Measure(int count)
        {
            Loudness.Add(Samples(count));
            Array.Clear(_samples);
        }
    }
}
