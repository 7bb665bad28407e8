namespace Brimwold;

/// <summary>Announces the thanks for spent diamonds.</summary>
public sealed class AccumulateGemsAdCtrl : SpendingAdCtrl
{
    protected override SpendingEvent? Event => AccumulateGemsManager.Instance.Data;
}
