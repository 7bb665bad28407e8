/*
 * Points the shared spending panel at the diamond event, read anew each time.
 */
namespace Brimwold;

/// <summary>Thanks for spent diamonds.</summary>
public sealed class AccumulateGemsPanelCtrl : SpendingPanelCtrl
{
    protected override SpendingEvent? Event => AccumulateGemsManager.Instance.Data;
}
