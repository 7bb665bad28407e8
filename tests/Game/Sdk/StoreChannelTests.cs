/*
 * Plays purchases from the click to the goods, against the test servers and with a store that only
 * writes down what it is told. Buy signs in if needed, clicks and waits until the order has
 * reached the store; Pay then marks it as paid at the pay server, and Channel.Receive brings the
 * store's message to the game. Payment and message are separate, so a test can let either come
 * first or leave one out. DeviceStore takes the place of the device's own store, and one test
 * calls the purchase manager directly.
 */
using System.Text;
using System.Text.Json;
using Quarn.CNUser;

namespace Brimwold.Game.Tests;

/// <summary>The ways of a payment through the stores' channels, as a script plays them.</summary>
[Collection("Game")]
public sealed class StoreChannelTests : NetTest
{
    const string Handful = "com.quarn.vendrix_d2";
    const int Xiaomi = 13, Huawei = 11;
    const string Common = "productId productName ProductAmount ProductDesc orderId notifyUrl passBackParams";

    readonly Store _store = new();
    readonly List<ETips> _tips = [];
    /// <summary>
    /// Null until the shop calls back, so it also shows that no callback came.
    /// </summary>
    bool? _result;
    int _queries;

    public StoreChannelTests()
    {
        (QevGame.Android.Activity, PlatformHelper.Platform) = (_store, new AndroidPlatform());
        QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, evt => _tips.Add((ETips)evt.GetObject(0)!));
        new Node("Receiver").Add<DeviceInteract>();
        new Node("Shop").Add<PurchaseManager>();
        Steps(1);
        // Only looks on: it counts the queries for a payment's result and returns null, which
        // leaves the request to go its usual way.
        Way = request =>
        {
            if (request.Headers.TryGetValues("QevType", out var types) && types.Single() == $"{PackageID.PayAndroidQueryResultRequest}") _queries++;
            return null;
        };
    }

    static DeviceInteract Channel => DeviceInteract.Instance!;
    static PurchaseManager Shop => PurchaseManager.Instance!;
    /// <summary>
    /// Read from what is saved, so it counts the orders that a later start would still find.
    /// </summary>
    static int OpenOrders => PlayerPrefsManager.Instance.GetOrders().Count;
    string OrderId => _store.Order.GetProperty("orderId").GetString()!;

    [Theory]
    [InlineData(Xiaomi, Common), InlineData(14, Common), InlineData(16, Common), InlineData(12, Common + " ZoneId GoodsTokenUrl")]
    [InlineData(15, "appId orderId productName ProductDesc ProductAmount vivoSignature extuid notifyUrl expireTime level vip balance party roleId roleName serverName extInfo")]
    [InlineData(17, "productName ProductAmount ProductDesc orderId notifyUrl callbackInfo accountId sign")]
    [InlineData(18, "uid role notifyUrl outTradeNo totalFee extensionInfo orderSign gameMoney subject body")]
    [InlineData(Huawei, "productId productName ProductAmount")]
    public void EachStoreIsToldWhatItWantsToKnow(int channel, string names)
    {
        Buy(channel);
        // The order of the names is compared too, not only which there are.
        Assert.Equal(names, string.Join(' ', _store.Order.EnumerateObject().Select(member => member.Name)));
        Assert.All(_store.Order.EnumerateObject(), member => Assert.Equal(JsonValueKind.String, member.Value.ValueKind));
    }

    [Fact]
    public void WhatTheStoreReportsAsPaidIsInTheBag()
    {
        int diamonds = User.Info.Diamond;
        Buy(Xiaomi);
        // Paid before the message comes, so the query that follows the message finds the money
        // there.
        Pay(OrderId);
        Channel.Receive("paySuccess", OrderId);
        StepUntil(() => _result != null);
        // Success has to clear everything: the waiting sign, the purchase and the saved order.
        Assert.Equal((true, false, false, null), (_result, IsWaiting, Shop.IsPurchasing, PlayerPrefsManager.Instance.GetOrder(OrderId)));
        Assert.True(User.Info.Diamond > diamonds);
        Assert.Equal($$"""{"cpOrderId":"{{OrderId}}","isMissOrder":false,"result":true}""", _store.Finished);
    }

    [Theory]
    [InlineData("payCancel", false), InlineData("payFail", true)]
    public void WhoeverDoesNotPayCanBuyAgain(string message, bool isTold)
    {
        Buy(Xiaomi);
        // Some stores tell a reason in place of the order.
        Channel.Receive(message, "no such order");
        // The shop does not call back here, so the result stays null. A cancel is silent, a
        // failure shows a tip.
        Assert.Equal((null, false, false), (_result, IsWaiting, Shop.IsPurchasing));
        Assert.Equal(isTold ? [ETips.Tips_PurchaseFailure] : [], _tips);
        // A whole purchase on the same login, which would get stuck if the first had left the shop
        // busy.
        WhatTheStoreReportsAsPaidIsInTheBag();
    }

    [Fact]
    public void AnOrderThatIsPaidLateBringsTheGoodsLater()
    {
        Buy(Xiaomi);
        // The store reports success, but the server knows of no money. The shop asks six times,
        // then gives up with false and keeps the order.
        Channel.Receive("paySuccess", OrderId);
        StepUntil(() => _result != null);
        Assert.Equal((false, false, 6, 1), (_result, IsWaiting, _queries, OpenOrders));
        Assert.Equal([ETips.Tips_PurchaseLate], _tips);
        Pay(OrderId);
        int diamonds = User.Info.Diamond;
        // The store brings up the old order again without a click. It is now paid, so the goods
        // come, and the store hears isMissOrder true.
        Channel.Receive("payAnalyze", OrderId);
        Channel.Receive("paySuccess", OrderId);
        StepUntil(() => OpenOrders == 0);
        Assert.Equal((30.0, ETips.Tips_PurchaseSuccess), (User.Info.TotalRecharge, _tips[^1]));
        Assert.True(User.Info.Diamond > diamonds);
        Assert.Contains("\"isMissOrder\":true,\"result\":true", _store.Finished, StringComparison.Ordinal);
        Compare();
    }

    [Fact]
    public void AReceiptBringsTheGoods()
    {
        Buy(Huawei);
        // Here the store's message carries a receipt in place of an order's number, and the server
        // checks that.
        Channel.Receive("paySuccess", JsonSerializer.Serialize(new { productId = Handful, json = MakeReceipt() }));
        StepUntil(() => _result != null);
        Assert.Equal((true, false, 30.0), (_result, IsWaiting, User.Info.TotalRecharge));
        // A text that cannot be read as a receipt ends in a tip and must not leave the waiting
        // sign on.
        Channel.Receive("paySuccess", "no receipt");
        Assert.Equal((ETips.Tips_IAPCheckFailed, false), (_tips[^1], IsWaiting));
    }

    /// <summary>What is paid and not confirmed stays with the store.</summary>
    [Fact]
    public void TheDevicesOwnStoreKeepsAPurchaseUntilTheServerHasConfirmedIt()
    {
        var store = new DeviceStore();
        Shop.Store = store;
        SignIn(Xiaomi);
        // Before the store is ready there is no price: the call returns false and hands back the
        // product's id as the text.
        Assert.Equal((false, Handful), (Shop.GetProduct_localpricestring(Handful, out string unknown), unknown));
        store.Listener.OnInitialized();
        Assert.Equal((true, "4,99"), (Shop.GetProduct_localpricestring(Handful, out string price), price));
        // Both reasons free the shop, but only Declined gives a tip, so exactly one is expected
        // after the loop.
        foreach (string reason in (string[])["UserCancelled", "Declined"])
        {
            Click();
            store.Listener.OnPurchaseFailed(Handful, reason);
            Assert.Equal((null, false), (_result, Shop.IsPurchasing));
        }
        Assert.Equal([ETips.Tips_PurchaseFailure], _tips);

        Click();
        string receipt = MakeReceipt();
        // The server refuses the first check, so the buyer gets false and the purchase must not be
        // completed: the store would then forget it.
        Server.Switches.RefuseNext(203);
        store.Listener.ProcessPurchase(new(Handful, receipt));
        StepUntil(() => _result != null);
        Assert.Equal((false, null), (_result, store.Completed));
        // The store offers the same purchase again, this time without a click. Now it is
        // confirmed, and only then completed.
        store.Listener.ProcessPurchase(new(Handful, receipt));
        StepUntil(() => store.Completed != null);
        Assert.Equal((30.0, ETips.Tips_PurchaseSuccess), (User.Info.TotalRecharge, _tips[^1]));
    }

    [Fact]
    public void PaymentsWithoutAnOrderWaitUntilTheServerConfirmsThem()
    {
        SignIn(Xiaomi);
        UserAccoutManager.Instance.Login(new() { AgeRange = UserAccount.AgeLevel.Adult });
        var till = AndroidPurchaseManager.Instance;
        // Hides the static Pay within this test: it starts a purchase at the till and pays for
        // nothing.
        void Pay(string product) => till.tryPurchaseItem(product, 30, "", 102, (result, _) => _result = result);
        Pay("cancelled");
        // The cancel has to free the till, or the purchase after it could not begin.
        till.HandlePayCancle("");
        Pay(Handful);
        Assert.Equal((true, true), (till.IsPurchasing, IsWaiting));
        // The store reports success with a number that the server cannot confirm. The buyer gets
        // false, but the record stays for a later try.
        till.HandlePaySuccess("number", Handful);
        // The list itself is kept, not a copy, so the counts below follow what the till removes.
        var records = PlayerPrefsManager.Instance.GetPurchaseOderRecords().ReceiptList;
        ulong number = records.Single().ShopPreOderId;
        StepUntil(() => _result != null);
        Assert.Equal((false, false, false, 1), (_result, till.IsPurchasing, IsWaiting, records.Count));

        // Makes a paid order under the number of the waiting record, so that the next sync can be
        // confirmed.
        _ = MakeReceipt(number);
        till.TrySyncAllPurchaseReceipt();
        StepUntil(() => records.Count == 0);
        // The record has to be gone from the saved text too, or it would be sent again. The price
        // of 30 counts as 3000 in the account's daily sum.
        Assert.Equal((30.0, "", 3000), (User.Info.TotalRecharge, Prefs.GetText("Key_AndroidPurchaseOder"), UserAccoutManager.Instance.CurrentAccount!.IAP!.Daily));
    }

    static void SignIn(int channel)
    {
        // The channel is set first, because the login message that follows is handled by the
        // platform chosen here. The game server comes last.
        Channel.Receive("SetPlatform", $"{channel}");
        Channel.Receive("loginSuccess", """{"uid":"somebody","token":"t"}""");
        if (channel == 17) PlatformHelper.Platform.channelUniqId = "somebody";
        LogIn();
    }

    void Buy(int channel)
    {
        // A second purchase in one test keeps its login.
        if (!NetworkManager.IsLogin) SignIn(channel);
        // An order left from before would end the wait at once, and the test would go on with the
        // wrong number.
        _store.Order = default;
        Click();
        StepUntil(() => _store.Order.ValueKind != default);
        Assert.True(IsWaiting);
    }

    void Click()
    {
        // Cleared before the click, so that a wait for the result cannot end on an earlier one.
        _result = null;
        Shop.OnPurchaseClicked(Handful, "", (result, _) => _result = result);
    }

    /// <summary>The only receipt that the server can check is the number of a paid order.</summary>
    static string MakeReceipt(ulong preOrderId = 1)
    {
        string? order = null;
        // Orders straight from the pay server, past the shop, so no purchase is open in the game.
        // The order's number is the receipt once it is paid.
        NetworkManager.PayPreOrderRequest(Handful, "", (long)preOrderId, answer => order = answer.CpOrderId, null);
        StepUntil(() => order != null);
        Pay(order!);
        return order!;
    }

    static void Pay(string order)
    {
        bool done = false;
        // Stands for the money arriving. It waits for the reply, so a query sent afterwards
        // already finds the order paid.
        new HttpCall("POST", $"{BuildSettings.PayServerUrl}/orders/{order}") { Body = Encoding.UTF8.GetBytes("paid") }.Send(_ => done = true);
        StepUntil(() => done);
    }

    sealed class Store : IAndroidActivity
    {
        public JsonElement Order { get; set; }
        public string Finished { get; private set; } = "";

        public object? Call(string method, params object[] arguments)
        {
            // Keeps the order that the game sends out; later messages take its number from here.
            if (method == "onPay") Order = JsonDocument.Parse((string)arguments[0]).RootElement;
            if (method == "OnPayOrderFinish") Finished = (string)arguments[0];
            return null;
        }
    }

    sealed class DeviceStore : IStoreService
    {
        public IStoreListener Listener { get; private set; } = null!;
        public StorePurchase? Completed { get; private set; }

        /// <summary>
        /// Keeps the listener, through which the test speaks as the store.
        /// </summary>
        public void Start(IReadOnlyList<string> productIds, IStoreListener listener) => Listener = listener;
        public string? GetPrice(string productId) => productId == Handful ? "4,99" : null;
        /// <summary>
        /// Does nothing, so a purchase stays open until the test reports how it ended.
        /// </summary>
        public void Buy(string productId) { }
        public void Complete(StorePurchase purchase) => Completed = purchase;
    }
}
