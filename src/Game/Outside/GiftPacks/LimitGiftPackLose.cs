/*
 * Adds one to Progress for each lost battle whose key matches the first of the two TriggerParam
 * numbers, and is reached when the count equals or passes the second.
 */
namespace Brimwold;

/// <summary>For whoever has lost so many battles of a kind.</summary>
public sealed class LimitGiftPackLose(LimitGiftPackRow config) : LimitGiftPack(config)
{
    readonly int _loseKey = config.TriggerParam is [var key, _] ? key : 0, _triggerTimes = config.TriggerParam is [_, var times] ? times : 0;

    protected override bool IsReached => (Progress ?? 0) >= _triggerTimes;

    public override void UpdateCondition(object arg)
    {
        if (arg is LoseTriggerArgs lost && lost.key == _loseKey) Progress = (Progress ?? 0) + 1;
    }
}
