using System.Text.Json;

namespace Brimwold;

/// <summary>Tells a service of the platform who plays and what he buys. Only the makers' own channels have it.</summary>
public sealed class RangerWarrper : CInstance<RangerWarrper>
{
    public void Login(ulong id) => Send(new() { actionName = "setUid", uid = $"{id}" });
    public void Logout() => Send(new() { actionName = "logout" });

    /// <param name="channelName">Where he has registered; nothing is told without one.</param>
    public void NewUser(string channelName, bool result)
    {
        if (channelName != "") Send(new() { actionName = "newUser", channelName = channelName, isRegesterSuccess = result });
    }

    /// <param name="price">In yuan.</param>
    /// <param name="storeName">The pay channel.</param>
    public void onPurchase(bool isSuccess, int price, string productId, int count, string storeName) =>
        Send(new() { actionName = "purchase", price = price, isPaySucess = isSuccess, purchaseItemId = productId, purchaseItemCount = count, storeName = storeName });

    static void Send(JsonRangerTrackEvent action) => Send(action, action.actionName!);

    internal static void Send(object property, string name)
    {
        if (!PlatformHelper.IsOffical()) return;
        SdkRelayLog.Log("--- RangerWarrper " + name);
        SdkRelay.Instance.PlatformBridge.CallFunction(SdkRelayDefine.EVENT_RANGER_TRACK, JsonSerializer.Serialize(property, Json.Format));
    }

    /// <summary>The service wants all members, in this order.</summary>
    sealed class JsonRangerTrackEvent
    {
        public string? actionName { get; init; }
        public string? trackEventName { get; init; }
        public string? channelName { get; init; }
        public bool isRegesterSuccess { get; init; }
        public string? purchaseItemType { get; init; }
        public string? purchaseItemName { get; init; }
        public bool isPaySucess { get; init; }
        public int price { get; init; }
        public string? purchaseItemId { get; init; }
        public int purchaseItemCount { get; init; }
        public string? storeName { get; init; }
        public string? currencyType { get; init; }
        public string? uid { get; init; }
        public string? customMsg { get; init; }
    }
}
