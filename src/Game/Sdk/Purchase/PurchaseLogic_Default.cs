using Quarn.CNUser;

namespace Brimwold;

/// <summary>What all channels have in common. They sell one thing at a time, and the player waits until it has come or will not come.</summary>
public abstract class PurchaseLogic_Default : IPurchaseLogic
{
    readonly Dictionary<string, Action<bool, PurchaseResponse?>?> _callbacks = [];

    public bool IsPurchasing { get; private set; }

    public virtual void Init() { }
    public virtual bool IsValid() => true;

    public virtual bool GetProduct_localpricestring(string productId, out string price)
    {
        var row = PurchaseManager.FindProduct(productId);
        price = row == null ? "" : PurchaseManager.ListPriceOf(row);
        return row != null;
    }

    public virtual string GetProductID(int index) => "";
    public abstract void OnPurchaseClicked(string productId, ulong preOrderId, string extraInfo, Action<bool, PurchaseResponse?>? callback);
    public virtual void update(float deltaTime) { }
    public virtual void OnSDKPaySuccess(string text) { }

    public virtual void OnPayFailed(string text)
    {
        GiveUp();
        PurchaseManager.Tell(ETips.Tips_PurchaseFailure);
    }

    public virtual void OnPayCancel(string text) => GiveUp();
    public virtual void OnPayQueryMissOrder(string cpOrderId) { }
    public virtual void OnReturn() { }

    /// <summary>Null when the player cannot buy it now; he has been told why.</summary>
    protected ShopRow? StartWith(string productId)
    {
        var row = PurchaseManager.FindProduct(productId);
        if (row == null)
        {
            GLog.LogError("商品表不存在 {0}", productId);
            PurchaseManager.Tell(ETips.Tips_IAPProductidError);
        }
        else if (IsPurchasing)
        {
            QevGame.Event.PushEvent(EventType.Tips_ShowString, MultiLanguageAssistant.GetLanguage("Shop_Purchasing"));
            return null;
        }
        return row;
    }

    /// <summary>Limits for the young.</summary>
    protected static bool IsAllowed(ShopRow row, Action<bool, PurchaseResponse?>? callback)
    {
        if (UserAccoutManager.Instance.CanPurchase(PurchaseManager.PriceInHundredths(row))) return true;
        GLog.Log("--- purchase age limited!");
        callback?.Invoke(false, new(PurchaseResponse.Limited));
        return false;
    }

    /// <summary>From now on the player waits.</summary>
    protected void add_callback(string key, Action<bool, PurchaseResponse?>? callback)
    {
        _callbacks[key] = callback;
        SetProgress(true);
    }

    /// <summary>False when the player has given up meanwhile.</summary>
    protected bool IsWaited(string key) => _callbacks.ContainsKey(key);

    /// <summary>The purchase is over, and whoever wanted it hears so.</summary>
    /// <param name="response">Null when nobody has answered.</param>
    protected void excute_callback(string key, bool result, PurchaseResponse? response)
    {
        if (!_callbacks.Remove(key, out var callback))
        {
            // Goods of an earlier run: nobody waits for them any more.
            if (result && response != null) PurchaseManager.TakeLate(response);
            return;
        }
        SetProgress(false);
        callback?.Invoke(result, response);
    }

    protected void SetProgress(bool value)
    {
        if (value == IsPurchasing) return;
        IsPurchasing = value;
        QevGame.UI.ShowNetDoing(value, value ? NetDoingType.netdoing_purchase : NetDoingType.netdoing_http);
    }

    /// <summary>Nothing was paid. Whoever wanted the goods is not called.</summary>
    void GiveUp()
    {
        _callbacks.Clear();
        SetProgress(false);
    }
}
