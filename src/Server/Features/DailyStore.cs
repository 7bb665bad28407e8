/*
 * Draws one offer for each shop position and sells them until the next day begins. BeginDay
 * replaces the whole store, so purchases, the free claim and the advert pause start over. Buy
 * treats paid offers, which go once, apart from the free one, which is first claimed and then
 * comes again for adverts. Tell shows the state that both leave behind.
 */
using Proto.Shop;

namespace Brimwold.Server;

/// <summary>A few offers, drawn anew every day; the first is free, and comes again for adverts.</summary>
static class DailyStore
{
    /// <summary>
    /// Free and ForGold are price types, and any other is paid in diamonds. Discounts are counted
    /// in tenths of the price.
    /// </summary>
    const int Free = 0, ForGold = 1, FullPrice = 10;

    public static void BeginDay(Visit visit)
    {
        var store = visit.Player.Store = new() { IsFree = true, GoldFree = true };
        var rows = visit.Table<ShopDailyStoreCsv>().GetTable().Where(row => row.ChapterID <= visit.Player.Mission.MissionId);
        foreach (var place in rows.GroupBy(row => row.Position).OrderBy(place => place.Key))
        {
            // A position offers only rows of the highest chapter reached: with rows for 1, 5 and
            // 10 and a player at mission 7, those of 5.
            int chapter = place.Max(row => row.ChapterID);
            var row = Drops.Pick(visit.World.Random, [.. place.Where(row => row.ChapterID == chapter)], _ => 1);
            var goods = Drops.Pick(visit.World.Random, row.ItemID, _ => 1);
            // The second number of a discount is its weight, the first its grade. A price of 25 at
            // grade 7 becomes 25 * 7 / 10 = 17, rounded down.
            int grade = Drops.Pick(visit.World.Random, row.discount, discount => discount[1])[0];
            store.Offers.Add(new State.Offer
            {
                Position = (uint)row.Position,
                ItemId = (uint)goods[0],
                Count = (uint)goods[1],
                PriceType = (uint)row.PriceType,
                Price = (uint)(goods[2] * grade / FullPrice),
                Discount = (uint)grade,
            });
        }
    }

    public static ShopDailyStoreBuyItemResponse Buy(Visit visit, ShopDailyStoreBuyItemRequest request)
    {
        var store = visit.Player.Store;
        var offer = store.Offers.FirstOrDefault(offer => offer.Position == request.Position) ?? throw new Refusal(Code.Parameters);
        if (offer.PriceType != Free)
        {
            Refusal.Unless(!offer.IsBought, Code.Bought);
            Purse.Pay(visit, offer.PriceType == ForGold ? ItemId.Gold : ItemId.Diamonds, offer.Price);
            offer.IsBought = true;
        }
        else if (store.IsFree) store.IsFree = false;
        else
        {
            Refusal.Unless(request.IsAd, Code.Bought);
            Refusal.Unless(visit.Now >= store.AdTime, Code.TooOften);
            Adverts.Watch(visit, Placement.DailyStore);
            // The pause runs from the advert and not from the free claim, so the first advert may
            // follow that claim at once.
            store.AdTime = visit.Now + Constant.DailyStoreAdPause;
        }
        Purse.Grant(visit, offer.ItemId, offer.Count);
        return new() { DailyStores = { Tell(visit) } };
    }

    public static Dictionary<uint, DailyStoreDto> Tell(Visit visit)
    {
        var store = visit.Player.Store;
        // The keys cannot clash, since BeginDay adds a single offer for each position.
        return store.Offers.ToDictionary(offer => offer.Position, offer => new DailyStoreDto
        {
            Position = offer.Position,
            RewardDto = new() { ConfigId = offer.ItemId, Count = offer.Count },
            PriceType = offer.PriceType,
            Price = offer.Price,
            Discount = offer.Discount,
            IsBuy = offer.IsBought,
            IsFree = offer.PriceType == Free && store.IsFree,
            AdTotalCnt = offer.PriceType == Free ? (uint)Constant.DailyStoreAdTimes : 0,
            AdTimestamp = offer.PriceType == Free ? store.AdTime : 0,
        });
    }
}
