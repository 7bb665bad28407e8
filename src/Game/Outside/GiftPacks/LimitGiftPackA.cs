/*
 * Reached once a login event reports exactly the day count held in TriggerParam; later events
 * leave Progress as it is, since only null lets it be set.
 */
namespace Brimwold;

/// <summary>For whoever comes for the so many-th day.</summary>
public sealed class LimitGiftPackA(LimitGiftPackRow config) : LimitGiftPack(config)
{
    readonly int _targetDays = config.TriggerParam is [var days] ? days : 0;

    protected override bool IsReached => Progress != null;

    public override void UpdateCondition(object arg)
    {
        if (Progress == null && arg is LoginTotalTriggerArgs login && login.loginTotalDays == _targetDays) Progress = _targetDays;
    }
}
