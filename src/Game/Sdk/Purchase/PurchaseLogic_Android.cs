using Proto.Pay;

namespace Brimwold;

/// <summary>
/// The game server writes an order, the channel takes the payment, and the server confirms it and gives the goods. An order is stored until
/// the server has closed it: what is paid is never lost.
/// </summary>
/// <param name="parameters">What the channel wants to know of an order.</param>
public class PurchaseLogic_Android((string Name, Func<ShopRow, PayPreOrderResponse, object?> Take)[] parameters) : PurchaseLogic_Default
{
    const int Unknown = 204, Cancelled = 205, MostTries = 6;
    const float TryAgain = 2;

    readonly List<Order> _orders = [];

    /// <summary>The channel may know of a payment before the server does.</summary>
    protected virtual float FirstTry => TryAgain;

    public override void Init() => _orders.Clear();

    public override void OnPurchaseClicked(string productId, ulong preOrderId, string extraInfo, Action<bool, PurchaseResponse?>? callback)
    {
        if (StartWith(productId) is { } row) BeginOrder(row, preOrderId, extraInfo, callback);
    }

    public override void update(float deltaTime)
    {
        for (int i = _orders.Count - 1; i >= 0; i--)
            if (!_orders[i].IsAsked && (_orders[i].UntilTry -= deltaTime) <= 0) Check(_orders[i]);
    }

    public override void OnSDKPaySuccess(string text)
    {
        if (_orders.Find(order => order.CpOrderId == text) is { } paid) (paid.IsPaid, paid.UntilTry, paid.Tries) = (true, FirstTry, 0);
        else GLog.Log("--- OnSDKPaySuccess can not find oder {0}", text);
    }

    public override void OnReturn()
    {
        foreach (var order in _orders)
            if (!order.IsPaid && IsWaited($"{order.PreOrderId}")) order.UntilTry = 0;
    }

    /// <summary>The order stays stored: the server knows better whether it is paid.</summary>
    public override void OnPayFailed(string text)
    {
        RemoveOrder(text);
        base.OnPayFailed(text);
    }

    public override void OnPayCancel(string text)
    {
        RemoveOrder(text);
        base.OnPayCancel(text);
    }

    public override void OnPayQueryMissOrder(string cpOrderId)
    {
        if (PlayerPrefsManager.Instance.GetOrder(cpOrderId) is { } stored && !_orders.Exists(order => order.CpOrderId == cpOrderId))
            _orders.Add(new(cpOrderId, stored.preOrderId, isMissOrder: true));
    }

    protected void BeginOrder(ShopRow row, ulong preOrderId, string extraInfo, Action<bool, PurchaseResponse?>? callback)
    {
        string key = $"{preOrderId}";
        add_callback(key, callback);
        NetworkManager.PayPreOrderRequest(row.IapId, extraInfo, (long)preOrderId, answer =>
        {
            if (!IsWaited(key)) return;
            PlayerPrefsManager.Instance.AddOrder(answer.CpOrderId, answer.PreOrderId);
            _orders.Add(new(answer.CpOrderId, answer.PreOrderId, isMissOrder: false));
            PlatformHelper.Platform.OnPay(GetPreOrderResponseJson(row, answer));
        }, error =>
        {
            excute_callback(key, false, null);
            // He may have paid for it already: it comes now.
            if (error.Code == (int)ETips.Tips_DailyStoreBought) QevGame.Purchase?.FinishOrders();
        });
    }

    protected virtual string GetPreOrderResponseJson(ShopRow row, PayPreOrderResponse answer) => PayParameters.Write(parameters, row, answer);

    void RemoveOrder(string cpOrderId) => _orders.RemoveAll(order => order.CpOrderId == cpOrderId);

    void Check(Order order)
    {
        (order.IsAsked, order.UntilTry) = (true, float.PositiveInfinity);
        NetworkManager.RequestPayAndroidQueryResultRequest(order.PreOrderId, answer =>
        {
            _orders.Remove(order);
            PlatformHelper.Platform.OnPayOrderFinish(order.CpOrderId, order.IsMissOrder, true);
            // A login may have brought the goods of a missed order meanwhile.
            if (PlayerPrefsManager.Instance.RemoveOrder(order.CpOrderId) || !order.IsMissOrder) excute_callback($"{order.PreOrderId}", true, PurchaseResponse.Of(answer));
        }, error => OnUnconfirmed(order, error.Code), isWaited: false);
    }

    void OnUnconfirmed(Order order, int code)
    {
        order.IsAsked = false;
        // He may still be paying.
        if (!order.IsPaid && PurchaseManager.IsOpen(code)) return;
        bool isLost = code is >= HttpNetManager.ErrorCodeProtocolDataProcessingError and <= HttpNetManager.DefaultErrorCode;
        // Without an answer the player has waited long enough already.
        order.Tries += isLost ? 2 : 1;
        if ((isLost || code == Const.ErrorCode.OrderUnpaid) && order.Tries < MostTries)
        {
            order.UntilTry = TryAgain;
            return;
        }
        GLog.Log("订单失败 {0}", code);
        _orders.Remove(order);
        if (code is Const.ErrorCode.OrderUnpaid or Cancelled or Unknown) PlatformHelper.Platform.OnPayOrderFinish(order.CpOrderId, order.IsMissOrder, false);
        bool isOpen = PurchaseManager.IsOpen(code);
        if (!isOpen) PlayerPrefsManager.Instance.RemoveOrder(order.CpOrderId);
        if (!order.IsMissOrder) PurchaseManager.Tell(isOpen ? ETips.Tips_PurchaseLate : ETips.Tips_PurchaseFailure);
        excute_callback($"{order.PreOrderId}", false, null);
    }

    /// <param name="isMissOrder">An earlier run began it.</param>
    sealed class Order(string cpOrderId, ulong preOrderId, bool isMissOrder)
    {
        public readonly string CpOrderId = cpOrderId;
        public readonly ulong PreOrderId = preOrderId;
        public readonly bool IsMissOrder = isMissOrder;

        /// <summary>The channel says so.</summary>
        public bool IsPaid;

        /// <summary>The server has still to answer.</summary>
        public bool IsAsked;

        /// <summary>Seconds until the server is asked whether it is paid.</summary>
        public float UntilTry = float.PositiveInfinity;
        public int Tries;
    }
}
