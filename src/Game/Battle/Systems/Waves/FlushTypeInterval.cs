namespace Brimwold;

/// <summary>Calls again and again; the first time after one whole interval.</summary>
public sealed class FlushTypeInterval(float interval, Action flush)
{
    float _age;

    public void Update(float deltaTime)
    {
        _age += deltaTime;
        if (_age < interval) return;
        _age -= interval;
        flush();
    }
}
