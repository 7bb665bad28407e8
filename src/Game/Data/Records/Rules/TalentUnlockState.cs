namespace Brimwold;

/// <summary>Whether the player can unlock a talent, or why he cannot.</summary>
public enum TalentUnlockState
{
    CanUnlock, CanNotUnlockUserLevelLimit, CanNotUnlockNotEnoughGold, CanNotUnlockNotEnoughDNA, CanNotUnlockLevelJump, MaxLevel,
}
