namespace Pellack.Framework.Game;

/// <summary>Runs down once, driven by its owner.</summary>
public sealed class SimpleTimer
{
    /// <summary>The seconds that have passed. They are not set back by a new start.</summary>
    public float Current;

    public float Total;
    public bool IsOn;
    public Action? OnFinish;

    public void Start(float time, Action? onFinish) => (Total, OnFinish, IsOn) = (time, onFinish, true);

    public void Update(float deltaTime)
    {
        if (!IsOn) return;
        Current += deltaTime;
        if (Current < Total) return;
        OnFinish?.Invoke();
        IsOn = false;
    }
}
