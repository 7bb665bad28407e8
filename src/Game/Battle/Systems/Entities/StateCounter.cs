namespace Brimwold;

/// <summary>On as long as somebody wants it so.</summary>
public struct StateCounter
{
    int _counter;

    public readonly bool IsActive => _counter > 0;

    public void SetValue(bool on) => _counter += on ? 1 : -1;
}
