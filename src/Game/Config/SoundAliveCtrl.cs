namespace Brimwold;

/// <summary>A sound that plays, or waits to play another one.</summary>
sealed class SoundAliveCtrl(AudioSource m_audioSource)
{
    float _aliveTime, _currentTime;

    public int m_id { get; private set; }

    /// <summary>It goes with the scene.</summary>
    public bool Valid => m_audioSource.Alive();

    public bool IsHeard => Valid && m_audioSource.IsPlaying;

    public Node m_gameObject => m_audioSource.Node;

    public void Play(int id, AudioClip clip, float volume, int priority, bool spatial, float pitch)
    {
        (m_id, _aliveTime, _currentTime) = (id, clip.Length, 0);
        m_gameObject.Active = true;
        (m_audioSource.Clip, m_audioSource.Volume, m_audioSource.Priority) = (clip, volume, priority);
        (m_audioSource.Spatial, m_audioSource.Pitch) = (spatial, pitch);
        m_audioSource.Play();
    }

    /// <summary>False when its time is over. It stands still while the game is paused.</summary>
    public bool OnUpdate(float deltaTime) => (_currentTime += deltaTime) <= _aliveTime;
}
