using Quarn.CNUser;

namespace Brimwold;

// The goods of a purchase, and orders that an earlier run has left open.
public sealed partial class PurchaseManager
{
    /// <summary>Asks for the goods of orders that are still open: the player is back, or signed in anew.</summary>
    public void FinishOrders()
    {
        if (IsPurchasing)
        {
            _logic!.OnReturn();
            return;
        }
        foreach (var order in PlayerPrefsManager.Instance.GetOrders())
            NetworkManager.RequestPayAndroidQueryResultRequest(order.preOrderId, answer =>
            {
                if (PlayerPrefsManager.Instance.RemoveOrder(order.cpOrderId)) TakeLate(PurchaseResponse.Of(answer));
            }, error =>
            {
                if (!IsOpen(error.Code)) PlayerPrefsManager.Instance.RemoveOrder(order.cpOrderId);
            }, isWaited: false);
    }

    /// <summary>The server can still decide otherwise: the order stays stored, and is asked for again.</summary>
    internal static bool IsOpen(int code) => code is 0 or Const.ErrorCode.OrderUnpaid || HttpNetManager.MayPass(code);

    /// <summary>Goods that nobody waits for any more.</summary>
    internal static void TakeLate(PurchaseResponse response)
    {
        Take(response);
        Tell(ETips.Tips_PurchaseSuccess);
        ShopDataManager.Instance.RequestShopGetInfo(null, null, false);
    }

    /// <summary>Everybody who keeps a record of purchases.</summary>
    internal static void Take(PurchaseResponse response)
    {
        FirstPayRewardManager.Instance.MarkPaid();
        LimitGiftManager.Instance.OnSold((int)response.RechargeId);
        LevelInvestManager.Instance.OnSold((int)response.RechargeId);
        GameDataHub.User.SetTotalRechargeAmount(response.TotalRechargeAmount);
        if (CsvAssistant.GetShopCsv().GetRowByKey((int)response.RechargeId) is { } row) UserAccoutManager.Instance.Purchase(PriceInHundredths(row));
    }
}
