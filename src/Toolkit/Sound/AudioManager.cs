/*
 * Starts sounds and music on pooled AudioComponents. A number is looked up by Find, then an ear
 * must exist and the counter must allow it, and Start sets the component going. Sounds each take a
 * component from the pool and come back through Recycle, which counts their number down; music
 * shares one component that is used again and again. Service holds the pool, the counters and the
 * settings; each setting is a Kept value that is broadcast to the components through Listener and
 * stored in Prefs.
 */
using Pellack.Framework.Core;
using Pellack.Framework.Game;

namespace Brimwold;

/// <summary>
/// Sounds and music by number or clip, with volumes and mutes of its own that are kept from run to run. It begins with its first use.
/// </summary>
public static class AudioManager
{
    /// <summary>
    /// The first limit is for each number by itself, not for all sounds together.
    /// </summary>
    const int MostAtOnce = 5, MadeAhead = 200;
    const float Far = 500;

    public static float SoundVolume => Service.Instance.SoundVolume.Value;
    public static float MusicVolume => Service.Instance.MusicVolume.Value;
    public static bool SoundMuteState => Service.Instance.SoundMute.Value;
    public static bool MusicMuteState => Service.Instance.MusicMute.Value;

    /// <param name="value">0 to 100.</param>
    public static void SetSoundVolume(float value) => Service.Instance.SoundVolume.Value = Math.Clamp(value, 0, 100) / 100;
    /// <summary>
    /// Callers give percent, the setting keeps a share: 50 becomes .5 and 250 becomes 1.
    /// </summary>
    public static void SetMusicVolume(float value) => Service.Instance.MusicVolume.Value = Math.Clamp(value, 0, 100) / 100;

    public static void SetAllVolume(float value)
    {
        SetSoundVolume(value);
        SetMusicVolume(value);
    }

    public static void SetSoundMute(bool isMute) => Service.Instance.SoundMute.Value = isMute;
    public static void SetMusicMute(bool isMute) => Service.Instance.MusicMute.Value = isMute;

    /// <summary>Music 0 is silence.</summary>
    public static void Play(int id, bool isMusic, bool ignoreCounter)
    {
        // The component stays with its number and is used again by the next music. A number that
        // Find does not know changes nothing.
        if (id == 0 && isMusic) Service.Instance.Music?.SetClipNone();
        else if (Find(id) is { } found) Play(found.Clip, isMusic, found.Volume, id, ignoreCounter);
    }

    public static void Play(AudioComponent comp, int id, bool isMusic, bool ignoreCounter)
    {
        if (Find(id) is { } found) Play(comp, found.Clip, isMusic, found.Volume, id, ignoreCounter);
    }

    public static void Play(AudioClip audioClip, bool isMusic, float volume, int id, bool ignoreCount)
    {
        // The ear is asked first, because CheckAudioCounter already counts the number up when it
        // says yes.
        if (GetEar() != null && (ignoreCount || CheckAudioCounter(id))) Start(isMusic ? TakeMusic() : GetAudioComponent(), audioClip, isMusic, volume, id);
    }

    public static void Play(AudioComponent comp, AudioClip audioClip, bool isMusic, float volume, int id, bool ignoreCount)
    {
        if (GetEar() != null && (ignoreCount || CheckAudioCounter(id))) Start(comp, audioClip, isMusic, volume, id);
    }

    /// <param name="parent">A sound comes from there; music is everywhere.</param>
    public static void Play(Node parent, AudioClip audioClip, bool isMusic, float maxDistance)
    {
        // The number 0 keeps these clips out of the counters, since they have none to be counted
        // by.
        if (!isMusic) GetAudioComponent().Play(parent, audioClip, false, maxDistance, 1, 0);
        else if (GetEar() is { } ear) TakeMusic().Play(ear, audioClip, true, maxDistance, 1, 0);
    }

    /// <param name="loop">It follows the volume of the music, and stays.</param>
    public static void PlaySpecialMusic(int id, bool loop, float volume)
    {
        if (GetEar() == null || !CheckAudioCounter(id)) return;
        var special = Service.Instance.Special;
        // The last special may have ended or been destroyed; then another is taken from the pool
        // and remembered.
        special = special.Alive() ? special : Service.Instance.Special = GetAudioComponent();
        special.SetClipNone();
        // Loop is passed on as isMusic: it repeats, follows the music volume and has no timer.
        // Otherwise it ends like a sound, and Recycle forgets it. The given volume is used, not
        // that of the table.
        if (Find(id) is { } found) Start(special, found.Clip, loop, volume, id);
    }

    /// <summary>
    /// A looping one stays in Special without a clip, ready for the next call.
    /// </summary>
    public static void StopSpecialMusic() => Service.Instance.Special?.SetClipNone();

    /// <summary>That of the battle.</summary>
    public static void PlayMissionBGMusic() => Play(BattleManager.Mission.BgMusicId, true, false);

    public static void MusicFadeIn() => Service.Instance.Music?.FadeIn();
    public static void MusicFadeOut() => Service.Instance.Music?.FadeOut();

    public static AudioComponent GetAudioComponent() => Service.Instance.Pool.Get();
    /// <summary>
    /// Leaves counters and Special alone; Recycle is the one that also settles those.
    /// </summary>
    public static void RecycleAudioComponent(AudioComponent comp) => Service.Instance.Pool.Recycle(comp);

    public static void Recycle(AudioComponent audioComponent)
    {
        // Must come before the pool gets the component, because OnRecycle sets its Id to 0.
        AudioCounterMinus(audioComponent.Id);
        // Otherwise PlaySpecialMusic would go on using a component that the pool may give to
        // somebody else.
        if (audioComponent == Service.Instance.Special) Service.Instance.Special = null;
        RecycleAudioComponent(audioComponent);
    }

    /// <summary>Five of a number at a time. One that is allowed counts from now on; those without a number never do.</summary>
    public static bool CheckAudioCounter(int id)
    {
        if (id <= 0) return true;
        var counters = Service.Instance.Counters;
        int count = counters.GetValueOrDefault(id);
        // Counts of 0 to 4 pass and become 1 to 5; the sixth is refused and leaves the count at 5.
        if (count >= MostAtOnce) return false;
        counters[id] = count + 1;
        return true;
    }

    public static void AudioCounterMinus(int id)
    {
        // Numbers that were never counted are ignored, and a count does not fall below 0.
        if (Service.Instance.Counters.TryGetValue(id, out int count)) Service.Instance.Counters[id] = Math.Max(count - 1, 0);
    }

    /// <summary>
    /// Stops nothing. A sound that ends later finds no entry and changes nothing, unless its number
    /// was counted anew meanwhile.
    /// </summary>
    public static void ResetCounter() => Service.Instance.Counters.Clear();

    /// <summary>Fills the pool over some frames, a frame's time in each.</summary>
    public static IEnumerator<Wait> AsyncCreate()
    {
        var clock = System.Diagnostics.Stopwatch.StartNew();
        for (int i = 0; i < MadeAhead; i++)
        {
            // Recycling puts the new component into the pool switched off; its Id is 0, which no
            // counter holds.
            Recycle(Create());
            // Goes on until it has used as long as the last frame took, say .016 seconds, and then
            // lets a frame pass.
            if (clock.Elapsed.TotalSeconds <= Time.UnscaledDelta) continue;
            yield return Wait.Frame;
            // Starts after the wait, so that the waiting itself is not taken for work.
            clock.Restart();
        }
    }

    static AudioComponent Create() => new Node(nameof(AudioComponent)).Add<AudioComponent>();

    static void Start(AudioComponent component, AudioClip clip, bool isMusic, float volume, int id)
    {
        // Music never comes back to the pool: what it played before ends here.
        AudioCounterMinus(component.Id);
        // The component hangs on the node of the ear, so these sounds are heard from no direction
        // of their own.
        component.Play(GetEar(), clip, isMusic, Far, volume, id);
    }

    /// <summary>
    /// One component for all music: new music replaces the old, and another is taken only when
    /// there is none or it was destroyed.
    /// </summary>
    static AudioComponent TakeMusic() => Service.Instance.Music.Alive() ? Service.Instance.Music : Service.Instance.Music = GetAudioComponent();

    /// <summary>
    /// Null if the table has no such row or its clip cannot be loaded; callers then play nothing.
    /// </summary>
    static (AudioClip Clip, float Volume)? Find(int id) =>
        CsvAssistant.GetSoundCsv().GetRowByKey(id) is { } row && Res.Load<AudioClip>(row.Path) is { } clip ? (clip, row.Volumn) : null;

    /// <summary>
    /// Without a listener it reports an error at each call and gives null, on which callers do not
    /// play.
    /// </summary>
    static Node? GetEar()
    {
        if (AudioListener.Current is { } ear) return ear.Node;
        Speaker.Exception("检查到场景不否存在声音接收器。");
        return null;
    }

    sealed class Service : CInstance<Service>
    {
        public readonly Dictionary<int, int> Counters = [];
        public readonly MonoPool<AudioComponent> Pool =
            PoolAssistant.GetMonoGlobalPool(nameof(AudioManager), Create, static component => component.OnRecycle(), static component => component.OnClear());
        /// <summary>
        /// Without a stored value the volume is full.
        /// </summary>
        public readonly Kept<float> SoundVolume = new("SoundVolume", Prefs.GetFloat("Pellack_SoundVolume", 1), static value => Prefs.SetFloat("Pellack_SoundVolume", value));
        public readonly Kept<float> MusicVolume = new("MusicVolume", Prefs.GetFloat("Pellack_MusicVolume", 1), static value => Prefs.SetFloat("Pellack_MusicVolume", value));
        /// <summary>
        /// Kept as a number: 1 is muted, everything else is not.
        /// </summary>
        public readonly Kept<bool> SoundMute = new("SoundMute", Prefs.GetInt("Pellack_SoundMute") == 1, static value => Prefs.SetInt("Pellack_SoundMute", value ? 1 : 0));
        public readonly Kept<bool> MusicMute = new("MusicMute", Prefs.GetInt("Pellack_MusicMute") == 1, static value => Prefs.SetInt("Pellack_MusicMute", value ? 1 : 0));
        public AudioComponent? Music, Special;

        /// <summary>
        /// AsyncCreate uses Service.Instance, so its start is posted instead of run while that
        /// instance is still being made.
        /// </summary>
        public Service() => App.Post(() => Pool.Parent.Get<PoolComponent>()?.StartRoutine(AsyncCreate()));
    }

    /// <summary>Tells each change, and stores it.</summary>
    sealed class Kept<T> where T : struct
    {
        readonly string _message;
        readonly Action<T> _store;
        T _value;

        public Kept(string message, T value, Action<T> store)
        {
            (_message, _value, _store) = (message, value, store);
            // The loaded value is announced and written back once, even though nothing has
            // changed.
            Tell();
        }

        public T Value
        {
            get => _value;
            set
            {
                // Setting the same value again sends no message and writes nothing.
                if (_value.Equals(value)) return;
                _value = value;
                Tell();
            }
        }

        void Tell()
        {
            // Listeners get the value itself as the argument, as a float or bool, and
            // AudioComponent casts it to just that type.
            Listener.Instance.Broadcast(_message, Value);
            _store(Value);
        }
    }
}
