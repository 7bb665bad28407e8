namespace Brimwold;

/// <summary>How one channel sells: what it does from the click to the goods.</summary>
public interface IPurchaseLogic
{
    /// <summary>The player pays, or waits for the goods.</summary>
    bool IsPurchasing { get; }

    /// <summary>Once, before anything else.</summary>
    void Init();

    /// <summary>It can sell now.</summary>
    bool IsValid();

    /// <returns>False when the price is not known.</returns>
    bool GetProduct_localpricestring(string productId, out string price);

    /// <summary>Empty when there is none of that number.</summary>
    string GetProductID(int index);

    /// <param name="preOrderId">Finds the purchase in every later message.</param>
    /// <param name="callback">Called once at most; not when the player does not pay.</param>
    void OnPurchaseClicked(string productId, ulong preOrderId, string extraInfo, Action<bool, PurchaseResponse?>? callback);

    /// <summary>Each frame, with its real length.</summary>
    void update(float deltaTime);

    // What the channel reports. Each has its own idea of what it says about the order.
    void OnSDKPaySuccess(string text);
    void OnPayFailed(string text);
    void OnPayCancel(string text);

    /// <summary>An order was paid that the game has never confirmed.</summary>
    void OnPayQueryMissOrder(string cpOrderId);

    /// <summary>The player looks at the game again. He may have paid elsewhere meanwhile, and nobody has told it.</summary>
    void OnReturn();
}
