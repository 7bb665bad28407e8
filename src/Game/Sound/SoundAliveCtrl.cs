namespace Brimwold;

/// <summary>A sound that plays, or waits to play another one.</summary>
sealed class SoundAliveCtrl(AudioSource m_audioSource)
{
    float _aliveTime, _currentTime;

    public int m_id { get; private set; }

    /// <summary>It goes with the scene.</summary>
    public bool Valid => m_audioSource.Alive();

    public Node m_gameObject => m_audioSource.Node;

    public void Play(int id, AudioClip clip, float volume, int priority, bool spatial, float pitch)
    {
        (m_id, _aliveTime, _currentTime) = (id, clip.Length / pitch, 0);
        m_gameObject.Active = true;
        (m_audioSource.Clip, m_audioSource.Volume, m_audioSource.Priority) = (clip, volume, priority);
        (m_audioSource.Spatial, m_audioSource.Pitch) = (spatial, pitch);
        m_audioSource.Play();
    }

    /// <summary>False when its time is over. That of a battle stands still with it; windows tick on.</summary>
    public bool OnUpdate() => Valid && (_currentTime += m_audioSource.Spatial ? Time.Delta : Time.UnscaledDelta) <= _aliveTime;
}
