namespace Brimwold;

/// <summary>A fade on its way.</summary>
/// <param name="m_finishStop">The music ends with it; otherwise it plays on in silence.</param>
sealed class MusicUpdateCtrl(AudioSource m_source, float m_startVolumn, float m_endVolumn, bool m_finishStop)
{
    const float m_allTime = 1;

    float _currentTime;

    public AudioSource source => m_source;

    /// <summary>False at its end.</summary>
    public bool OnUpdate(float deltaTime)
    {
        _currentTime += deltaTime;
        m_source.Volume = float.Lerp(m_startVolumn, m_endVolumn, Math.Min(_currentTime / m_allTime, 1));
        if (_currentTime < m_allTime) return true;
        if (m_finishStop) m_source.Stop();
        return false;
    }
}
