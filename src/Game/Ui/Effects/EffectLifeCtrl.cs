namespace Brimwold;

/// <summary>An effect that is shown for a time.</summary>
public sealed class EffectLifeCtrl(Node effect, float maxTime)
{
    internal float _maxTime = maxTime, _time;

    public Node Effect => effect;

    /// <summary>Whether its time is over.</summary>
    public bool OnUpdate(float deltaTime) => (_time += deltaTime) > _maxTime;
}
