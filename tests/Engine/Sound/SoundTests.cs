/*
 * Checks sound from the file to the recording, mostly headless, where a source's time goes on with
 * the engine's steps, 60 a second. Play makes a source for one of the clips the constructor puts
 * into memory; the loop lasts 2.5 seconds, or 150 steps, on which the counts below rest. One test
 * starts the engine with the sound library to see which sources get a voice; others compare
 * samples from a stream or a recording.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class SoundTests : EngineTest
{
    readonly MemoryFiles _files = new();
    readonly byte[] _hit, _loop;

    public SoundTests()
    {
        using var content = FolderFiles.Find()!;
        (_hit, _loop) = (content.ReadBytes("sounds/effects/HitSoft1.ogg")!, content.ReadBytes("sounds/effects/FireLoop.ogg")!);
        _files.Write("Hit.ogg", _hit);
        _files.Write("Loop.ogg", _loop);
        // The base constructor has started the engine without content, so it is started again with
        // these files.
        App.Start(new AppOptions { Content = _files });
    }

    /// <summary>Without a device everything runs by its own clock.</summary>
    [Theory]
    [InlineData(1f, 1f, 150)]
    [InlineData(2f, 1f, 75)]
    [InlineData(1f, 0f, 150)]
    public void ASoundLastsAsLongAsItsClip(float pitch, float timeScale, int steps)
    {
        var source = Play("Loop");
        source.Pitch = pitch;
        Time.Scale = timeScale;
        // At double pitch the 2.5 seconds pass in 75 steps, and a time scale of 0 holds nothing
        // up. The end may come one step early or late of the exact count, but no more.
        Steps(steps - 1);
        Assert.True(source.IsPlaying);
        Steps(2);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void PausesGoesOnAndStopsWithItsNode()
    {
        var source = Play("Loop");
        Steps(100);
        source.Pause();
        Steps(100);
        Assert.False(source.IsPlaying);
        source.Play();
        // The steps of the pause do not count: 100 + 45 = 145 are short of 150, and ten more are
        // past it.
        Steps(45);
        Assert.True(source.IsPlaying);
        Steps(10);
        Assert.False(source.IsPlaying);

        // From second 2 on, half a second is left, which is 30 steps.
        source.PlayFrom(2);
        Steps(29);
        Assert.True(source.IsPlaying);
        Steps(2);
        Assert.False(source.IsPlaying);

        source.Loop = true;
        source.Play();
        Steps(1000);
        Assert.True(source.IsPlaying);
        // Switching the node off stops even a loop, and switching it on does not bring it back.
        // Taking the clip away stops it too, and Play without a clip does nothing and logs
        // nothing.
        source.Node.Active = false;
        source.Node.Active = true;
        Assert.False(source.IsPlaying);
        source.Play();
        source.Clip = null;
        Assert.False(source.IsPlaying);
        source.Play();
        Steps(1);
        Assert.Empty(Logged);
    }

    [Fact]
    public void FallsEvenlyWithTheDistanceOnTheGround()
    {
        var source = Play("Loop");
        (source.Volume, source.Near, source.Far) = (.8f, 10, 20);
        // There is no listener yet, so nothing is heard.
        Assert.Equal(0, source.Gain);
        var ear = new Node().Add<AudioListener>();
        ear.Node.Position = new(100, 900, 50);
        // A source that is not spatial has its full volume and no side, however far the ear is.
        Assert.Equal((.8f, 0), (source.Gain, source.Side));
        source.Spatial = true;
        float[] distances = [0, 10, 15, 20, 99];
        // Full up to Near, nothing from Far on and falling evenly between: at 15, halfway from 10
        // to 20, half of .8 is left. The ear's height of 900 does not count. A source with a
        // smaller x than the ear has a negative side.
        Assert.Equal([.8f, .8f, .4f, 0, 0], distances.Select(distance =>
        {
            source.Node.Position = new Vector3(100 - distance, 0, 50);
            Assert.Equal(distance > 0, source.Side < 0);
            return source.Gain;
        }));
        source.Node.Position = new(100, 0, 50);
        ear.Enabled = false;
        Assert.Equal(0, source.Gain);
    }

    [Fact]
    public void TakesPlayInTurn()
    {
        _files.Write("Yawn1.ogg", _hit);
        _files.Write("Yawn2.ogg", _loop);
        // One name stands for the numbered files Yawn1 and Yawn2. NextTake goes through them and
        // begins again, and the second is the one of 2.5 seconds.
        var clip = Assets.Load<AudioClip>("Yawn")!;
        Assert.Equal(2.5f, clip.Length);
        Assert.Equal([false, true, false], Enumerable.Range(0, 3).Select(_ => clip.NextTake().Length == 2.5f));
    }

    /// <summary>Round after round it must be the same samples without one more or less, wherever a chunk ends.</summary>
    [Fact]
    public void AStreamLoopsFromItsLastSampleToItsFirst()
    {
        var clip = Assets.Load<AudioClip>("Loop")!;
        SpinWait.SpinUntil(() => clip.IsReady);
        using var stream = new ClipStream(clip, 0, loop: true);
        var heard = new List<float>();
        while (heard.Count < clip.Samples.Length * 3)
        {
            // A chunk may not be ready yet, so it is asked for again. The samples are copied out
            // before the chunk goes back to the stream, and Count tells how much of the array is
            // filled.
            if (!stream.TryTake(out var chunk)) continue;
            heard.AddRange(chunk.Samples.AsSpan(0, chunk.Count));
            stream.GiveBack(chunk);
        }
        for (int i = 0; i < heard.Count; i++) Assert.Equal(clip.Samples[i % clip.Samples.Length], heard[i]);
    }

    /// <summary>With the sound library, but without a sound card.</summary>
    [Fact]
    public void WhatMattersMostIsHeard()
    {
        App.Start(new AppOptions { Content = _files, Headless = false });
        new Node().Add<AudioListener>();
        var all = Enumerable.Range(0, 50).Select(i =>
        {
            var source = Play("Loop");
            (source.Loop, source.Priority) = (true, i * 7 % 50);
            return source;
        }).OrderBy(source => source.Priority).ToList();
        // The device opens and the clip is decoded meanwhile.
        SpinWait.SpinUntil(() => { App.Step(); return all[0].Voice != null; }, TimeSpan.FromSeconds(60));
        Steps(1);
        int voices = all.Count(source => source.Voice != null);
        // There must be fewer voices than sources, or the choice between them would not be tested.
        Assert.InRange(voices, 8, 49);
        Assert.All(all[..voices], source => Assert.NotNull(source.Voice));

        all[0].Mute = true;
        all[1].Stop();
        all[2].Node.DestroyNow();
        // The voices of the muted, the stopped and the destroyed source go to the next three in
        // line, so the range of those heard moves on by 3.
        Steps(2);
        Assert.All(all[..3], source => Assert.Null(source.Voice));
        Assert.All(all[3..(voices + 3)], source => Assert.NotNull(source.Voice));
        App.ReportPaused(true);
        Steps(1);
        Assert.All(all, source => Assert.Null(source.Voice));
    }

    /// <summary>The samples of the clip, turn after turn, at the volume of the source.</summary>
    [Fact]
    public void ARecordingHoldsWhatIsHeard()
    {
        var path = Path.GetTempFileName();
        new Node().Add<AudioListener>();
        var source = Play("Loop");
        (source.Loop, source.Volume) = (true, .5f);
        string told;
        using (var recorder = new SoundRecorder(path))
        {
            for (int i = 0; i < 180; i++)
            {
                Steps(1);
                // One step of the recorder follows each step of the engine; 180 of them make 3
                // seconds.
                recorder.Step();
            }
            told = recorder.Finish();
        }
        Assert.Contains(": 3 s, ", told);
        Assert.EndsWith(" dB, in a loop: Loop.ogg", told);
        var file = File.ReadAllBytes(path);
        File.Delete(path);
        // A header of 44 bytes, then 3 seconds of 44,100 frames, each with two samples of two
        // bytes. Frame i therefore begins at 44 + i * 4, where the loop below reads the first of
        // its two samples.
        Assert.Equal(44 + 3 * 44100 * 4, file.Length);
        var (clip, gain) = (source.Clip!.Samples, .5f * SoundDevice.Loudness * .5957f);
        for (int i = 0; i < 3 * 44100; i += 999)
            Assert.Equal(clip[i % clip.Length] * gain, BitConverter.ToInt16(file, 44 + i * 4) / 32767f, .002f);
    }

    /// <summary>By definition of the unit: a full tone of 997 Hz on one side.</summary>
    [Fact]
    public void LoudnessIsToldInLufs()
    {
        var loudness = new Loudness();
        // The two sides take turns: even places are silent, odd ones hold the tone. i / 2 is a
        // whole number, the frame, so i = 3 is the second side of frame 1. Twice the rate makes
        // one second.
        loudness.Add([.. Enumerable.Range(0, 2 * Loudness.Rate).Select(static i => i % 2 * MathF.Sin(i / 2 * MathF.Tau * 997 / Loudness.Rate))]);
        Assert.Equal("-3.0 LUFS, peak 0.0 dB", loudness.ToString());
    }

    [Fact]
    public void ABrokenFileIsOneLineAndSilence()
    {
        // A copy, because _loop itself is still needed below.
        var damaged = (byte[])_loop.Clone();
        damaged.AsSpan(damaged.Length / 2, 9).Fill(7);
        _files.Write("Text.ogg", "no sound"u8.ToArray());
        _files.Write("Torn.ogg", _loop[..20]);
        _files.Write("Damaged.ogg", damaged);
        _files.Write("Short.ogg", _loop[..^2000]);
        // Text and Torn fail on loading, with a line each. The missing file gives null too, but
        // leaves no line.
        Assert.Null(Assets.Load<AudioClip>("Text"));
        Assert.Null(Assets.Load<AudioClip>("Torn"));
        Assert.Null(Assets.Load<AudioClip>("Missing"));
        foreach (var name in new[] { "Damaged", "Short" })
        {
            var clip = Assets.Load<AudioClip>(name)!;
            int lines = Logged.Count;
            // Damaged and Short get through loading and fail later, while they are decoded.
            // Waiting for that here keeps the order of the log fixed, and playing them afterwards
            // must not add a line.
            SpinWait.SpinUntil(() => clip.IsReady || Logged.Count > lines);
            Play(name);
        }
        Steps(9);
        Assert.Equal(["Text.ogg: ", "Torn.ogg: ", "Damaged.ogg: ", "Short.ogg: "], Logged.Select(entry => entry.Text[..(entry.Text.IndexOf(' ') + 1)]));
    }

    static AudioSource Play(string clip)
    {
        var source = new Node().Add<AudioSource>();
        source.Clip = Assets.Load<AudioClip>(clip);
        source.Play();
        return source;
    }
}
