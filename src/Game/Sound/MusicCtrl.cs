namespace Brimwold;

/// <summary>The layers of music and their fades. What the sound table does not know, or no layer plays, changes nothing.</summary>
public sealed class MusicCtrl
{
    internal readonly List<MusicData> _sourceList = [];
    readonly List<MusicUpdateCtrl> _updateList = [];

    /// <summary>They wait while something special is played.</summary>
    readonly HashSet<AudioSource> _waiting = [];

    /// <summary>What is left of the music while a great moment is heard, and in how many seconds it would go and come back as a whole.</summary>
    const float Aside = .5f, StepAside = .16f, ComeBack = 1.6f;

    float _aside, _share = 1;

    /// <summary>All that plays goes on in silence.</summary>
    public bool IsHushed { get; set; }

    /// <summary>It becomes the next layer.</summary>
    public void AddSource(AudioSource source) => _sourceList.Add(new(source));

    /// <summary>Switched off, music plays on unheard. Each call also ends a silence that a fade has left.</summary>
    public void SetMusicOn(bool on)
    {
        foreach (var data in _sourceList)
        {
            data.m_source.Mute = !on;
            data.m_source.Volume = data.FullVolume;
        }
    }

    /// <summary>At once and at full volume. A loop that is heard already goes on, and only becomes as loud as it should be.</summary>
    /// <param name="from">Where it begins, as a part of its length.</param>
    public void PlayMusicNormal(int id, MusicPlayLayer layer, bool isLoop, float from = 0)
    {
        if (Find(id) is not { } row) return;
        var data = _sourceList[(int)layer];
        EndFades(data);
        bool goesOn = isLoop && data.m_tableData?.id == id && data.m_source is { IsPlaying: true, Loop: true, Volume: > 0 };
        data.SetClip(row);
        if (goesOn)
        {
            Fade(data, data.m_source.Volume, data.FullVolume, false);
            return;
        }
        data.m_source.Volume = data.FullVolume;
        data.m_source.Loop = isLoop;
        if (from > 0 && data.m_source.Clip is { } clip) data.m_source.PlayFrom(from * clip.Length);
        else data.m_source.Play();
        LeaveSpecialAlone();
    }

    /// <summary>From silence. The piece that the layer plays already goes on.</summary>
    public void PlayMusicFadeIn(int id, MusicPlayLayer layer, bool isLoop)
    {
        if (Find(id) is { } row) PlayMusicFadeIn(row, layer, isLoop);
    }

    public void PlayMusicFadeIn(SoundRow row, MusicPlayLayer layer, bool isLoop)
    {
        var data = _sourceList[(int)layer];
        EndFades(data);
        data.SetClip(row);
        data.m_source.Loop = isLoop;
        FadeIn(layer);
    }

    public void FadeIn(MusicPlayLayer layer)
    {
        var data = _sourceList[(int)layer];
        if (!data.IsValid) return;
        if (!data.m_source.IsPlaying) data.m_source.Play();
        LeaveSpecialAlone();
        Fade(data, 0, data.FullVolume, false);
    }

    /// <param name="finishStop">Otherwise it plays on in silence, and can be faded in again.</param>
    public void FadeOut(MusicPlayLayer layer, bool finishStop)
    {
        var data = _sourceList[(int)layer];
        if (data.IsValid) Fade(data, data.FullVolume, 0, finishStop);
    }

    /// <summary>Leaves the word to something else for so many seconds.</summary>
    public void Duck(float seconds) => _aside = Math.Max(_aside, seconds);

    public void Stop(MusicPlayLayer layer)
    {
        _sourceList[(int)layer].ClearClip();
        LeaveSpecialAlone();
    }

    public void OnUpdate(float deltaTime)
    {
        // Of several fades of one layer the oldest has the last word.
        for (int i = _updateList.Count - 1; i >= 0; i--)
            if (!_updateList[i].OnUpdate(deltaTime)) _updateList.RemoveAt(i);
        _aside -= deltaTime;
        float share = IsHushed ? 0 : _aside > 0 ? Aside : 1;
        _share = share < _share ? Math.Max(share, _share - deltaTime / StepAside) : Math.Min(share, _share + deltaTime / ComeBack);
        foreach (var data in _sourceList) data.m_source.Share = _share;
        LeaveSpecialAlone();
    }

    /// <summary>The others go on where they were when it is over, however it ends.</summary>
    void LeaveSpecialAlone()
    {
        var special = _sourceList[(int)MusicPlayLayer.Special].m_source;
        if (special.IsPlaying)
        {
            foreach (var data in _sourceList)
            {
                if (data.m_source == special || !data.m_source.IsPlaying) continue;
                data.m_source.Pause();
                _waiting.Add(data.m_source);
            }
        }
        else if (_waiting.Count > 0)
        {
            foreach (var source in _waiting) source.Play();
            _waiting.Clear();
        }
    }

    /// <summary>What played before may still be fading out, and would take the new piece with it.</summary>
    void EndFades(MusicData data) => _updateList.RemoveAll(fade => fade.source == data.m_source);

    void Fade(MusicData data, float from, float to, bool finishStop)
    {
        data.m_source.Volume = from;
        _updateList.Add(new(data.m_source, from, to, finishStop));
    }

    static SoundRow? Find(int id)
    {
        var row = CsvAssistant.GetSoundCsv().GetRowByKey(id);
        if (row == null) GLog.LogError("{0}: there is no music {1}.", nameof(MusicCtrl), id);
        return row;
    }
}
