namespace Brimwold;

/// <summary>Offers that open when the player reaches something, and close again soon.</summary>
public sealed partial class LimitGiftManager : CInstance<LimitGiftManager>
{
    /// <param name="arg">What the offers of that kind have to know.</param>
    public void OnTrigger(LimitGiftTrigger trigger, object arg) { }

    /// <summary>Shows one that is open and was not shown yet; false when there is none.</summary>
    public bool TryShowValidGift() => false;
}
