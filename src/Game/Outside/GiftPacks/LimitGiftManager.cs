namespace Brimwold;

/// <summary>Offers that open when the player reaches something, and close again soon.</summary>
public sealed partial class LimitGiftManager : CInstance<LimitGiftManager>
{
    /// <param name="arg">What the offers of that kind have to know.</param>
    public void OnTrigger(LimitGiftTrigger trigger, object arg) { }
}
