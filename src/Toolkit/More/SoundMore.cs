/*
 * Flips the sound and music switches of SoundManager and returns what the manager then reports,
 * not the value that was asked for; it also brings a music layer back to its full volume.
 */
namespace Brimwold;

/// <summary>More of sounds and music.</summary>
public static class SoundMore
{
    extension(SoundManager sounds)
    {
        public bool ChangeSound()
        {
            sounds.SetSoundEnable(!sounds.GetSoundEnable());
            return sounds.GetSoundEnable();
        }

        public bool ChangeMusic()
        {
            sounds.SetMusicEnable(!sounds.GetMusicEnable());
            return sounds.GetMusicEnable();
        }
    }

    extension(MusicCtrl music)
    {
        /// <summary>At full volume again.</summary>
        public void MusicResume(MusicPlayLayer layer)
        {
            var data = music._sourceList[(int)layer];
            // The source is touched only while its layer's entry is valid.
            if (data.IsValid) data.m_source.Volume = data.FullVolume;
        }
    }
}
