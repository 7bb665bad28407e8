using System.Globalization;
using System.Security.Cryptography;
using Proto.Pay;

namespace Brimwold.Server;

/// <summary>Orders for money: made before the payment, settled by the pay dialog, and granted once when the game asks for them.</summary>
static class Orders
{
    const uint Chat = 101, Wallet = 102;

    public static PayPreOrderResponse Make(Visit visit, PayPreOrderRequest request)
    {
        var (orders, row) = (visit.Player.Orders, Purchases.Find(visit, request.ProductId));
        Refusal.Unless(!orders.TryGetValue(request.PreOrderId, out var old) || old.State is Order.Types.State.Unpaid or Order.Types.State.Cancelled, Code.OrderUnknown);
        Refusal.Unless(!Purchases.IsSoldOnce(row) || !Purchases.Has(visit, row) && !orders.Values.Any(order => IsOwed(order) && order.ProductId == row.IapId), Code.Bought);
        // What is paid waits for the player as long as it takes.
        foreach (var late in orders.Where(order => !IsOwed(order.Value) && order.Value.Time + (ulong)visit.Constant("JournalDays").TypeInt * 86_400 < visit.Now).ToList()) orders.Remove(late.Key);

        string number = $"{visit.Player.UserId}-{request.PreOrderId}-{Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(8))}";
        orders[request.PreOrderId] = new() { CpOrderId = number, ProductId = request.ProductId, ExtraInfo = request.ExtraInfo, Time = visit.Now, IsSoldOnce = Purchases.IsSoldOnce(row) };
        return new()
        {
            PreOrderId = request.PreOrderId,
            CpOrderId = number,
            Amount = uint.Parse(row.Price1, CultureInfo.InvariantCulture),
            NotifyUrl = $"{BuildSettings.PayServerUrl}/orders/{number}",
            // The pay dialog sees nothing else of the order.
            WeChatOrderDto = request.ChannelId == Chat ? new() { PrePayId = number, NonceStr = number, Timestamp = visit.Now, Sign = number } : null,
            AliOrderData = request.ChannelId == Wallet ? number : "",
        };
    }

    public static Order? Find(Player player, string number) => player.Orders.Values.FirstOrDefault(order => order.CpOrderId == number);

    /// <summary>The player paid, or did not want to. Whoever has missed the answer may say so again. False when there is no such order to pay.</summary>
    public static bool Settle(Player player, string number, bool paid)
    {
        if (Find(player, number) is not { } order) return false;
        if (order.State == Order.Types.State.Unpaid)
        {
            order.State = paid ? Order.Types.State.Paid : Order.Types.State.Cancelled;
            // An earlier payment may still be on its way: nobody pays twice for what he can have once.
            if (paid && order.IsSoldOnce)
                foreach (var other in player.Orders.Values)
                    if (other.ProductId == order.ProductId && other.State == Order.Types.State.Unpaid) other.State = Order.Types.State.Cancelled;
        }
        return paid == order.State is Order.Types.State.Paid or Order.Types.State.Granted;
    }

    public static PayAndroidQueryResultResponse Query(Visit visit, PayAndroidQueryResultRequest request)
    {
        var row = Take(visit, visit.Player.Orders.GetValueOrDefault(request.PreOrderId));
        return new()
        {
            RechargeId = (uint)row.ID,
            TotalRechargeAmount = visit.Player.Spending.Total,
            DiamondsConfig = { Purchases.TellDiamondPacks(visit) },
            DailyGiftPackDto = GiftPacks.Tell(visit),
        };
    }

    /// <summary>The only receipt that this server can check is the number of an order that it knows.</summary>
    public static PayInAppPurchaseResponse Redeem(Visit visit, PayInAppPurchaseRequest request)
    {
        var row = Take(visit, visit.Player.Orders.Values.FirstOrDefault(order => order.CpOrderId == request.ReceiptData && order.ProductId == request.ProductId));
        return new()
        {
            IAPTransID = request.ReceiptData,
            RechargeId = (uint)row.ID,
            TotalRechargeAmount = visit.Player.Spending.Total,
            DiamondsConfig = { Purchases.TellDiamondPacks(visit) },
            DailyGiftPackDto = GiftPacks.Tell(visit),
        };
    }

    /// <summary>Nothing comes without a payment; the game only hears how things stand.</summary>
    public static PayOnPcResponse Report(Visit visit, PayOnPcRequest request) => new()
    {
        TotalRechargeAmount = visit.Player.Spending.Total,
        DiamondsConfig = { Purchases.TellDiamondPacks(visit) },
        DailyGiftPackDto = GiftPacks.Tell(visit),
    };

    /// <summary>The game keeps a list of them with its settings, and those may have been damaged.</summary>
    public static void GiveOwed(Visit visit)
    {
        foreach (ulong number in visit.Player.Orders.Where(static order => IsOwed(order.Value)).Select(static order => order.Key).ToList())
        {
            var before = visit.Player.Clone();
            try { Take(visit, visit.Player.Orders[number]); }
            // It is not sold any more, or its row is damaged. Nobody is kept out for that, and nobody gets a part of it each time.
            catch (Exception e)
            {
                visit.World.Log($"order {number} cannot be given: {e.Message}");
                visit.Account.Player = before;
            }
        }
    }

    static bool IsOwed(Order order) => order.State == Order.Types.State.Paid;

    static ShopRow Take(Visit visit, Order? order)
    {
        if (order == null) throw new Refusal(Code.OrderUnknown);
        Refusal.Unless(order.State != Order.Types.State.Unpaid, Code.OrderUnpaid);
        Refusal.Unless(order.State != Order.Types.State.Cancelled, Code.OrderCancelled);
        var row = Purchases.Find(visit, order.ProductId);
        if (order.State == Order.Types.State.Granted)
        {
            // The first answer may have been lost, and with it all that it told.
            visit.Shown.Rewards.AddRange(order.Rewards);
            visit.TellAll();
            return row;
        }
        int shown = visit.Shown.Rewards.Count;
        Purchases.Grant(visit, row, order.ExtraInfo);
        order.Rewards.AddRange(visit.Shown.Rewards.Skip(shown));
        order.State = Order.Types.State.Granted;
        visit.Account.IsPrecious = true;
        return row;
    }
}
