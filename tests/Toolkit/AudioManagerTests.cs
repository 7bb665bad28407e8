/*
 * Checks volumes, mutes, fades and the limit on sounds of one number playing together.
 * AudioManager holds its volumes and counters statically, while each component carries its own
 * fade and source.
 */
namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class AudioManagerTests : GameTest
{
    [Theory]
    [InlineData(150, 1), InlineData(-5, 0), InlineData(35, .35f)]
    public void Volumes_are_kept_in_percent(float percent, float expected)
    {
        // Percent is limited to 0 to 100 and kept as a fraction: 150 becomes 1, 35 becomes .35.
        AudioManager.SetAllVolume(percent);
        Assert.Equal((expected, expected), (AudioManager.SoundVolume, Prefs.GetFloat("Pellack_MusicVolume")));
    }

    [Fact]
    public void Five_of_a_number_at_a_time()
    {
        for (int i = 0; i < 5; i++) Assert.True(AudioManager.CheckAudioCounter(7));
        Assert.False(AudioManager.CheckAudioCounter(7));
        AudioManager.AudioCounterMinus(7);
        Assert.True(AudioManager.CheckAudioCounter(7));
        // Negative numbers are not limited.
        for (int i = 0; i < 9; i++) Assert.True(AudioManager.CheckAudioCounter(-3));
    }

    [Fact]
    public void Music_counts_only_while_it_is_the_music()
    {
        App.Start(new AppOptions { Content = FolderFiles.Find() });
        new Node("ear").Add<AudioListener>();
        var clip = Assets.Load<AudioClip>("Sound/NightShift")!;
        var music = AudioManager.GetAudioComponent();
        // Nine rounds go past the limit of five, so a replaced piece must give its count back for
        // later rounds to play.
        for (int i = 0; i < 9; i++)
        {
            AudioManager.Play(music, clip, true, 1, 7, false);
            Assert.Equal(7, music.Id);
            AudioManager.Play(music, clip, true, 1, 8, false);
            Assert.Equal(8, music.Id);
        }
    }

    [Fact]
    public void Each_kind_follows_its_own_mute_and_fades_in_a_second()
    {
        var component = AudioManager.GetAudioComponent();
        component.SetLocalVolume(0);
        component.FadeIn();
        Steps(30);
        // Thirty frames are half a second, so the fade is about halfway; seventy are past its end.
        Assert.InRange(component.GetVolume(), .4f, .6f);
        Steps(40);
        Assert.Equal(1, component.GetVolume());
        AudioManager.SetSoundVolume(50);
        AudioManager.SetSoundMute(true);
        // Muting sounds leaves the music's mute as it was.
        Assert.Equal((.5f, true, false), (component.Node.Get<AudioSource>()!.Volume, component.Node.Get<AudioSource>()!.Mute, AudioManager.MusicMuteState));
    }
}
