namespace Brimwold;

/// <summary>Of a talent in its line: further ahead than the next one, the next one, unlocked.</summary>
public enum TalentLockState { Invalid, Lock, Unlock }
