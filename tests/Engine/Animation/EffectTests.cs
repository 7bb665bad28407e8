/*
 * Runs effects, particles and figure sequences on pictures and tables held in memory. The
 * constructor writes the files and starts the engine with them; Make sets a component's values on
 * a sleeping node and then releases it, so activation already sees them. Steps moves time on,
 * sixty to the second, and _told gathers what the events report.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class EffectTests : EngineTest
{
    const string Picture = """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 24"/>""";

    readonly List<string> _told = [];

    public EffectTests()
    {
        var files = new MemoryFiles
        {
            ["paths.csv"] = "prefix,folder\nGame/Rig/,rigs/\nGame/Bullet/,art/bullets/\nGame/Bullet/,art/fx/",
            ["art/fx/series.csv"] = "name,folder,frames,frame_time,loop,world_width,drawn\nHit,fx,2,0.1,0,2,above\nRing,fx,2,0.1,1,,below\nBroken,fx,3,0.1,0,,above",
            ["rigs/A.svg"] = """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><g id="all"/></svg>""",
            ["rigs/A.anim"] = "Show 0.5\n  event 0.25 Half",
        };
        // Broken asks for three frames and gets only Broken_0, so loading it fails at Broken_1.
        foreach (var name in new[] { "Hit_0", "Hit_1", "Ring_0", "Ring_1", "Broken_0" }) files[$"art/fx/{name}.svg"] = Picture;
        App.Start(new AppOptions { Content = files });
    }

    /// <summary>A component with its values, on a node that becomes active only then.</summary>
    static T Make<T>(Action<T> fill) where T : Component, new()
    {
        var thing = Node.Asleep().Add<T>();
        fill(thing);
        thing.Node.Release();
        return thing;
    }

    [Theory]
    [InlineData("Hit", 0, 12)]
    [InlineData("Hit", 1, 60)]
    [InlineData("Ring", 0, int.MaxValue)]
    public void An_effect_plays_once_or_for_ever_and_may_be_stretched(string series, float length, int steps)
    {
        // Two frames of 0.1 s are 12 steps, and a length of 1 stretches them to 60. Ring loops
        // until a plain Stop, after which it ends within 13 steps and tells so once; clear ends an
        // effect at once.
        var effect = Make<Effect>(e => (e.Series, e.Length) = (series, length));
        effect.Ended += () => _told.Add("end");
        Steps(Math.Min(steps, 200) - 1);
        Assert.True(effect.IsPlaying);
        if (steps == int.MaxValue) effect.Stop();
        Steps(13);
        Assert.False(effect.IsPlaying);
        Assert.Equal(["end"], _told);

        effect.Node.Active = false;
        effect.Node.Active = true;
        Assert.True(effect.IsPlaying);
        effect.Stop(clear: true);
        Assert.False(effect.IsPlaying);
    }

    [Fact]
    public void An_effect_is_as_large_as_the_place_needs_in_which_it_appears()
    {
        var effect = Make<Effect>(e => e.Series = "Hit");
        // Reach is one and a half widths in both places: 2 world units give 3, the picture's own
        // 48 give 72 under a canvas.
        Assert.Equal(3, effect.Reach, .001f);
        var window = new Node("window");
        window.Add<Canvas>();
        effect.Node.Active = false;
        effect.Node.SetParent(window);
        effect.Node.Active = true;
        Assert.Equal(72, effect.Reach);
    }

    [Fact]
    public void A_series_with_a_missing_picture_is_told_with_its_line()
    {
        Assert.Null(Assets.Load<EffectSeries>("Game/Bullet/Broken"));
        Assert.Equal("art/fx/series.csv:4: there is no picture fx/Broken_1", Assert.Single(Logged).Text);
    }

    [Fact]
    public void Particles_begin_fly_and_fade()
    {
        var particles = Make<Particles>(p => (p.Picture, p.Rate, p.Burst, p.Lifetime, p.Variety) = ("fx/Hit_0", 60, 5, .5f, 0));
        // The burst is there at once. After a second it has died out, and 60 a second living 0.5 s
        // leave 30; 0.25 s after Stop half of these remain. Prewarm gives the 30 without a wait.
        Assert.Equal(5, particles.Count);
        Steps(60);
        Assert.Equal(30, particles.Count, 1.0);
        particles.Stop();
        Steps(15);
        Assert.Equal(15, particles.Count, 1.0);
        particles.Prewarm = true;
        particles.Play();
        Assert.Equal(30, particles.Count, 1.0);
        particles.Stop(clear: true);
        Assert.Equal(0, particles.Count);
    }

    [Fact]
    public void A_sequence_stretches_its_figures_to_their_times()
    {
        var sequence = Make<RigSequence>(s =>
        {
            for (int i = 0; i < 2; i++)
            {
                var rig = new Node($"Rigs{i}", s.Node).Add<Rig>();
                (rig.Figure, rig.Animation) = ("A", "Show");
                s.Rigs.Add(rig);
            }
            // One time more than figures: each begins at its own and ends at the next. The clip of
            // 0.5 s is stretched to 1 and 2 s, so its event in the middle falls at 0.5 and 2.0.
            s.Times = [0, 1, 3];
        });
        sequence.Happened += name => _told.Add($"{name} at {sequence.Time:0.0}");
        sequence.Ended += () => _told.Add("end");
        Steps(70);
        Assert.Equal([true, true], sequence.Rigs.Select(rig => rig.Node.Active));
        Assert.InRange(sequence.Rigs[1].Color.A, .4f, .8f);
        sequence.IsPaused = true;
        Steps(100);
        // The first figure goes away even during the pause. The 70 and 120 steps outside it make
        // 3.17 s, past the end at 3, where the last figure stays.
        Assert.Equal([false, true], sequence.Rigs.Select(rig => rig.Node.Active));
        sequence.IsPaused = false;
        Steps(120);
        Assert.Equal(["Half at 0.5", "Half at 2.0", "end"], _told);
        Assert.Equal([false, true], sequence.Rigs.Select(rig => rig.Node.Active));
    }
}
