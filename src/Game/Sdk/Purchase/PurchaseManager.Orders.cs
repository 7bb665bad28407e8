using System.Text.Json;
using Proto.Pay;
using Quarn.CNUser;

namespace Brimwold;

// From the order to the goods. An order is stored until the server has closed it: what is paid is never lost.
public sealed partial class PurchaseManager
{
    const int Unpaid = 206, MostChecks = 6;
    const float CheckAgain = 2;
    const long OrdersPerSecond = 1_000_000;

    /// <summary>Whoever changes his mind at the till may be back within the same second.</summary>
    long _lastOrder;

    /// <summary>Asks for the goods of orders that an earlier run has left open.</summary>
    public void FinishOrders()
    {
        if (IsPurchasing) return;
        foreach (var order in PlayerPrefsManager.Instance.GetOrders())
            NetworkManager.RequestPayAndroidQueryResultRequest(order.preOrderId, answer =>
            {
                PlayerPrefsManager.Instance.RemoveOrder(order.cpOrderId);
                Book(answer);
                QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_PurchaseSuccess);
            }, error => Forget(order.cpOrderId, error.Code), isWaited: false);
    }

    protected override void Start()
    {
        Instance = this;
        QevGame.Event.PushEvent(EventType.Purchase_InitFinish);
    }

    protected override void OnDestroy() => Instance = null;

    void Order(ShopRow row, string extraInfo, PlatformType_Pay channel, Action<bool, PurchaseResponse?>? callback)
    {
        if (PlatformHelper.Platform is AndroidOfficalPlatform platform) platform.SelectedPayPlatform = channel;
        SetProgress(true);
        _lastOrder = Math.Max(_lastOrder + 1, GameUtils.TimeMgr.FakeServeUTC * OrdersPerSecond);
        NetworkManager.PayPreOrderRequest(row.IapId, extraInfo, _lastOrder, order =>
        {
            PlayerPrefsManager.Instance.AddOrder(order.CpOrderId, order.PreOrderId);
            SdkRelay.Instance.Pay((uint)channel, (code, _) =>
            {
                if (code == SdkRelayDefine.Done) Check(order, callback, MostChecks);
                else OnUnpaid(order, code);
            }, channel == PlatformType_Pay.CHANNELWEIXIN ? TellChatApp(order.WeChatOrderDto, extraInfo) : order.AliOrderData);
        }, _ => Finish(null, callback));
    }

    static string TellChatApp(WeChatOrderDto order, string extData) =>
        JsonSerializer.Serialize(new { prepayId = order.PrePayId, random = order.NonceStr, timeStamp = $"{order.Timestamp}", sign = order.Sign, extData });

    void OnUnpaid(PayPreOrderResponse order, int code)
    {
        SetProgress(false);
        if (code == SdkRelayDefine.Cancelled) PlayerPrefsManager.Instance.RemoveOrder(order.CpOrderId);
        else QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_PurchaseFailure);
    }

    void Check(PayPreOrderResponse order, Action<bool, PurchaseResponse?>? callback, int checksLeft) =>
        NetworkManager.RequestPayAndroidQueryResultRequest(order.PreOrderId, answer =>
        {
            PlayerPrefsManager.Instance.RemoveOrder(order.CpOrderId);
            Finish(Book(answer), callback);
        }, error =>
        {
            if (error.Code == Unpaid && checksLeft > 1)
            {
                Timers.After(CheckAgain, () => Check(order, callback, checksLeft - 1), unscaled: true);
                return;
            }
            Forget(order.CpOrderId, error.Code);
            Finish(null, callback);
        });

    /// <summary>While the server can still decide otherwise the order stays open, for the next login.</summary>
    static void Forget(string cpOrderId, int code)
    {
        if (code is not (0 or Unpaid) && !HttpNetManager.MayPass(code)) PlayerPrefsManager.Instance.RemoveOrder(cpOrderId);
    }

    static PurchaseResponse Book(PayAndroidQueryResultResponse answer)
    {
        QevGame.User!.SetTotalRechargeAmount(answer.TotalRechargeAmount);
        MonthGiftPackManager.Instance.UpdateServerData(answer.DailyGiftPackDto);
        if (CsvAssistant.GetShopCsv().GetRowByKey((int)answer.RechargeId) is { } row) UserAccoutManager.Instance.Purchase(PriceInHundredths(row));
        return new(0, answer.CommonData, answer.TotalRechargeAmount, answer.RechargeId, answer.DiamondsConfig);
    }

    /// <param name="response">Null when there are no goods.</param>
    void Finish(PurchaseResponse? response, Action<bool, PurchaseResponse?>? callback)
    {
        SetProgress(false);
        var analytics = QevGame.Sdk.Analytics;
        if (response != null) analytics?.SetAllItems(response.CommonData);
        analytics?.Track_Iap(SdkAnalytics.Const_IAP_FINISH_SERVER, response != null ? SdkAnalytics.Const_Success : SdkAnalytics.Const_Fail, response != null ? "" : SdkAnalytics.Const_Null);
        callback?.Invoke(response != null, response);
    }

    void SetProgress(bool value)
    {
        if (value == IsPurchasing) return;
        IsPurchasing = value;
        QevGame.UI.ShowNetDoing(value, value ? NetDoingType.netdoing_purchase : NetDoingType.netdoing_http);
    }
}
