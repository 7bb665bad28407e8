/*
 * Plays one clip at a time for AudioManager, which hands it out from a pool. Wake makes the source
 * and listens for volume, mute and pause messages, so it has to run before Play. Update drives the
 * state machine, whose two fading states move the local volume. A sound sets a timer that leads
 * through End and AudioManager.Recycle to OnRecycle; music sets none and stays until others stop
 * or replace it.
 */
using Pellack.Framework.Game;

namespace Brimwold;

/// <summary>One source of sound or music. It follows the volumes of <see cref="AudioManager"/> and can be faded in a second.</summary>
public sealed class AudioComponent : Component
{
    public const int STATE_IDLE = 0, STATE_FADEIN = 1, STATE_FADEOUT = 2;

    readonly StateMachine _stateMachine = new();
    /// <summary>
    /// Keeps the very delegates that were added, because OnDestroy must hand the same ones to
    /// Remove.
    /// </summary>
    readonly Dictionary<string, Action<object[]>> _receivers = [];
    AudioSource _audioSource = null!;
    bool _isMusic;
    /// <summary>
    /// Its own share from 0 to 1, which fading changes too; a local .5 under a global .8 is heard
    /// as .4.
    /// </summary>
    float _volume = 1;
    TimedCall? _end;

    /// <summary>0 if it has none.</summary>
    [NotKept] public int Id { get; private set; }

    public float GetVolume() => _volume * (_isMusic ? AudioManager.MusicVolume : AudioManager.SoundVolume);

    /// <summary>Heard from the next change on.</summary>
    public void SetLocalVolume(float volume) => _volume = volume;

    public void Play(Node? parent, AudioClip audioClip, bool isMusic, float maxDistance, float localVolume, int id)
    {
        // The old number is lost here, so it must have been counted down before, as
        // AudioManager.Start does.
        Id = id;
        Node.SetParent(parent);
        Node.ResetPlace();
        Node.Active = true;
        (_isMusic, _volume) = (isMusic, localVolume);
        // GetVolume reads _isMusic and _volume, so both have to be set first.
        _audioSource.Volume = GetVolume();
        _audioSource.Mute = isMusic ? AudioManager.MusicMuteState : AudioManager.SoundMuteState;
        (_audioSource.Clip, _audioSource.Loop, _audioSource.Far) = (audioClip, isMusic, maxDistance);
        _audioSource.Play();
        // Ends a fade left from the last clip, which would go on changing the new volume.
        _stateMachine.ChangeState(STATE_IDLE);
        // What it played before must not end this.
        _end?.Cancel();
        _end = isMusic ? null : Timers.After(audioClip.Length, End, unscaled: true);
    }

    public void Stop() => SetClipNone();
    /// <summary>
    /// The timer of a sound runs on, so it still returns to the pool when its clip's length is
    /// over.
    /// </summary>
    public void SetClipNone() => _audioSource.Clip = null;
    public void FadeIn() => _stateMachine.ChangeState(STATE_FADEIN);

    /// <summary>It goes on without being heard.</summary>
    public void FadeOut() => _stateMachine.ChangeState(STATE_FADEOUT);

    public void OnRecycle()
    {
        // Recycle has read the Id by now; after this it is 0 and belongs to no counter.
        Stop();
        _end?.Cancel();
        Id = 0;
        Node.Active = false;
    }

    public void OnClear() => Node.Destroy();

    protected override void Wake()
    {
        _audioSource = Node.Add(new AudioSource { Spatial = true, Near = 0 });
        // The message brings the new global volume, so only the local share has to be multiplied
        // in.
        Hear("MusicVolume", value => { if (_isMusic) _audioSource.Volume = _volume * (float)value!; });
        Hear("SoundVolume", value => { if (!_isMusic) _audioSource.Volume = _volume * (float)value!; });
        Hear("MusicMute", value => { if (_isMusic) _audioSource.Mute = (bool)value!; });
        Hear("SoundMute", value => { if (!_isMusic) _audioSource.Mute = (bool)value!; });
        Hear("Pause", _ => _audioSource.Pause());
        Hear("Resume", _ => _audioSource.Play());
        _stateMachine.CreateState(STATE_IDLE);
        // Delta is in unscaled seconds, so the full way from 0 to 1 takes one second, and half the
        // way half a second.
        _stateMachine.CreateState(STATE_FADEIN)!.OnUpdateStateAction = delta => Fade(delta, 1);
        _stateMachine.CreateState(STATE_FADEOUT)!.OnUpdateStateAction = delta => Fade(-delta, 0);
        _stateMachine.ChangeState(STATE_IDLE);
    }

    protected override void Update() => _stateMachine.Update(Time.UnscaledDelta);

    protected override void OnDestroy()
    {
        foreach (var (message, receiver) in _receivers) Listener.Instance.Remove(message, receiver);
    }

    /// <summary>
    /// Messages without an argument react to null, which Pause and Resume ignore.
    /// </summary>
    void Hear(string message, Action<object?> react) => Listener.Instance.Add(message, _receivers[message] = args => react(args.FirstOrDefault()));

    void Fade(float change, float end)
    {
        _volume = Math.Clamp(_volume + change, 0, 1);
        // Exact comparison works because Clamp lands on the end itself: .95 + .1 becomes 1.
        if (_volume == end) _stateMachine.ChangeState(STATE_IDLE);
        _audioSource.Volume = GetVolume();
    }

    void End()
    {
        // The timer may fire after the component was destroyed.
        if (!this.Alive()) return;
        _volume = 1;
        AudioManager.Recycle(this);
    }
}
