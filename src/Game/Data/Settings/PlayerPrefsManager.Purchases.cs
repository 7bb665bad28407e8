using Quarn.Tool;

namespace Brimwold;

// Purchases that are not finished.
public sealed partial class PlayerPrefsManager
{
    const string OrdersKey = "Key_Pay";

    List<PayOrderRecord>? _orders;

    List<PayOrderRecord> Orders => _orders ??= DataConvert.FromJson<List<PayOrderRecord>>(Prefs.GetText(OrdersKey)) ?? [];

    static ulong UserId => QevGame.User?.Account.UserId ?? 0;

    public void AddOrder(string cpOrderId, ulong preOrderId)
    {
        Orders.Add(new() { userId = UserId, cpOrderId = cpOrderId, preOrderId = preOrderId });
        SaveOrders();
    }

    /// <summary>Null when the player has none of that id; others on this device may have.</summary>
    public PayOrderRecord? GetOrder(string cpOrderId) => Orders.Find(order => order.userId == UserId && order.cpOrderId == cpOrderId);

    /// <summary>Those of the player.</summary>
    public List<PayOrderRecord> GetOrders() => Orders.FindAll(order => order.userId == UserId);

    /// <returns>Whether it was there.</returns>
    public bool RemoveOrder(string cpOrderId)
    {
        if (GetOrder(cpOrderId) is not { } order) return false;
        Orders.Remove(order);
        SaveOrders();
        return true;
    }

    void SaveOrders() => Prefs.SetText(OrdersKey, DataConvert.ToJson(Orders) ?? "");

    /// <summary>An order that the server has not confirmed yet.</summary>
    public sealed class PayOrderRecord
    {
        public ulong userId;

        /// <summary>Of the order, and of the request that began it; both by the game server.</summary>
        public string cpOrderId = "";
        public ulong preOrderId;
    }
}
