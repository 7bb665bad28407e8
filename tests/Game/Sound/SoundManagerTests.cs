/*
 * Plays sounds, loops and music on a real SoundManager and reads the outcome from the audio
 * sources it makes. Short sounds hang below the shared sound node and are refused when too many or
 * too close together; music runs on named layers below the manager's own node. Time is moved with
 * Steps, sixty of which make the second a fade takes, and Time.Scale = 0 tells apart what stops
 * with the battle from what goes on.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class SoundManagerTests : ContentTest
{
    /// <summary>
    /// Rows of the sound table. Waltz and Bedtime are played as music, Fire as a loop, and
    /// BossFalls is the one that makes the music step back.
    /// </summary>
    const int Click = (int)SoundButtonType.eButton_Small, Waltz = 1, Bedtime = 5005, BossFalls = 5141, Coo = 5112, Fire = 5125, Hit = 5130, Spit = 44;

    readonly SoundManager _sound;

    public SoundManagerTests()
    {
        var node = new Node("Sound");
        node.Add<AudioListener>();
        _sound = node.Add<SoundManager>();
    }

    /// <summary>
    /// Counts only sounds that are awake below the shared node; music is not among them.
    /// </summary>
    static int Playing => SceneRootNodes.GetSoundNode().Children.Count(static sound => sound.Active);
    AudioSource Main => Layer("Main");
    /// <summary>
    /// The volume the table gives the waltz, against which the fades are measured.
    /// </summary>
    float Full => CsvAssistant.GetSoundCsv().GetRowByKey(Waltz)!.Volumn;

    [Fact]
    public void Six_sounds_of_one_kind_are_enough()
    {
        for (int i = 0; i < 6; i++)
        {
            Assert.True(_sound.Play3D(BossFalls, new(i, 0, 0), 1)!.Get<AudioSource>()!.IsPlaying);
            // The pause keeps each sound clear of the one before, so that only the number of them
            // can be the reason when the seventh is refused.
            Steps(3);
        }
        Assert.Null(_sound.Play3D(BossFalls, default, 1));
        // Another sound still plays, so the limit belongs to each kind and not to the whole.
        Assert.NotNull(_sound.Play3D(Click, default, 1));

        // Turns the length in seconds into steps and adds two for rounding. While time stands
        // still the six do not run out, so their places stay taken; the same number of steps frees
        // them once it moves.
        int length = (int)(_sound.GetLength(BossFalls) / Time.Step) + 2;
        Time.Scale = 0;
        Steps(length);
        Assert.Null(_sound.Play3D(BossFalls, default, 1));
        Time.Scale = 1;
        Steps(length);
        Assert.NotNull(_sound.Play3D(BossFalls, default, 1));
        Assert.Empty(Errors);
    }

    /// <summary>Ten shots that hit in one update are one hit, not a bang.</summary>
    [Theory]
    [InlineData(Click, 3)]
    [InlineData(Coo, 60)]
    [InlineData(Spit, 15)]
    public void A_sound_needs_a_moment_until_it_is_heard_again(int id, int steps)
    {
        Assert.NotNull(_sound.Play3D(id, default, 1));
        // Tries one step too early, then exactly in time: the click is refused after 2 steps and
        // heard after 3. The refused try must not start the wait anew, or the second one would
        // fail.
        Steps(steps - 1);
        Assert.Null(_sound.Play3D(id, default, 1));
        Steps(1);
        Assert.NotNull(_sound.Play3D(id, default, 1));

        // One that rises may follow at once, until it rises no more.
        int playing = Playing;
        // Both calls come at once. The first is higher than the sound before and is let through;
        // the second has the same pitch, rises no more and is refused, so one sound is added.
        for (int i = 0; i < 2; i++) _sound.PlayUI(id, 1, pitch: 1.06f);
        Assert.Equal(playing + 1, Playing);
    }

    [Fact]
    public void A_crowd_that_is_hit_all_the_time_does_not_rattle_like_a_machine()
    {
        // Tries in each of 120 steps. 14 to 26 heard sounds mean one in about 5 to 9 steps. ToList
        // runs the steps once; the query would otherwise repeat them each time it is read.
        var moments = Enumerable.Range(0, 120).Where(_ => { Steps(1); return _sound.Play3D(Hit, default, 1) != null; }).ToList();
        Assert.InRange(moments.Count, 14, 26);
        // More than two different gaps show that the wait varies, since a fixed one would give an
        // even beat.
        Assert.True(moments.Zip(moments.Skip(1), static (one, next) => next - one).Distinct().Count() > 2);
    }

    [Fact]
    public void A_fire_crackles_as_long_as_it_burns()
    {
        _sound.PlayLoop(Fire, .5f);
        // Lengthens the running loop and starts no second one. Half a second alone would be over
        // after 30 steps, but the fire still burns after 50 and is gone after 80.
        _sound.PlayLoop(Fire, 1);
        var fire = Assert.Single(Scene.All<AudioSource>(), static source => source.Clip?.Length == 2.5f);
        Steps(30);
        Assert.True(fire is { IsPlaying: true, Loop: true, Volume: .5f });
        Time.Scale = 0;
        Steps(100);
        // Silent but not ended: the 100 steps without moving time do not count towards its life.
        Assert.Equal(0, fire.Volume);
        Time.Scale = 1;
        Steps(20);
        Assert.Equal(.5f, fire.Volume);
        Steps(30);
        Assert.False(fire.Alive());

        // Long enough to outlast the test, so only EndLoops can have ended it.
        _sound.PlayLoop(Fire, 100);
        _sound.EndLoops();
        Steps(2);
        Assert.DoesNotContain(Scene.All<AudioSource>(), static source => source.Clip?.Length == 2.5f);
    }

    [Fact]
    public void The_waltz_of_the_title_goes_on_in_the_main_screen()
    {
        _sound.PlayWaltz();
        Time.Scale = 0;
        // The fade runs although time stands still, and takes longer than the usual second: after
        // 61 steps it is still under way.
        Steps(61);
        float soft = Main.Volume;
        Assert.InRange(soft, .01f, Full - .01f);
        _sound.PlayMusicNormal(Waltz, MusicPlayLayer.Main, true);
        // Asking for the piece that already plays neither restarts it nor jumps to full volume;
        // the fade goes on to its end.
        Assert.Equal((true, soft), (Main.IsPlaying, Main.Volume));
        Steps(61);
        Assert.Equal(Full, Main.Volume);
    }

    [Fact]
    public void What_is_not_there_or_switched_off_is_not_heard()
    {
        Assert.Null(_sound.Play3D(0, default, 1));
        Assert.Empty(Errors);
        // Row 0 means no sound and is passed over quietly, but an unknown row leaves one error
        // that names the caller and the number.
        _sound.PlayUI(-7, 1);
        Assert.EndsWith("Brimwold.SoundManager.PlayUI[-7] dont in Sound Excel.", Assert.Single(Errors));
        _sound.SetSoundEnable(false);
        Assert.Null(_sound.Play3D(Click, default, 1));
        Assert.False(PlayerPrefsManager.Instance.Sound.Value);
    }

    [Fact]
    public void Sounds_outlive_the_objects_of_a_scene()
    {
        _sound.PlayUI(Click, 1);
        // Takes away the node on which sounds hang, so the next one has to find or make a new
        // home.
        SceneRootNodes.GetSoundNode().DestroyNow();
        Steps(60);
        Assert.True(_sound.Play3D(Click, default, 1).Alive());
    }

    [Fact]
    public void Music_that_is_switched_off_plays_on_unheard()
    {
        _sound.PlayMusicNormal(Waltz, MusicPlayLayer.Main, true);
        _sound.SetMusicEnable(false);
        Steps(10);
        Assert.True(Main.IsPlaying && Main.Mute);
        // A fade may change the volume while music is off, but it must not lift the mute. So the
        // volume is already full when music is switched on again.
        _sound.MusicFadeIn(MusicPlayLayer.Main);
        Steps(70);
        Assert.True(Main.Mute);
        _sound.SetMusicEnable(true);
        Assert.Equal((false, Full), (Main.Mute, Main.Volume));
    }

    [Fact]
    public void Music_fades_in_a_second_and_comes_back_after_a_pause()
    {
        _sound.PlayMusicFadeIn(Waltz, MusicPlayLayer.Main, true);
        Assert.Equal(0, Main.Volume);
        Steps(30);
        Assert.Equal(Full / 2, Main.Volume, .02f);
        Steps(31);
        // Without finishStop the piece runs on at volume 0, and the report of a pause can bring it
        // back to full.
        _sound.MusicFadeOut(MusicPlayLayer.Main, finishStop: false);
        Steps(61);
        Assert.Equal((0, true), (Main.Volume, Main.IsPlaying));
        App.ReportPaused(true);
        Assert.Equal(Full, Main.Volume);
        _sound.MusicFadeOut(MusicPlayLayer.Main, finishStop: true);
        Steps(61);
        Assert.False(Main.IsPlaying);
    }

    [Fact]
    public void The_older_of_two_fades_wins_but_never_over_a_new_piece()
    {
        _sound.PlayMusicNormal(Waltz, MusicPlayLayer.Main, true);
        _sound.MusicFadeOut(MusicPlayLayer.Main, finishStop: false);
        _sound.MusicFadeIn(MusicPlayLayer.Main);
        Steps(45);
        // After 45 of 60 steps the fade out has a quarter left. Had the later fade in won, three
        // quarters would be heard.
        Assert.Equal(Full / 4, Main.Volume, .02f);

        _sound.MusicFadeOut(MusicPlayLayer.Main, finishStop: true);
        // The new piece must cancel the fade still running; otherwise that one would stop it
        // within the 70 steps. The same is tried below with a piece that fades in itself.
        _sound.PlayMusicNormal(Bedtime, MusicPlayLayer.Main, true);
        Steps(70);
        Assert.True(Main.IsPlaying && Main.Volume > 0);

        _sound.MusicFadeOut(MusicPlayLayer.Main, finishStop: true);
        _sound.PlayMusicFadeIn(Bedtime, MusicPlayLayer.Main, true);
        Steps(70);
        Assert.True(Main.IsPlaying && Main.Volume > 0);
        _sound.MusicStop(MusicPlayLayer.Main);
        Assert.False(Main.IsPlaying);
    }

    [Fact]
    public void Something_special_is_played_alone()
    {
        _sound.PlayMusicNormal(Waltz, MusicPlayLayer.Main, true);
        _sound.PlayMusicNormal(Bedtime, MusicPlayLayer.Special, false);
        Assert.Equal((false, true), (Main.IsPlaying, Layer("Special").IsPlaying));
        _sound.MusicStop(MusicPlayLayer.Special);
        Assert.Equal((true, false), (Main.IsPlaying, Layer("Special").IsPlaying));
        // Only what was playing before comes back; the battle layer was silent and stays so.
        Assert.False(Layer("Battle").IsPlaying);

        _sound.PlayMusicFadeIn(Bedtime, MusicPlayLayer.Special, false);
        Steps(70);
        Assert.False(Main.IsPlaying);
        _sound.MusicFadeOut(MusicPlayLayer.Special, finishStop: true);
        // The main music returns when the fade out is through, not when it begins.
        Steps(70);
        Assert.True(Main.IsPlaying);
    }

    [Fact]
    public void Music_makes_room_for_a_great_moment_and_is_silent_while_the_hero_lies()
    {
        _sound.PlayMusicNormal(Waltz, MusicPlayLayer.Main, true);
        _sound.PlayUI(Click, 1);
        Steps(30);
        Assert.Equal(1, Main.Share);
        _sound.PlayUI(BossFalls, 1);
        Steps(30);
        // Share is a factor apart from the volume: the click leaves it at 1, the fall of the boss
        // halves it, and the hush outweighs both with 0 while the piece runs on.
        Assert.Equal(.5f, Main.Share);
        _sound.HushMusic(true);
        Steps(30);
        Assert.Equal((0, true), (Main.Share, Main.IsPlaying));
        _sound.HushMusic(false);
        // Waits for the rest of the sound and a second more, in which the share climbs back to 1.
        Steps((int)(_sound.GetLength(BossFalls) / Time.Step) + 60);
        Assert.Equal(1, Main.Share);
    }

    /// <summary>Else every click in a break would leave a source behind.</summary>
    [Fact]
    public void Sounds_of_windows_end_while_the_battle_stands_still()
    {
        Time.Scale = 0;
        for (int i = 0; i < 40; i++)
        {
            _sound.PlayUI(Click, 1);
            Steps(60);
        }
        // Forty clicks with a second between them leave one source, so the earlier ones ended
        // without the battle's time.
        Assert.Single(SceneRootNodes.GetSoundNode().Children);
    }

    /// <summary>
    /// Throws when there is no such layer, so a wrong name fails at once.
    /// </summary>
    AudioSource Layer(string name) => _sound.Node.Find(name)!.Get<AudioSource>()!;
}
