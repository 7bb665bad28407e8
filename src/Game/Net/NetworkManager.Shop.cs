/*
 * Builds the requests of the shop and carries a purchase through its stages. A purchase is
 * registered by PayPreOrderRequest; later RequestPayInAppPurchaseRequest shows a receipt for it,
 * or RequestPayAndroidQueryResultRequest asks whether it is paid, both with the same order number.
 * Offers that can be had for an advert go through RequestForAdvert, which wraps Request and tells
 * analytics how it ended. Where an answer changes a manager's data, that is done before the
 * caller's callback runs.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using Proto.Pay;
using Proto.Shop;
using Proto.SuperEquip;

namespace Brimwold;

// Requests of the shop, and of purchases with real money.
public static partial class NetworkManager
{
    public static void RequestShopGetInfo(Action<ShopGetInfoResponse>? onSuccess, Action<PBErrorMsg>? onError, bool ifForce) =>
        Request(new ShopGetInfoRequest(), onSuccess, onError, force: ifForce);

    /// <param name="costType">A <see cref="ShopBoxCostType"/>.</param>
    public static void RequestShopOpenBox(int boxType, int costType, Action<ShopOpenBoxResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        RequestForAdvert(new ShopOpenBoxRequest { Type = (uint)boxType, CostType = (uint)costType }, costType == (int)ShopBoxCostType.eAd, onSuccess, onError);

    /// <summary>The server takes diamonds when it is not told to take keys.</summary>
    public static void RequestShopSuperEquipDraw(uint activityId, int boxType, ShopBoxCostType costType, Action<SuperEquipDrawResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new SuperEquipDrawRequest { ActivityId = activityId, Type = (uint)boxType, CostType = costType == ShopBoxCostType.eKey ? 1u : 0 }, onSuccess, onError);

    /// <param name="goldLevel">The offer, 1 to 3.</param>
    public static void RequestShopBuyCoins(int goldLevel, bool isFree, bool isAd, Action<ShopBuyCoinsResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        RequestForAdvert<ShopBuyCoinsResponse>(new ShopBuyCoinsRequest { Type = (uint)goldLevel, IsFree = isFree, IsAd = isAd }, isAd, answer =>
        {
            // Stored before the callback, so a caller that redraws the offer there finds the new
            // state.
            ShopDataManager.Instance.SetBuyCoinFree(answer.IsBuyCoinFree);
            onSuccess?.Invoke(answer);
        }, onError);

    /// <summary>
    /// Of dailyDataDto just the position is sent, so it must not be null, and the server has to
    /// know by itself what lies there.
    /// </summary>
    public static void RequestShopDailyStoreBuyItemRequest(bool isFree, bool isAd, DailyStoreDto dailyDataDto, Action<ShopDailyStoreBuyItemResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        RequestForAdvert<ShopDailyStoreBuyItemResponse>(new ShopDailyStoreBuyItemRequest { Position = dailyDataDto.Position, IsFree = isFree, IsAd = isAd }, isAd, answer =>
        {
            // An advert has told them already.
            if (!isAd) QevGame.Sdk.Analytics?.SetAllItems(answer.CommonData);
            onSuccess?.Invoke(answer);
        }, onError);

    public static void RequestShopBuyPower(bool isAds, Action<ShopBuyLifeValueResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        RequestForAdvert(new ShopBuyLifeValueRequest { IsAd = isAds }, isAds, onSuccess, onError);

    public static void RequestShopReceiveFirstPayGift(Action<ShopReceiveFirstPayGiftResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new ShopReceiveFirstPayGiftRequest(), onSuccess, onError);

    public static void RequestShopGetFirstChargeReward(Action<ShopGetFirstChargeRewardResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        Request(new ShopGetFirstChargeRewardRequest(), onSuccess, onError);

    /// <summary>Registers a purchase before it is paid.</summary>
    /// <param name="fakeServerUtc">The number of the purchase, chosen by the game: it finds the purchase in every later message.</param>
    public static void PayPreOrderRequest(string iapId, string extraInfo, long fakeServerUtc, Action<PayPreOrderResponse>? callBack, Action<PBErrorMsg>? onError)
    {
        GLog.Log("PayPreOrderRequest {0}", iapId);
        // The caller has to hold on to fakeServerUtc: the later requests for this purchase take
        // the same number as preOrderId.
        var request = new PayPreOrderRequest
        {
            ProductId = iapId,
            ExtraInfo = extraInfo,
            PreOrderId = (ulong)fakeServerUtc,
            ChannelId = (uint)PlatformHelper.Platform.GetPayPlatform(),
            AndroidPackageName = PlatformHelper.Platform.GetPackageName(),
        };
        // Signed once the purchase fields are filled, but before Request adds CommonParams, so
        // Sign does not see the head.
        if (PlatformHelper.GetPlatformType() == EnumPlatformType.CHANNEL_YYB && DeviceInteract.Instance is { } store) store.Sign(request);
        // As cache is set, TrySendMessage hands this on without logging in first, and without a
        // connection it is kept and sent later. The callback may therefore come long after the
        // call.
        Request<PayPreOrderResponse>(request, answer =>
        {
            callBack?.Invoke(answer);
            GLog.Log("PayPreOrderRequest success {0}", answer.PreOrderId);
        }, onError, cache: true);
    }

    /// <summary>Shows the proof of a payment.</summary>
    /// <param name="callback">Hears whether the goods are there; the answer is null when there is none to this request.</param>
    public static void RequestPayInAppPurchaseRequest(string iapId, string receipt, string extraInfo, ulong preOrderId, Action<bool, PayInAppPurchaseResponse?>? callback) =>
        Request<PayInAppPurchaseResponse>(new PayInAppPurchaseRequest
        {
            ProductId = iapId,
            ReceiptData = receipt,
            ExtraInfo = extraInfo,
            PreOrderId = preOrderId,
            ChannelId = (uint)PlatformHelper.Platform.GetPayPlatform(),
        }, answer =>
        {
            // The month packs are brought up to date first, so the callback can already read them.
            MonthGiftPackManager.Instance.UpdateServerData(answer.DailyGiftPackDto);
            // True stands for Code 0. After a refusal of the expected type the callback gets false
            // with that answer, whose Code tells the reason; an ErrorMsg or a failed login gives
            // false and null.
            callback?.Invoke(true, answer);
        }, error => callback?.Invoke(false, error.Response as PayInAppPurchaseResponse), cache: true);

    /// <summary>Asks whether the pay channel has told the server of the payment.</summary>
    public static void RequestPayAndroidQueryResultRequest(ulong preOrderId, Action<PayAndroidQueryResultResponse>? onSuccess, Action<PBErrorMsg>? onError, bool isWaited = true) =>
        Request<PayAndroidQueryResultResponse>(new PayAndroidQueryResultRequest { PreOrderId = preOrderId }, answer =>
        {
            // Reached once the server answers with Code 0. An order not yet paid has the code
            // OrderUnpaid and goes to onError; nothing here repeats the question, so the caller
            // has to ask again.
            MonthGiftPackManager.Instance.UpdateServerData(answer.DailyGiftPackDto);
            onSuccess?.Invoke(answer);
        }, onError, force: isWaited);

    /// <summary>Analytics hear whether the player got what he watched an advert for.</summary>
    static void RequestForAdvert<T>(IRequest request, bool isAd, Action<T>? onSuccess, Action<PBErrorMsg>? onError, bool cache = false, [CallerMemberName] string operation = "")
        where T : IChangingAnswer
    {
        // Does nothing without an advert, so both outcomes below can call it unasked.
        void Report(string result, string detail)
        {
            if (isAd) QevGame.Sdk.Analytics?.Track_Ad(SdkAnalytics.Const_Reward, result, detail);
        }
        // The operation is handed on by name; left out, the log would show RequestForAdvert in
        // place of the feature. No force is passed, so the default holds and the player waits
        // behind the mask.
        Request<T>(request, answer =>
        {
            // Analytics get the new amounts before the advert is tracked.
            // RequestShopDailyStoreBuyItemRequest counts on this and sets them itself just for
            // purchases without an advert.
            if (isAd) QevGame.Sdk.Analytics?.SetAllItems(answer.CommonData);
            // Tracked ahead of the callback, so an exception there does not lose the report.
            Report(SdkAnalytics.Const_Success, "");
            onSuccess?.Invoke(answer);
        }, error =>
        {
            // A refusal of type T with Code 12 is reported as "12". With another answer or none,
            // Request has set the code to 0, which would say nothing, so Const_Null is sent. The
            // invariant culture keeps the number's form the same on every device.
            Report(SdkAnalytics.Const_Fail, error.Response is T ? error.Code.ToString(CultureInfo.InvariantCulture) : SdkAnalytics.Const_Null);
            onError?.Invoke(error);
        }, cache: cache, operation: operation);
    }
}
