namespace Brimwold;

/// <summary>Leads to the prizes for spent diamonds.</summary>
public sealed class AccumulateGemsMainUICtrl : MainUISpendingCtrl
{
    protected override SpendingEvent? Event => AccumulateGemsManager.Instance.Data;
}
