/*
 * Carries a level change; an equal or lower new level is no level-up.
 */
namespace Brimwold;

public sealed record UserLevelTriggerArgs(int oldLevel, int newLevel)
{
    public bool IsLevelUp => oldLevel < newLevel;
}
