namespace Brimwold.Engine;

/// <summary>Gives the few voices of the sound card to those who are worth hearing.</summary>
static class Sounds
{
    /// <summary>Seconds between two looks for a sound card while there is none.</summary>
    const double LookEvery = 5;

    static readonly List<AudioSource> Playing = [];
    static Task<SoundDevice?>? _device;
    static double _lookAt;

    /// <summary>Nothing is heard while the window is minimised.</summary>
    public static bool Hushed { get; set; }

    /// <summary>What a sound card would play now.</summary>
    public static IEnumerable<AudioSource> Heard =>
        Hushed ? [] : Playing.Where(static source => source.Gain > 0).OrderBy(static source => source.Priority).Take(SoundDevice.Most);

    public static void Add(AudioSource source) => Playing.Add(source);
    public static void Remove(AudioSource source) => Playing.Remove(source);

    public static void Step()
    {
        Playing.RemoveAll(static source => !source.Advance(Time.UnscaledDelta));
        if (App.Headless) return;
        // It may be plugged in later, or come back.
        if (_device is { IsCompleted: true, Result: null } && Time.UnscaledNowExact >= _lookAt) _device = null;
        if (_device == null)
        {
            // Finding the sound card takes longer than a frame.
            _device = Task.Run(SoundDevice.Open);
            _lookAt = Time.UnscaledNowExact + LookEvery;
        }
        if (_device is not { IsCompletedSuccessfully: true, Result: { } device }) return;
        // Pulled out: the next step looks for another one.
        if (device.IsLost) Close();
        else Share(device.Voices);
    }

    public static void Clear()
    {
        Playing.Clear();
        Close();
        Hushed = false;
    }

    static void Close()
    {
        _device?.Result?.Dispose();
        _device = null;
    }

    static void Share(Voice[] voices)
    {
        foreach (var voice in voices)
        {
            if (voice.User != null && (Hushed || voice.User.Gain == 0)) voice.Stop();
            voice.Step();
        }
        if (Hushed) return;
        foreach (var source in Playing)
            if (source.WantsVoice) VoiceFor(source, voices)?.Start(source);
    }

    /// <summary>One that is free, or that of the least important source, if this one is more important.</summary>
    static Voice? VoiceFor(AudioSource source, Voice[] voices)
    {
        Voice? least = null;
        int priority = source.Priority;
        foreach (var voice in voices)
        {
            if (voice.IsFree) return voice;
            if (voice.User is not { } user || user.Priority <= priority) continue;
            (least, priority) = (voice, user.Priority);
        }
        return least;
    }
}
