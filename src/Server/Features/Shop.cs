/*
 * Answers the shop's overall state and sells stamina and gold. GetInfo changes nothing; it gathers
 * the player's boxes, store and spending with limits from the tables. BuyLife and BuyGold share
 * one order: check the request, use up the free turn, an advert or diamonds, and only then grant,
 * so that a refusal leaves the player without goods.
 */
using Proto.Shop;

namespace Brimwold.Server;

/// <summary>The state of the whole shop, and its offers of stamina and gold.</summary>
static class Shop
{
    public static ShopGetInfoResponse GetInfo(Visit visit, ShopGetInfoRequest request)
    {
        var (player, boxes) = (visit.Player, visit.Player.Boxes);
        return new()
        {
            SystemResetTimestamp = player.NextReset,
            DailyStores = { DailyStore.Tell(visit) },
            IsBuyCoinFree = player.Store.GoldFree,

            SmallBoxAdTime = boxes.SmallAdTime,
            LargeBoxAdTime = boxes.LargeAdTime,
            SmallBoxLimitCnt = boxes.Small.DrawsLeft,
            LargeBoxPurpleCount = boxes.Large.DrawsLeft,
            DailySmallBoxCnt = boxes.SmallLeft,
            DailyLargeBoxCnt = boxes.LargeLeft,
            DailyLargeBoxTenCnt = boxes.TenLeft,
            DailySmallBoxMaxCnt = (uint)visit.Constant("SmallBoxDaily").TypeInt,
            DailyLargeBoxMaxCnt = (uint)visit.Constant("LargeBoxDaily").TypeInt,
            DailyLargeTenBoxMaxCnt = (uint)visit.Constant("TenBoxDaily").TypeInt,

            IsPay = player.Spending.HasPaid,
            IsReceiveFirstPayGift = player.Spending.FirstGiftTaken,
            FirstChargeReward = { FirstPurchase.Gift(visit) },
            DiamondsConfig = { Purchases.TellDiamondPacks(visit) },
            ShopChapterGifts = { Purchases.TellChapterBoxes(visit) },
        };
    }

    public static ShopBuyLifeValueResponse BuyLife(Visit visit, ShopBuyLifeValueRequest request)
    {
        var life = visit.Player.Life;
        if (request.IsAd)
        {
            // Watch refuses when the day's adverts are used up, so it comes before the grant. This
            // way leaves BuyCount alone and doesn't make the next purchase dearer.
            Adverts.Watch(visit, Placement.Stamina);
            Purse.Grant(visit, ItemId.Life, Constant.VitalityAdGetCount);
        }
        else
        {
            // BuyCount is both the limit and the index of the next price. With three prices,
            // counts 0, 1 and 2 can buy and 3 is refused, which also keeps the index inside the
            // array.
            Refusal.Unless(life.BuyCount < Constant.VitalityDiamondBuyCosts.Length, Code.NoneLeft);
            Purse.Pay(visit, ItemId.Diamonds, (uint)Constant.VitalityDiamondBuyCosts[life.BuyCount]);
            Purse.Grant(visit, ItemId.Life, Constant.VitalityDiamondBuyGetCount);
            life.BuyCount++;
        }
        return new() { BuyLifeValueCount = life.BuyCount };
    }

    public static ShopBuyCoinsResponse BuyGold(Visit visit, ShopBuyCoinsRequest request)
    {
        var store = visit.Player.Store;
        // Type counts from 1 and the arrays from 0, hence the "- 1" below; type 1 pays the first
        // price and brings the first amount.
        Refusal.Unless(request.Type >= 1 && request.Type <= Constant.GoldDiamondCosts.Length, Code.Parameters);
        // Only the first type may be had free or for an advert; a larger one must be paid with
        // diamonds.
        Refusal.Unless(request.Type == 1 || !request.IsFree && !request.IsAd, Code.Parameters);
        // Free is tested first, so a request with both flags uses the free turn and no advert.
        if (request.IsFree)
        {
            Refusal.Unless(store.GoldFree, Code.Taken);
            store.GoldFree = false;
        }
        else if (request.IsAd) Adverts.Watch(visit, Placement.Gold);
        else Purse.Pay(visit, ItemId.Diamonds, (uint)Constant.GoldDiamondCosts[request.Type - 1]);
        // The amount comes from the row for the player's chapter, whichever way was used to get
        // it.
        Purse.Grant(visit, ItemId.Gold, (uint)visit.Table<ShopDiamondToCoinCsv>().ForChapter(visit).ConvertCoins[request.Type - 1]);
        return new() { IsBuyCoinFree = store.GoldFree };
    }
}
