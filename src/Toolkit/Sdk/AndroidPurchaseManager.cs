using Proto.Pay;
using Quarn.CNUser;

namespace Brimwold;

/// <summary>
/// Payments that a channel takes by itself, without an order of the game server before. What is paid is stored until the server has
/// confirmed it.
/// </summary>
public sealed class AndroidPurchaseManager : MonoGlobalSingleton<AndroidPurchaseManager>
{
    /// <summary>Until the server has heard of a payment, or the channel of its end.</summary>
    const float Pause = .5f;

    readonly PurchaseOder _order = new();
    readonly Dictionary<string, Action<bool, PayAndroidQueryResultResponse?>?> _callbacks = [];

    public bool IsPurchasing => _order.IsPurchasing;

    static PurchaseOderRecords Stored => PlayerPrefsManager.Instance.GetPurchaseOderRecords();
    static bool IsInPaying => QevGame.Android.Activity?.Call("isPaying") is true;

    /// <param name="price">In yuan.</param>
    /// <param name="callback">Hears whether the server has confirmed it; nothing when the player does not pay.</param>
    public void tryChoosePay(string productId, float price, string extraInfo, Action<bool, PayAndroidQueryResultResponse?>? callback) =>
        PayChooser.Ask(new { paymoney = price, defaultIndex = 0 }, channel => tryPurchaseItem(productId, price, extraInfo, (uint)channel, callback));

    public void tryPurchaseItem(string productId, float price, string extraInfo, uint payChannel, Action<bool, PayAndroidQueryResultResponse?>? callback)
    {
        if (!NetworkManager.IsNetConnect) PurchaseManager.Tell(ETips.Tips_NetError);
        else if (IsPurchasing) QevGame.Event.PushEvent(EventType.Tips_ShowString, MultiLanguageAssistant.GetLanguage("Shop_Purchasing"));
        else if (UserAccoutManager.Instance.CanPurchase((int)(price * 100)))
        {
            (_order.IsPurchasing, _order.Product, _order.Price, _order.PlatFormId, _order.Progress) = (true, productId, price, payChannel, "PreoderStart");
            _order.ShopPreOderId = (ulong)Time.Clock.GetUtcNow().ToUnixTimeMilliseconds();
            _callbacks[productId] = callback;
            ShowMask(true);
        }
    }

    /// <param name="channelOrderId">The channel's own number for the payment.</param>
    public void HandlePaySuccess(string channelOrderId, string productId)
    {
        GLog.Log("--- HandlePaySuccess! productId={0} shopPreOderId={1}", productId, _order.ShopPreOderId);
        (_order.CheckCount, _order.ChannelPreOderId, _order.CheckStartTime) = (0, channelOrderId, Utils.GetLocalTime());
        var paid = _order.Copy();
        Stored.AddReceiptData(paid);
        Stored.SyncToLocal();
        Timers.After(Pause, () => Confirm(paid, answer =>
        {
            End();
            if (answer == null) PurchaseManager.Tell(ETips.Tips_PurchaseLate);
            if (_callbacks.GetValueOrDefault(productId) is { } callback) callback(answer != null, answer);
        }), unscaled: true);
    }

    public void HandlePayFailed(string channelOrderId, int code)
    {
        GLog.LogError("--- HandlePayFailed! err={0}", code);
        End();
        PurchaseManager.Tell(ETips.Tips_PurchaseFailure);
    }

    public void HandlePayCancle(string channelOrderId) => End();

    /// <summary>Asks for the goods of all payments that the server has not confirmed, the newest first.</summary>
    public void TrySyncAllPurchaseReceipt()
    {
        StopRoutines();
        StartRoutine(SyncAll([.. Stored.ReceiptList]));
    }

    protected override void Wake() => App.Focused += OnFocus;
    protected override void OnDestroy() => App.Focused -= OnFocus;

    IEnumerator<Wait> SyncAll(List<PurchaseOder> orders)
    {
        GLog.Log("Receipt == TrySyncAll with count: {0}", orders.Count);
        for (int i = orders.Count - 1; i >= 0; i--)
        {
            bool isAnswered = false;
            Confirm(orders[i], answer =>
            {
                isAnswered = true;
                if (answer != null) QevGame.UI.ShowCommonRewardDtos(answer.CommonData?.Reward);
            });
            yield return Wait.Until(() => isAnswered);
        }
    }

    /// <param name="then">Gets null when the server does not confirm it; then it stays stored.</param>
    static void Confirm(PurchaseOder order, Action<PayAndroidQueryResultResponse?> then) =>
        NetworkManager.RequestPayAndroidQueryResultRequest(order.ShopPreOderId, answer =>
        {
            if (Stored.Remove(order))
            {
                Stored.SyncToLocal();
                PurchaseManager.Take(PurchaseResponse.Of(answer));
            }
            then(answer);
        }, _ => then(null), isWaited: false);

    /// <summary>Some channels do not tell that the player has left them.</summary>
    void OnFocus(bool isFocused)
    {
        if (!isFocused || !IsInPaying) return;
        Timers.After(Pause, () =>
        {
            if (IsInPaying) HandlePayCancle("");
        }, unscaled: true);
    }

    void End()
    {
        if (IsPurchasing) ShowMask(false);
        _order.Reset();
    }

    static void ShowMask(bool on) => QevGame.UI.ShowNetDoing(on, on ? NetDoingType.netdoing_purchase : NetDoingType.netdoing_http);
}
