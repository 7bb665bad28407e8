namespace Pellack.Framework.Game;

/// <summary>On or off, and tells when it changes.</summary>
public sealed class SimpleSwitch(bool startState)
{
    /// <summary>May be set directly; then nobody is told.</summary>
    public bool IsOn = startState;

    public Action<bool>? OnStateChange;

    /// <summary>False when it is off already.</summary>
    public bool TurnOff()
    {
        if (!IsOn) return false;
        Turn();
        return true;
    }

    public void Turn()
    {
        IsOn = !IsOn;
        OnStateChange?.Invoke(IsOn);
    }
}
