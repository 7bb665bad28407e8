namespace Brimwold.Engine;

/// <summary>The sound card, with as many voices as may be heard at once.</summary>
sealed unsafe class SoundDevice : IDisposable
{
    public const int Most = 32;

    /// <summary>Of all together. Each source by itself leaves room upwards.</summary>
    public const float Loudness = 1.5f;

    // Why there is none, which is told once, however often one is looked for.
    static string? _reason;

    readonly nint _device, _context;

    SoundDevice(nint device)
    {
        _device = device;
        // Without the effect for headphones: it colours what was mixed for loudspeakers.
        int* attributes = stackalloc int[] { OpenAl.Headphones, 0, 0 };
        _context = OpenAl.CreateContext(device, attributes);
        OpenAl.UseContext(_context);
        OpenAl.SetListener(OpenAl.Gain, Loudness);
        Voices = [.. Enumerable.Range(0, Most).Select(_ => new Voice())];
    }

    public Voice[] Voices { get; }

    /// <summary>It was there, but it is gone.</summary>
    public bool IsLost
    {
        get
        {
            int connected;
            OpenAl.Ask(_device, OpenAl.Connected, 1, &connected);
            return connected == 0;
        }
    }

    /// <summary>Null when there is no sound card, or nothing to reach it with.</summary>
    public static SoundDevice? Open()
    {
        try
        {
            // ALSA would complain at length that there is no card.
            if (OperatingSystem.IsLinux() && !(Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*").Any())) Sdl.SetVariable("ALSOFT_DRIVERS", "-alsa,", 0);
            nint device = OpenAl.OpenDevice(null);
            if (device != 0) return new(device);
            Tell("no sound device: the game is silent");
        }
        // Without the library, for example.
        catch (Exception e) { Tell($"no sound: {e.Message}"); }
        return null;

        static void Tell(string reason)
        {
            if (reason != _reason) Log.Info(_reason = reason);
        }
    }

    public void Dispose()
    {
        foreach (var voice in Voices) voice.Dispose();
        OpenAl.UseContext(0);
        OpenAl.DestroyContext(_context);
        OpenAl.CloseDevice(_device);
    }
}
