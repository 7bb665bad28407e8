/*
 * Grants the goods of the constant FirstPurchaseGift once, as soon as spending.HasPaid is set.
 * Show and Gift tell the same list, so a change to the constant alters both what is shown and what
 * Take grants.
 */
using Proto.Common;
using Proto.Shop;

namespace Brimwold.Server;

/// <summary>A gift for the first purchase.</summary>
static class FirstPurchase
{
    public static ShopReceiveFirstPayGiftResponse Take(Visit visit, ShopReceiveFirstPayGiftRequest request)
    {
        var spending = visit.Player.Spending;
        Refusal.Unless(spending.HasPaid, Code.NotFinished);
        Refusal.Unless(!spending.FirstGiftTaken, Code.Taken);
        Purse.Grant(visit, visit.Constant("FirstPurchaseGift").TypeListInt);
        // Makes the check above refuse the next request.
        spending.FirstGiftTaken = true;
        return new() { IsReceiveFirstPayGift = true };
    }

    public static ShopGetFirstChargeRewardResponse Show(Visit visit, ShopGetFirstChargeRewardRequest request) => new() { FirstChargeReward = { Gift(visit) } };

    public static IEnumerable<RewardDto> Gift(Visit visit) => Purchases.Tell(visit.Constant("FirstPurchaseGift").TypeListInt);
}
