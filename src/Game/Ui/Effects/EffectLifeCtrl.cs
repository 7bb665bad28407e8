namespace Brimwold;

/// <summary>An effect that is shown for a time.</summary>
public sealed class EffectLifeCtrl(Node effect, float maxTime)
{
    float _time;

    public Node Effect => effect;

    /// <summary>Counts from now on.</summary>
    public void SetMaxTime(float time) => (maxTime, _time) = (time, 0);

    /// <summary>Whether its time is over.</summary>
    public bool OnUpdate(float deltaTime) => (_time += deltaTime) > maxTime;
}
