namespace Brimwold;

/// <summary>One effect that is lent.</summary>
public abstract partial class FxBase : Component
{
    public void SetScale(float scale) { }

    /// <param name="time">Seconds; below 0 until it is given back.</param>
    public void SetTime(float time) { }

    /// <summary>Plays it once in so many seconds, and gives it back.</summary>
    public void Play(float seconds) { }

    /// <summary>Gives it back. A second time does nothing.</summary>
    public void Recycle() { }
}
