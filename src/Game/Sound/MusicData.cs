namespace Brimwold;

/// <summary>A layer of music: who plays, and which row of the sound table.</summary>
sealed class MusicData(AudioSource source)
{
    public AudioSource m_source => source;
    public SoundRow? m_tableData { get; private set; }
    public bool IsValid => source.Clip != null;
    public float FullVolume => m_tableData?.Volumn ?? 0;

    /// <summary>Silent where its sound is missing.</summary>
    public void SetClip(SoundRow row)
    {
        m_tableData = row;
        source.Clip = Assets.Load<AudioClip>(row.Path);
        source.Priority = row.Priority;
    }

    public void ClearClip() => (source.Clip, m_tableData) = (null, null);
}
