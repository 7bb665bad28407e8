using System.Numerics;

namespace Brimwold;

/// <summary>Plays everything that is heard, by the numbers of the sound table; 0 is no sound.</summary>
public sealed class SoundManager : Component
{
    /// <summary>Of one number, at the same time.</summary>
    const int MostAtOnce = 6;

    /// <summary>What is important and lasts so many seconds is a great moment, and the music leaves it the word. Boss and music enter together.</summary>
    const float GreatMoment = 1, Tail = .8f;
    const int LeastImportant = 40, BossEntrance = 5127;

    static readonly Dictionary<string, SoundButtonType> Buttons = new() { ["small"] = SoundButtonType.eButton_Small, ["big"] = SoundButtonType.eButton_Big };

    static readonly SoundRow Waltz = new() { id = 1, Path = "Sound/NightShift", Volumn = .3f };

    readonly MusicCtrl _musicCtrl = new();
    internal readonly List<SoundAliveCtrl> _playingList = [];
    internal readonly Stack<SoundAliveCtrl> _sourcePool = [];
    internal readonly Dictionary<string, AudioClip> _clipCache = [];
    readonly HashSet<int> _missing = [];
    readonly SoundPacing _pacing = new();
    readonly Dictionary<int, SoundLoop> _loops = [];
    bool _soundEnable, _musicEnable;

    /// <summary>Null until the component wakes.</summary>
    public static SoundManager? Instance { get; private set; }

    /// <summary>The same everywhere.</summary>
    /// <param name="pitch">2 = an octave higher. What rises may follow at once.</param>
    public void PlayUI(int id, float volume, float pitch = 1) => Play(nameof(PlayUI), id, Vector3.Zero, volume, spatial: false, pitch);

    /// <summary>Heard from a place of the battle.</summary>
    /// <returns>The node that sounds, for as long as it does; null when nothing does.</returns>
    public Node? Play3D(int id, Vector3 position, float volume) => Play(nameof(Play3D), id, position, volume, spatial: true);

    /// <summary>In seconds; 0 for what is not there.</summary>
    public float GetLength(int id) => Find(nameof(GetLength), id) is { } row && LoadClip(row.Path) is { } clip ? clip.Length : 0;

    /// <summary>Goes round for so many more seconds of the battle; whoever else asks for it is heard in the same one.</summary>
    public void PlayLoop(int id, float seconds)
    {
        if (!_loops.TryGetValue(id, out var loop))
        {
            if (!_soundEnable || Find(nameof(PlayLoop), id) is not { } row || LoadClip(row.Path) is not { } clip) return;
            var source = new Node("Loop", Node).Add(new AudioSource { Clip = clip, Loop = true, Volume = 0, Priority = row.Priority });
            source.Play();
            _loops.Add(id, loop = new(source, row.Volumn));
        }
        if (_soundEnable) loop.Extend(seconds);
    }

    public void EndLoops()
    {
        foreach (var loop in _loops.Values) loop.End();
    }

    /// <summary>The waltz of the town, softly: where nothing else is heard, and before there are tables.</summary>
    public void PlayWaltz() => _musicCtrl.PlayMusicFadeIn(Waltz, MusicPlayLayer.Main, true);

    /// <param name="from">Where it begins, as a part of its length.</param>
    public void PlayMusicNormal(int id, MusicPlayLayer layer, bool isLoop, float from = 0) => _musicCtrl.PlayMusicNormal(id, layer, isLoop, from);
    public void PlayMusicFadeIn(int id, MusicPlayLayer layer, bool isLoop) => _musicCtrl.PlayMusicFadeIn(id, layer, isLoop);
    public void MusicFadeIn(MusicPlayLayer layer) => _musicCtrl.FadeIn(layer);
    public void MusicFadeOut(MusicPlayLayer layer, bool finishStop) => _musicCtrl.FadeOut(layer, finishStop);
    public void MusicStop(MusicPlayLayer layer) => _musicCtrl.Stop(layer);

    /// <summary>Silent, and back where it would be by then.</summary>
    public void HushMusic(bool on) => _musicCtrl.IsHushed = on;

    public bool GetSoundEnable() => _soundEnable;
    public bool GetMusicEnable() => _musicEnable;

    /// <summary>Kept for later runs. What sounds already goes on.</summary>
    public void SetSoundEnable(bool on) => PlayerPrefsManager.Instance.Sound.SetValue(_soundEnable = on);

    /// <summary>Kept for later runs.</summary>
    public void SetMusicEnable(bool on)
    {
        PlayerPrefsManager.Instance.Music.SetValue(_musicEnable = on);
        _musicCtrl.SetMusicOn(on);
    }

    /// <summary>Off, all is silent: while an advert is shown.</summary>
    public void SetAudioListenerEnable(bool on) => Get<AudioListener>()!.Enabled = on;

    protected override void Wake()
    {
        Instance = this;
        foreach (var layer in Enum.GetNames<MusicPlayLayer>()) _musicCtrl.AddSource(new Node(layer, Node).Add<AudioSource>());
        _soundEnable = PlayerPrefsManager.Instance.Sound.Value;
        _musicEnable = PlayerPrefsManager.Instance.Music.Value;
        _musicCtrl.SetMusicOn(_musicEnable);
        App.Paused += OnPause;
        Button.Sounded += OnButton;
    }

    protected override void Update()
    {
        // A fade goes on while the battle stands still: results are shown then.
        _musicCtrl.OnUpdate(Time.UnscaledDelta);
        foreach (var (id, loop) in _loops)
            if (!loop.OnUpdate()) _loops.Remove(id);
        for (int i = _playingList.Count - 1; i >= 0; i--)
        {
            if (_playingList[i].OnUpdate()) continue;
            RecycleSound(_playingList[i]);
            _playingList.RemoveAt(i);
        }
    }

    /// <summary>The battle is heard from the middle of what is seen of it.</summary>
    protected override void LateUpdate()
    {
        if (Camera.Current is { } camera) Node.Position = camera.Node.Position;
    }

    protected override void OnDestroy()
    {
        App.Paused -= OnPause;
        Button.Sounded -= OnButton;
        Instance = null;
    }

    Node? Play(string caller, int id, Vector3 position, float volume, bool spatial, float pitch = 1)
    {
        if (Find(caller, id) is not { } row) return null;
        if (!_soundEnable || _pacing.IsTooSoon(row, pitch) || CountOf(id) >= MostAtOnce || LoadClip(row.Path) is not { } clip) return null;
        var sound = TakeSource();
        sound.m_gameObject.Position = position;
        sound.Play(id, clip, row.Volumn * volume, row.Priority, spatial, _pacing.Begin(row, pitch));
        _playingList.Add(sound);
        if (row.Priority is > 0 and <= LeastImportant && clip.Length >= GreatMoment && id != BossEntrance) _musicCtrl.Duck(clip.Length - Tail);
        return sound.m_gameObject;
    }

    /// <summary>Null for 0, and for what is not in the table.</summary>
    SoundRow? Find(string caller, int id)
    {
        // The first windows have no tables yet.
        if (id == 0 || !CsvAssistant.IsLoaded) return null;
        var row = CsvAssistant.GetSoundCsv().GetRowByKey(id);
        // Each is missed once, and none of a table that is missing as a whole.
        if (row == null && CsvAssistant.GetSoundCsv().GetTable().Count > 0 && _missing.Add(id)) GLog.LogError("{0}.{1}[{2}] dont in Sound Excel.", GetType().FullName, caller, id);
        return row;
    }

    int CountOf(int id)
    {
        int count = 0;
        foreach (var sound in _playingList)
            if (sound.m_id == id) count++;
        return count;
    }

    AudioClip? LoadClip(string path)
    {
        if (_clipCache.TryGetValue(path, out var clip)) return clip;
        clip = Assets.Load<AudioClip>(path);
        if (clip != null) _clipCache.Add(path, clip);
        return clip;
    }

    SoundAliveCtrl TakeSource()
    {
        while (_sourcePool.TryPop(out var idle))
            if (idle.Valid) return idle;
        return new(new Node("Sound", QevGame.Node.GetSoundParent()).Add<AudioSource>());
    }

    internal void RecycleSound(SoundAliveCtrl sound)
    {
        if (!sound.Valid) return;
        sound.m_gameObject.Active = false;
        _sourcePool.Push(sound);
    }

    void OnPause(bool pause)
    {
        if (_musicEnable) _musicCtrl.SetMusicOn(true);
    }

    void OnButton(Button button) => PlayUI((int)Buttons.GetValueOrDefault(button.Sound), 1);
}
