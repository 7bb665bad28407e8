namespace Brimwold.Engine;

/// <summary>One of the few sounds that the sound card plays at once.</summary>
sealed unsafe class Voice : IDisposable
{
    /// <summary>Chunks of a stream that lie ready on the sound card: for so long may the game halt before the music does.</summary>
    const int Ahead = 8;

    readonly uint _source;
    readonly Stack<uint> _idleBuffers = new(Ahead);
    ClipStream? _stream;

    public Voice()
    {
        uint source;
        OpenAl.MakeSources(1, &source);
        _source = source;
        OpenAl.Set(_source, OpenAl.SourceRelative, 1);
        uint* buffers = stackalloc uint[Ahead];
        OpenAl.MakeBuffers(Ahead, buffers);
        for (int i = 0; i < Ahead; i++) _idleBuffers.Push(buffers[i]);
    }

    /// <summary>Who is heard. Without a user the end of a sound may still go on by itself.</summary>
    public AudioSource? User { get; private set; }

    public bool IsFree => User == null && !IsSounding;

    bool IsSounding => Get(OpenAl.State) == OpenAl.Playing;

    public void Start(AudioSource user)
    {
        Stop();
        (User, user.Voice) = (user, this);
        var clip = user.Take;
        // The first moments of a sound are its attack: better a little late than without them.
        double from = user.Moment < AudioSource.Late ? 0 : user.Moment;
        if (clip.IsLong) _stream = new ClipStream(clip, from, user.Loop);
        else
        {
            uint buffer = _idleBuffers.Peek();
            Fill(buffer, clip, clip.Samples);
            OpenAl.Set(_source, OpenAl.Buffer, (int)buffer);
            OpenAl.Set(_source, OpenAl.SampleOffset, (int)(from * clip.Rate));
        }
        Step();
        if (_stream == null) OpenAl.Play(_source);
    }

    /// <summary>Takes over what has changed, and what has been decoded meanwhile.</summary>
    public void Step()
    {
        if (User != null)
        {
            OpenAl.Set(_source, OpenAl.Gain, User.Gain);
            OpenAl.Set(_source, OpenAl.Pitch, User.Speed);
            float side = User.Side;
            OpenAl.Set(_source, OpenAl.Position, side, 0, -MathF.Sqrt(1 - side * side));
            // A stream goes round by itself.
            OpenAl.Set(_source, OpenAl.Looping, User.Loop && _stream == null ? 1 : 0);
            if (_stream != null) _stream.Loop = User.Loop;
        }
        if (_stream != null) Feed(_stream);
    }

    /// <summary>The user has come to the end by his own clock; what is still to be heard sounds to its end.</summary>
    public void Leave()
    {
        if (User != null) User.Voice = null;
        User = null;
    }

    public void Stop()
    {
        Leave();
        OpenAl.Stop(_source);
        if (_stream == null)
        {
            OpenAl.Set(_source, OpenAl.Buffer, 0);
            return;
        }
        TakeBack();
        _stream.Dispose();
        _stream = null;
    }

    public void Dispose() => Stop();

    void Feed(ClipStream stream)
    {
        TakeBack();
        while (_idleBuffers.Count > 0 && stream.TryTake(out var chunk))
        {
            uint buffer = _idleBuffers.Pop();
            Fill(buffer, stream.Clip, chunk.Samples.AsSpan(0, chunk.Count));
            stream.GiveBack(chunk);
            OpenAl.Queue(_source, 1, &buffer);
        }
        if (IsSounding) return;
        if (_idleBuffers.Count < Ahead) OpenAl.Play(_source);
        // It may have become a loop after its last sample was decoded: then it gets a new voice.
        else if (stream.IsOver && User is null or { Loop: true }) Stop();
    }

    /// <summary>Buffers that have been played to their end are filled again.</summary>
    void TakeBack()
    {
        for (int i = Get(OpenAl.BuffersProcessed); i > 0; i--)
        {
            uint buffer;
            OpenAl.Unqueue(_source, 1, &buffer);
            _idleBuffers.Push(buffer);
        }
    }

    static void Fill(uint buffer, AudioClip clip, ReadOnlySpan<float> samples)
    {
        fixed (float* first = samples)
            OpenAl.Fill(buffer, clip.Channels == 1 ? OpenAl.MonoFloat : OpenAl.StereoFloat, first, samples.Length * sizeof(float), clip.Rate);
    }

    int Get(int what)
    {
        int value;
        OpenAl.Get(_source, what, &value);
        return value;
    }
}
