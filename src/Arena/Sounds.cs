using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Plays the sounds of the battle. Many at once are one crowd, not many voices: each sounds only so often.</summary>
sealed class Sounds(Node speaker)
{
    const int Most = 24;

    sealed class Sound(string name)
    {
        public readonly AudioClip? Clip = Assets.Load<AudioClip>("Sound/" + name);
        public float Last = float.MinValue;
    }

    readonly Dictionary<string, Sound> _known = [];
    readonly List<AudioSource> _sources = [];

    /// <param name="priority">When too much sounds at once, those with the highest numbers are not heard.</param>
    /// <param name="pause">Seconds until the same sound may come again.</param>
    public void Play(string name, int priority, float pitch = 1, float pause = .06f)
    {
        if (!_known.TryGetValue(name, out var sound)) _known[name] = sound = new(name);
        if (Time.Now - sound.Last < pause || Free() is not { } source) return;
        sound.Last = Time.Now;
        (source.Clip, source.Priority, source.Pitch) = (sound.Clip, priority, pitch);
        source.Play();
    }

    AudioSource? Free()
    {
        foreach (var source in _sources)
            if (!source.IsPlaying) return source;
        if (_sources.Count == Most) return null;
        _sources.Add(speaker.Add<AudioSource>());
        return _sources[^1];
    }
}
