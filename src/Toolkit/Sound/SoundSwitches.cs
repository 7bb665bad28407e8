namespace Brimwold;

/// <summary>Turns sounds and music over, ends all sounds, and turns music up again.</summary>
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

        public void ClearAllSound()
        {
            foreach (var sound in sounds._playingList) sounds.RecycleSound(sound);
            sounds._playingList.Clear();
        }

        /// <summary>Forgets all clips and sources; they come again when they are asked for.</summary>
        public void DeInit()
        {
            sounds.ClearAllSound();
            sounds._clipCache.Clear();
            sounds._sourcePool.Clear();
            SceneRootNodes.GetSoundNode().DestroyChildren();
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
