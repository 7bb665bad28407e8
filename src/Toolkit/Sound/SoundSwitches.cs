namespace Brimwold;

/// <summary>Turns sounds and music over, and music up again.</summary>
public static class SoundSwitches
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
            if (data.IsValid) data.m_source.Volume = data.FullVolume;
        }
    }
}
