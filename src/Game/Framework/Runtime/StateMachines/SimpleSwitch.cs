namespace Pellack.Framework.Game;

/// <summary>On or off, and tells when it changes.</summary>
public sealed class SimpleSwitch(bool startState)
{
    /// <summary>May be set directly; then nobody is told.</summary>
    public bool IsOn = startState;

    public Action<bool>? OnStateChange;

    /// <summary>False when it is on already.</summary>
    public bool TurnOn() => Set(true);

    /// <summary>False when it is off already.</summary>
    public bool TurnOff() => Set(false);

    public void Turn() => Set(!IsOn);

    bool Set(bool on)
    {
        if (IsOn == on) return false;
        IsOn = on;
        OnStateChange?.Invoke(on);
        return true;
    }
}
