namespace Brimwold;

/// <summary>A sound that goes round while somebody asks for it. It is silent while the battle stands still.</summary>
sealed class SoundLoop(AudioSource source, float volume)
{
    /// <summary>In which it comes and goes.</summary>
    const float FadeTime = .25f;

    float _left;

    /// <summary>For so many more seconds at least.</summary>
    public void Extend(float seconds) => _left = Math.Max(_left, seconds);

    public void End() => _left = 0;

    /// <summary>False when it is over.</summary>
    public bool OnUpdate()
    {
        _left -= Time.Delta;
        float step = volume / FadeTime * Time.UnscaledDelta;
        source.Volume = Math.Clamp(source.Volume + (_left > 0 && Time.Delta > 0 ? step : -step), 0, volume);
        if (_left > 0 || source.Volume > 0) return true;
        source.Node.Destroy();
        return false;
    }
}
