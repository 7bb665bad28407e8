namespace Brimwold;

/// <summary>The device's own store, where a build sells through it. It keeps a purchase, and delivers it again, until it is completed.</summary>
public interface IStoreService
{
    /// <param name="productIds">In small letters.</param>
    void Start(IReadOnlyList<string> productIds, IStoreListener listener);

    /// <summary>In the words of the player's country; null when the store does not know the product.</summary>
    string? GetPrice(string productId);

    void Buy(string productId);
    void Complete(StorePurchase purchase);
}

/// <summary>Hears of the store, on the main thread.</summary>
public interface IStoreListener
{
    void OnInitialized();
    void OnInitializedFailed(string reason);

    /// <summary>It is paid. It may be one of an earlier run.</summary>
    void ProcessPurchase(StorePurchase purchase);

    void OnPurchaseFailed(string productId, string reason);

    /// <summary>Somebody else has to agree first.</summary>
    void OnDeferred(string productId);
}

/// <param name="Receipt">Proves the payment to the game server.</param>
public sealed record StorePurchase(string ProductId, string Receipt);
