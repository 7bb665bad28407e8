/*
 * Gives the shared spending button its purchase event, and on refresh the icon of that event.
 */
namespace Brimwold;

/// <summary>Leads to the thanks for purchases.</summary>
public sealed class MainUIIapRewardCtrl : MainUISpendingCtrl
{
    public Image TotalIapIcon = null!;

    protected override SpendingEvent? Event => IAPRewardManager.Instance.Data;

    public override void OnRefresh(bool shown)
    {
        base.OnRefresh(shown);
        // Data may be null, so it is read only while the button is shown.
        if (shown) TotalIapIcon.Sprite = SpriteManager.GetUICommon(IAPRewardManager.Instance.Data!.Icon);
    }
}
