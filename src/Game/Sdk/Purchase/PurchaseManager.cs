using System.Globalization;
using Quarn.CNUser;

namespace Brimwold;

/// <summary>The one door through which features sell for money. How that is done follows from the channel of the build.</summary>
public sealed partial class PurchaseManager : Component
{
    const long OrdersPerSecond = 1_000_000;
    const float AskEvery = 30;

    /// <summary>Null until somebody logs in or buys, and where the channel sells nothing.</summary>
    internal IPurchaseLogic? _logic;

    /// <summary>Whoever changes his mind at the till may be back within the same second.</summary>
    long _lastOrder;
    float _asked;

    /// <summary>Null until the component starts.</summary>
    public static PurchaseManager? Instance { get; private set; }

    /// <summary>A build with a store of its own sells through that, whatever its channel is. Set before the first login.</summary>
    public IPurchaseLogic? OwnStore { get; set; }

    public bool IsPurchasing => _logic?.IsPurchasing ?? false;

    /// <summary>Null when the shop does not sell it.</summary>
    public static ShopRow? FindProduct(string productId) => CsvAssistant.GetShopCsv().GetTable().FirstOrDefault(row => row.IapId == productId);

    /// <summary>As the player's store writes it, or as the table has it until the store is ready.</summary>
    public static string PriceOf(ShopRow row) => Instance?.GetProduct_localpricestring(row.IapId, out string price) == true ? price : ListPriceOf(row);

    /// <summary>In yuan for whoever reads Chinese, else in dollars. Limits and reports count in yuan, and so does whoever has a limit.</summary>
    public static string ListPriceOf(ShopRow row) =>
        LanguageManager.Instance.CurrentLanguage is LanguageType.ChineseSimplified or LanguageType.ChineseTraditional ? row.Price1 + "元"
        : UserAccoutManager.Instance.CurrentAccount?.AgeRange is UserAccount.AgeLevel.Under16 or UserAccount.AgeLevel.Under18 ? "CN¥" + row.Price1
        : "$" + row.Price;

    public static int PriceInYuan(ShopRow row) => int.Parse(row.Price1, CultureInfo.InvariantCulture);
    public static int PriceInHundredths(ShopRow row) => PriceInYuan(row) * 100;

    /// <summary>When the channel is known. Later calls change nothing.</summary>
    public void Init()
    {
        if (_logic != null) return;
        _logic = OwnStore ?? PlatformHelper.GetPlatformType() switch
        {
            EnumPlatformType.CHANNEL_OFFICAL or >= EnumPlatformType.CHANNEL_ANDROID_OFFICAL => new PurchaseLogic_Android_Offical(),
            EnumPlatformType.CHANNEL_HUAWEI => new PurchaseLogin_HuaWei(),
            EnumPlatformType.CHANNEL_YYB => new PurchaseLogic_YYB(),
            EnumPlatformType.CHANNEL_XIAOMI or EnumPlatformType.CHANNEL_OPPO or EnumPlatformType.CHANNEL_M4399 => new PurchaseLogic_Android(PayParameters.Common),
            EnumPlatformType.CHANNEL_VIVO => new PurchaseLogic_Vivo(),
            EnumPlatformType.CHANNEL_UC => new PurchaseLogic_UC(),
            EnumPlatformType.CHANNEL_BILIBILI => new PurchaseLogic_Bilibili(),
            _ => null,
        };
        _logic?.Init();
    }

    public bool GetProduct_localpricestring(string productId, out string price)
    {
        price = "";
        return _logic?.GetProduct_localpricestring(productId.ToLowerInvariant(), out price) ?? false;
    }

    /// <param name="extraInfo">For the server, which finds the offer by it.</param>
    /// <param name="callback">Hears whether the goods are there; nothing when the player does not pay. There may be no answer then.</param>
    public void OnPurchaseClicked(string productId, string extraInfo, Action<bool, PurchaseResponse?>? callback)
    {
        QevGame.Sdk.Analytics?.SetIapProductId(productId);
        Init();
        if (_logic == null)
        {
            Tell(ETips.Tips_ShopNotReady);
            return;
        }
        _lastOrder = Math.Max(_lastOrder + 1, GameUtils.TimeMgr.FakeServeUTC * OrdersPerSecond);
        _logic.OnPurchaseClicked(productId, (ulong)_lastOrder, extraInfo, (result, response) =>
        {
            if (result && response != null) Take(response);
            QevGame.Sdk.Analytics?.SetAllItems(response?.CommonData);
            QevGame.Sdk.Analytics?.Track_Iap(SdkAnalytics.Const_IAP_FINISH_SERVER, result ? SdkAnalytics.Const_Success : SdkAnalytics.Const_Fail, result ? "" : SdkAnalytics.Const_Null);
            callback?.Invoke(result, response);
        });
    }

    // What the channel reports of a payment.
    public void OnSDKPaySuccess(string text) => _logic?.OnSDKPaySuccess(text);
    public void OnSDKPayFail(string text) => _logic?.OnPayFailed(text);
    public void OnSDKPayCancel(string text) => _logic?.OnPayCancel(text);
    public void OnPayQueryMissOrder(string text) => _logic?.OnPayQueryMissOrder(text);

    internal static void Tell(ETips tip) => QevGame.Event.PushEvent(EventType.Tips_ShowEnum, tip);

    protected override void Start()
    {
        Instance = this;
        GLog.Log("{0}.Start Instance = this;", nameof(PurchaseManager));
        App.Focused += OnFocus;
        QevGame.Event.PushEvent(EventType.Purchase_InitFinish);
    }

    protected override void Update()
    {
        _logic?.update(Time.UnscaledDelta);
        _asked += Time.UnscaledDelta;
        if (_asked < AskEvery) return;
        _asked = 0;
        if (NetworkManager.IsLogin && !IsPurchasing) FinishOrders();
    }

    protected override void OnDestroy()
    {
        App.Focused -= OnFocus;
        Instance = null;
    }

    void OnFocus(bool isFocused)
    {
        if (isFocused && NetworkManager.IsLogin) FinishOrders();
    }
}
