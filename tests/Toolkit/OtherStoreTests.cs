/*
 * Takes the shop through two other ways to pay: a device store set as Shop.OwnStore, and
 * AndroidPurchaseManager. In both a payment is reported, the server does not confirm it at first,
 * the purchase stays open, and a second try brings the 30 to the player. DeviceStore hands its
 * listener to the test, which calls it to play the part of the store.
 */
using Quarn.CNUser;

namespace Brimwold.Toolkit.Tests;

/// <summary>Stores that this edition does not have.</summary>
[Collection("Game")]
public sealed class OtherStoreTests : ShopTest
{
    /// <summary>What is paid and not confirmed stays with the store.</summary>
    [Fact]
    public void TheDevicesOwnStoreKeepsAPurchaseUntilTheServerHasConfirmedIt()
    {
        var store = new DeviceStore();
        Shop.OwnStore = new PurchaseLogic_EnginePurchase(store);
        LogIn();
        // Until the store has reported that it is ready there is no price, and the product id is
        // given back in its place.
        Assert.Equal((false, Handful), (Shop.GetProduct_localpricestring(Handful, out string unknown), unknown));
        store.Listener.OnInitialized();
        Assert.Equal((true, "4,99"), (Shop.GetProduct_localpricestring(Handful, out string price), price));
        // The store knows a price only for Handful, which is row 102; row 101 falls back to the
        // price of the table.
        Assert.Equal("4,99 6元", string.Join(' ', new[] { 102, 101 }.Select(id => PurchaseManager.PriceOf(CsvAssistant.GetShopCsv().GetRowByKey(id)!))));
        foreach (string reason in (string[])["UserCancelled", "Declined"])
        {
            Click();
            store.Listener.OnPurchaseFailed(Handful, reason);
            Assert.Equal((null, false), (Result, Shop.IsPurchasing));
        }
        // Both failures end the purchase, but only the declined one is told to the player; a
        // cancellation is the player's own choice.
        Assert.Equal([ETips.Tips_PurchaseFailure], Tips);

        Click();
        string receipt = MakeReceipt();
        Server.Switches.RefuseNext(203);
        store.Listener.ProcessPurchase(new(Handful, receipt));
        StepUntil(() => Result != null);
        // The server refused the receipt, so the purchase must not be completed with the store: it
        // would not be delivered again.
        Assert.Equal((false, null), (Result, store.Completed));
        store.Listener.ProcessPurchase(new(Handful, receipt));
        // Waits for Completed, because Result was already set by the refused try.
        StepUntil(() => store.Completed != null);
        Assert.Equal((30.0, ETips.Tips_PurchaseSuccess), (User.Info.TotalRecharge, Tips[^1]));
    }

    [Fact]
    public void PaymentsWithoutAnOrderWaitUntilTheServerConfirmsThem()
    {
        LogIn();
        UserAccoutManager.Instance.Login(new() { AgeRange = UserAccount.AgeLevel.Adult });
        var till = AndroidPurchaseManager.Instance;
        void Buy(string product) => till.tryPurchaseItem(product, 30, "", 102, (result, _) => Result = result);
        Buy("cancelled");
        // Ends the first purchase, so that the next one can begin.
        till.HandlePayCancle("");
        Buy(Handful);
        Assert.Equal((true, true), (till.IsPurchasing, IsWaiting));
        till.HandlePaySuccess("number", Handful);
        // This is the live list, not a copy: the checks below see the order leave it.
        var records = PlayerPrefsManager.Instance.GetPurchaseOderRecords().ReceiptList;
        ulong number = records.Single().ShopPreOderId;
        StepUntil(() => Result != null);
        // The server knows no such order yet. The purchase has ended for the player, but its
        // record is kept for a later try.
        Assert.Equal((false, false, false, 1), (Result, till.IsPurchasing, IsWaiting, records.Count));

        // Gives the server a receipt for the kept number; only then can the next sync confirm the
        // order and drop the record.
        _ = MakeReceipt(number);
        till.TrySyncAllPurchaseReceipt();
        StepUntil(() => records.Count == 0);
        // The daily sum of the account is in hundredths: 30 paid gives 3000.
        Assert.Equal((30.0, "", 3000), (User.Info.TotalRecharge, Prefs.GetText("Key_AndroidPurchaseOder"), UserAccoutManager.Instance.CurrentAccount!.IAP!.Daily));
    }

    sealed class DeviceStore : IStoreService
    {
        public IStoreListener Listener { get; private set; } = null!;
        public StorePurchase? Completed { get; private set; }

        public void Start(IReadOnlyList<string> productIds, IStoreListener listener) => Listener = listener;
        public string? GetPrice(string productId) => productId == Handful ? "4,99" : null;
        /// <summary>
        /// Does nothing, so a purchase stays open until the test reports its end through Listener.
        /// </summary>
        public void Buy(string productId) { }
        public void Complete(StorePurchase purchase) => Completed = purchase;
    }
}
