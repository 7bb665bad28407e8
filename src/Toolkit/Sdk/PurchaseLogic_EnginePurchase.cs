/*
 * Runs a purchase from the click to the server's answer. Init starts the store with this object as
 * its listener, and nothing is sold until OnInitialized sets _isReady. A click remembers the extra
 * info and order number, registers the callback and starts the store's purchase; ProcessPurchase
 * later sends the receipt together with those remembered values. OnAnswer then decides whether the
 * store may forget the purchase.
 */
using Proto.Pay;

namespace Brimwold;

/// <summary>Sells through the device's own store. The game server checks the store's receipt and gives the goods.</summary>
public sealed class PurchaseLogic_EnginePurchase(IStoreService store) : PurchaseLogic_Default, IStoreListener
{
    const string CancelledByPlayer = "UserCancelled", PointProduct = ".rew";
    const int AlreadyDelivered = 204;

    bool _isReady;
    /// <summary>
    /// Both belong to the latest click, not to a certain purchase; one delivered again from an
    /// earlier run is sent with whatever they hold then, "" and 0 before any click.
    /// </summary>
    string _purchaseExtraInfo = "";
    ulong _preOrderId;

    static SdkAnalytics? Analytics => QevGame.Sdk.Analytics;

    /// <summary>
    /// Rows without a store id are left out, and the ids are lowered because the store expects
    /// small letters.
    /// </summary>
    public override void Init() =>
        store.Start([.. CsvAssistant.GetShopCsv().GetTable().Where(row => row.IapId != "").Select(row => row.IapId.ToLowerInvariant())], this);

    public override bool IsValid() => _isReady;

    /// <summary>
    /// Without a known price the id itself becomes the price and the result is false, so a caller
    /// can tell a real price from the stand-by text.
    /// </summary>
    public override bool GetProduct_localpricestring(string productId, out string price)
    {
        string? known = _isReady ? store.GetPrice(productId) : null;
        price = string.IsNullOrEmpty(known) ? productId : known;
        return price != productId;
    }

    public override void OnPurchaseClicked(string productId, ulong preOrderId, string extraInfo, Action<bool, PurchaseResponse?>? callback)
    {
        if (!NetworkManager.IsNetConnect)
        {
            PurchaseManager.Tell(ETips.Tips_NetError);
            return;
        }
        // Ends before the remembered order or the callback is touched, so a refused click leaves
        // those of an earlier one alone.
        if (StartWith(productId) is not { } row || !IsAllowed(row, callback)) return;
        if (!_isReady)
        {
            PurchaseManager.Tell(ETips.Tips_ShopNotReady);
            return;
        }
        (_purchaseExtraInfo, _preOrderId) = (extraInfo, preOrderId);
        // Registered before Buy, so that it is in place however soon the store answers.
        add_callback(productId, callback);
        // The receipt is enough for the server, so the store need not wait.
        NetworkManager.PayPreOrderRequest(productId, extraInfo, (long)preOrderId, null, null);
        store.Buy(productId);
    }

    public void OnInitialized()
    {
        _isReady = true;
        QevGame.Event.PushEvent(EventType.Purchase_InitFinish);
        Analytics?.Track_Iap(SdkAnalytics.Const_Init, SdkAnalytics.Const_Success, "");
    }

    public void OnInitializedFailed(string reason)
    {
        GLog.LogError("[Purchase] 支付 OnInitializedFailed {0}", reason);
        Analytics?.Track_Iap(SdkAnalytics.Const_Init, SdkAnalytics.Const_Fail, reason);
    }

    public void ProcessPurchase(StorePurchase purchase)
    {
        Analytics?.Track_Iap(SdkAnalytics.Const_IAP_FINISH_CHANNEL, SdkAnalytics.Const_Success, "");
        // A failed request passes no goods but keeps the answer's code, which OnAnswer needs to
        // tell the kinds of failure apart.
        NetworkManager.RequestPayInAppPurchaseRequest(purchase.ProductId, purchase.Receipt, _purchaseExtraInfo, _preOrderId, (result, answer) => OnAnswer(purchase, result ? answer : null, answer?.Code ?? 0));
    }

    public void OnPurchaseFailed(string productId, string reason)
    {
        Analytics?.Track_Iap(SdkAnalytics.Const_IAP_FINISH_CHANNEL, SdkAnalytics.Const_Fail, reason);
        if (reason == CancelledByPlayer) OnPayCancel(productId);
        else OnPayFailed(productId);
    }

    public void OnDeferred(string productId)
    {
        Analytics?.Track_Iap(SdkAnalytics.Const_IAP_DEFERRED, productId, "");
        OnPayCancel(productId);
        PurchaseManager.Tell(ETips.Tips_PurchaseLate);
    }

    /// <summary>What the server has not confirmed stays with the store, which brings it again in the next run.</summary>
    void OnAnswer(StorePurchase purchase, PayInAppPurchaseResponse? goods, int code)
    {
        // After a connection error the order's details are kept, so a repeated delivery in this
        // run can send them again; any other code clears them.
        if (code is not (Const.ErrorCode.NotConnect or Const.ErrorCode.IAPConnectError)) (_purchaseExtraInfo, _preOrderId) = ("", 0);
        // With 204 the purchase is completed although no goods came, and the callback below still
        // hears false.
        if (goods != null || code == AlreadyDelivered) store.Complete(purchase);
        excute_callback(purchase.ProductId, goods != null, goods == null ? null : PurchaseResponse.Of(goods));
        if (goods != null && purchase.ProductId.EndsWith(PointProduct, StringComparison.Ordinal))
            QevGame.UI.ShowCommonRewardDtos(goods.CommonData?.Reward, CommonRewardTitleType.eGooglePoint);
    }
}
