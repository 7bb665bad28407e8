/*
 * Waits for a level-up that crosses the target, then stores that level as progress, which counts
 * as reached even in a later run.
 */
namespace Brimwold;

/// <summary>For whoever rises to a level, or past it.</summary>
public sealed class LimitGiftCounterHandler(LimitGiftPackRow config) : LimitGiftPack(config)
{
    readonly int _targetLevel = config.TriggerParam is [var level] ? level : -1;

    protected override bool IsReached => Progress != null;

    public override void UpdateCondition(object arg)
    {
        // With target 10, rising from 8 to 12 counts, from 10 to 11 does not.
        if (arg is UserLevelTriggerArgs { IsLevelUp: true } levels && levels.oldLevel < _targetLevel && _targetLevel <= levels.newLevel) Progress = _targetLevel;
    }
}
