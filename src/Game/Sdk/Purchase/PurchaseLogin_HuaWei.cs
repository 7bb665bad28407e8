using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>A store that writes the order itself and proves the payment with a receipt.</summary>
public sealed class PurchaseLogin_HuaWei : PurchaseLogic_Default
{
    string _purchaseExtraInfo = "";
    ulong _preOrderId;

    public override void OnPurchaseClicked(string productId, ulong preOrderId, string extraInfo, Action<bool, PurchaseResponse?>? callback)
    {
        if (StartWith(productId) is not { } row) return;
        (_purchaseExtraInfo, _preOrderId) = (extraInfo, preOrderId);
        add_callback(productId, callback);
        PlatformHelper.Platform.OnPay(PayParameters.Write(PayParameters.Product, row, new()));
    }

    /// <param name="text">JSON with the product and the receipt.</param>
    public override void OnSDKPaySuccess(string text)
    {
        if (Utils.DeserializeObject<JsonObject>(text) is not { } paid || $"{paid["productId"]}" is not { Length: > 0 } productId)
        {
            GLog.LogError("OnSDKPaySuccess res == null");
            OnPayCancel("");
            PurchaseManager.Tell(ETips.Tips_IAPCheckFailed);
            return;
        }
        NetworkManager.RequestPayInAppPurchaseRequest(productId, $"{paid["json"]}", _purchaseExtraInfo, _preOrderId, (result, answer) =>
        {
            // Sent again later, it is still the same purchase.
            if (answer?.Code is not (Const.ErrorCode.NotConnect or Const.ErrorCode.IAPConnectError)) (_purchaseExtraInfo, _preOrderId) = ("", 0);
            excute_callback(productId, result, result ? PurchaseResponse.Of(answer!) : null);
        });
    }
}
