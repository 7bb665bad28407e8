/*
 * Plays purchases through the Android store channels with a fake activity in the phone's place.
 * What the game tells the store lands in Store, and what the store tells the game goes in through
 * DeviceInteract.Receive. The constructor puts both ends in place and counts the queries for
 * payment results in _queries. Buy signs in if nobody is, clicks and waits until an order has
 * reached the store; after that a test decides whether to Pay, sends a store message and steps the
 * game until Result or the list of open orders changes.
 */
using System.Text.Json;

namespace Brimwold.Toolkit.Tests;

/// <summary>The ways of a payment through the stores' channels, as a script plays them.</summary>
[Collection("Game")]
public sealed class StoreChannelTests : ShopTest
{
    const int Xiaomi = 13, Huawei = 11;
    /// <summary>
    /// The test joins the names of the order's members in the order they are written, so their
    /// sequence counts as well as their spelling.
    /// </summary>
    const string Common = "productId productName ProductAmount ProductDesc orderId notifyUrl passBackParams";

    readonly Store _store = new();
    int _queries;

    public StoreChannelTests()
    {
        (QevGame.Android.Activity, PlatformHelper.Platform) = (_store, new AndroidPlatform());
        new Node("Receiver").Add<DeviceInteract>();
        Way = request =>
        {
            // Only counts; every request gets null from here, whether it is a query or not. Single
            // throws if the header should hold several values.
            if (request.Headers.TryGetValues("QevType", out var types) && types.Single() == $"{PackageID.PayAndroidQueryResultRequest}") _queries++;
            return null;
        };
    }

    static DeviceInteract Channel => DeviceInteract.Instance!;
    static int OpenOrders => PlayerPrefsManager.Instance.GetOrders().Count;
    /// <summary>
    /// Read from the latest order, so it works only after Buy has come back: on a default
    /// JsonElement GetProperty throws. A second Buy changes it.
    /// </summary>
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
        Assert.Equal(names, string.Join(' ', _store.Order.EnumerateObject().Select(member => member.Name)));
        // Amounts and times go as text too; a bare number would have the kind Number and fail
        // here.
        Assert.All(_store.Order.EnumerateObject(), member => Assert.Equal(JsonValueKind.String, member.Value.ValueKind));
    }

    [Fact]
    public void WhatTheStoreReportsAsPaidIsInTheBag()
    {
        int diamonds = User.Info.Diamond;
        Buy(Xiaomi);
        // The order is paid before the store reports it. The same report without this step ends
        // with Result false, as the test of the late order shows.
        Pay(OrderId);
        Channel.Receive("paySuccess", OrderId);
        StepUntil(() => Result != null);
        // Once the goods are there the order is no longer kept, so looking it up gives null.
        Assert.Equal((true, false, false, null), (Result, IsWaiting, Shop.IsPurchasing, PlayerPrefsManager.Instance.GetOrder(OrderId)));
        Assert.True(User.Info.Diamond > diamonds);
        Assert.Equal($$"""{"cpOrderId":"{{OrderId}}","isMissOrder":false,"result":true}""", _store.Finished);
    }

    /// <summary>
    /// A cancelled payment ends without a tip, a failed one shows Tips_PurchaseFailure.
    /// </summary>
    [Theory]
    [InlineData("payCancel", false), InlineData("payFail", true)]
    public void WhoeverDoesNotPayCanBuyAgain(string message, bool isTold)
    {
        Buy(Xiaomi);
        // Some stores tell a reason in place of the order.
        Channel.Receive(message, "no such order");
        // Result stays null, for neither message counts as an outcome, but the waiting and the
        // purchase must both end or the next click would be stuck.
        Assert.Equal((null, false, false), (Result, IsWaiting, Shop.IsPurchasing));
        Assert.Equal(isTold ? [ETips.Tips_PurchaseFailure] : [], Tips);
        // Runs a whole second purchase in the same session; Buy clears the old order first, so
        // OrderId then means the new one.
        WhatTheStoreReportsAsPaidIsInTheBag();
    }

    [Fact]
    public void AnOrderThatIsPaidLateBringsTheGoodsLater()
    {
        Buy(Xiaomi);
        Channel.Receive("paySuccess", OrderId);
        StepUntil(() => Result != null);
        // The unpaid order is asked for six times before Result turns false. It stays in the list
        // of open orders, which is what lets the goods come later.
        Assert.Equal((false, false, 6, 1), (Result, IsWaiting, _queries, OpenOrders));
        Assert.Equal([ETips.Tips_PurchaseLate], Tips);
        Pay(OrderId);
        int diamonds = User.Info.Diamond;
        Channel.Receive("payAnalyze", OrderId);
        Channel.Receive("paySuccess", OrderId);
        // Result has been set since the first report and would end the wait at once, so the empty
        // list of orders is the sign here.
        StepUntil(() => OpenOrders == 0);
        // One purchase adds 30 to TotalRecharge, so 30 after two further messages means that the
        // order was counted once.
        Assert.Equal((30.0, ETips.Tips_PurchaseSuccess), (User.Info.TotalRecharge, Tips[^1]));
        Assert.True(User.Info.Diamond > diamonds);
        Assert.Contains("\"isMissOrder\":true,\"result\":true", _store.Finished, StringComparison.Ordinal);
        Compare();
    }

    [Fact]
    public void WhoeverPaysElsewhereHasTheGoodsWhenHeIsBack()
    {
        Buy(Xiaomi);
        App.ReportFocused(true);
        // Coming back into focus is enough for one query, without a word from the store.
        StepUntil(() => _queries == 1);
        // Leaves time for the answer. As nothing is paid yet, the game must go on waiting instead
        // of giving up.
        Steps(30);
        Assert.Equal((null, true), (Result, IsWaiting));
        Pay(OrderId);
        // The store tells it too, some time or other.
        App.ReportFocused(true);
        Channel.Receive("paySuccess", OrderId);
        StepUntil(() => Result != null);
        App.ReportFocused(true);
        Channel.Receive("paySuccess", OrderId);
        App.Step(5);
        // Two queries in all: one for the first return, one for the second return and the store's
        // report together. The repeated pair after the goods adds neither a query nor a recharge.
        Assert.Equal((true, false, 30.0, 2, 0), (Result, IsWaiting, User.Info.TotalRecharge, _queries, OpenOrders));
        Assert.Empty(Tips);
        Compare();
    }

    [Fact]
    public void AReceiptBringsTheGoods()
    {
        Buy(Huawei);
        // This channel's order has no orderId, as the list of names above shows, so the report
        // brings the product and its receipt instead.
        Channel.Receive("paySuccess", JsonSerializer.Serialize(new { productId = Handful, json = MakeReceipt() }));
        StepUntil(() => Result != null);
        Assert.Equal((true, false, 30.0), (Result, IsWaiting, User.Info.TotalRecharge));
        // Text that cannot be read as a receipt has to end in a tip and must not leave the player
        // waiting.
        Channel.Receive("paySuccess", "no receipt");
        Assert.Equal((ETips.Tips_IAPCheckFailed, false), (Tips[^1], IsWaiting));
    }

    [Fact]
    public void ThePhoneIsAskedUntilItKnowsItsChannel()
    {
        var platform = PlatformHelper.Platform;
        Assert.Equal((EnumPlatformType.CHANNEL_Editor, "1.0.0", false), (platform.GetCurrentPlatform(), platform.GetAppVersionName(), platform.AdsIsLoaded(AdPlacement.eRevive)));
        // The 0 from before was answered with CHANNEL_Editor but not kept, so the platform asks
        // again and now finds 14.
        _store.Channel = 14;
        Assert.Equal((EnumPlatformType.CHANNEL_OPPO, PlatformType_Pay.CHANNEL_OPPO), (platform.GetCurrentPlatform(), platform.GetPayPlatform()));
        User.Account.UserId = 7;
        platform.LevelUpSendData();
        // The blanks at the end of two of the names are part of what is expected.
        Assert.Equal("""{"roleId":"7","roleLevel ":"1","chapter ":"1"}""", _store.Role);
        // The message wins over GetPlatformType, which still returns 14.
        Channel.Receive("SetPlatform", "12");
        // Emptied so that a new call would show; on channel 12 none comes.
        _store.Role = "";
        platform.LevelUpSendData();
        Assert.Equal((EnumPlatformType.CHANNEL_YYB, PlatformType_Pay.CHANNEL_YYB, ""), (platform.GetCurrentPlatform(), platform.GetPayPlatform(), _store.Role));
    }

    static void SignIn(int channel)
    {
        Channel.Receive("SetPlatform", $"{channel}");
        Channel.Receive("loginSuccess", """{"uid":"somebody","token":"t"}""");
        StepUntil(() => DeviceInteract.sdkLoginFinish);
        LogIn();
    }

    void Buy(int channel)
    {
        // The channel counts only for the first purchase of a test; once logged in, a later call
        // keeps the channel of the first.
        if (!NetworkManager.IsLogin) SignIn(channel);
        // Without this the wait below would end at once on the order of an earlier purchase.
        _store.Order = default;
        Click();
        StepUntil(() => _store.Order.ValueKind != default);
        Assert.True(IsWaiting);
    }

    sealed class Store : IAndroidActivity
    {
        public JsonElement Order { get; set; }
        public string Finished { get; private set; } = "";
        public string Role { get; set; } = "";

        /// <summary>0 until it is known.</summary>
        public int Channel { get; set; }

        public object? Call(string method, params object[] arguments)
        {
            // Runs within the game's own call, so Order is set as soon as onPay has been called.
            // An argument that is no JSON throws into the game's step.
            if (method == "onPay") Order = JsonDocument.Parse((string)arguments[0]).RootElement;
            if (method == "OnPayOrderFinish") Finished = (string)arguments[0];
            if (method == "LevelUpSendData") Role = (string)arguments[0];
            return method == "GetPlatformType" ? Channel : null;
        }
    }
}
