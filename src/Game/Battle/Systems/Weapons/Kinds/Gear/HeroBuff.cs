namespace Brimwold;

/// <summary>What a piece of gear adds to the hero's numbers, until it takes it back or its time is over.</summary>
public sealed class HeroBuff
{
    readonly List<int> _keys = [];
    float _left = float.PositiveInfinity;

    public bool IsOn => _keys.Count > 0;

    /// <summary>In place of what it gave before.</summary>
    public void Set(params ReadOnlySpan<AttributeValue> values)
    {
        Forget();
        foreach (var (stat, value) in values) _keys.Add(BattleUnitRegistry.AddDynamicModifier(stat, value));
        BattleUnitRegistry.RefreshPlayerStats();
    }

    /// <summary>For so many seconds from now on, however long it has lasted already.</summary>
    public void Start(float seconds, params ReadOnlySpan<AttributeValue> values)
    {
        if (seconds <= 0) return;
        _left = seconds;
        if (!IsOn) Set(values);
    }

    public void Tick(float seconds)
    {
        if (IsOn && (_left -= seconds) <= 0) End();
    }

    public void End()
    {
        if (!IsOn) return;
        Forget();
        BattleUnitRegistry.RefreshPlayerStats();
    }

    void Forget()
    {
        foreach (int key in _keys) BattleUnitRegistry.RemoveDynamicModifier(key);
        _keys.Clear();
    }
}
