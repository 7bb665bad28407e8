namespace Brimwold;

/// <summary>Of a feature: locked, open but not yet announced, open.</summary>
public enum UnlockState { eLocked, eUnlocking, eUnlocked }
