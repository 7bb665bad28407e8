/*
 * Looks up what is sold, gives the player what a bought row holds, and keeps the tallies of
 * purchases and money in Spending. Grant does the main work: it picks goods by the row's kind,
 * then raises the row's count and the sums. Gift packs are counted in Today, which BeginDay
 * clears, while the other kinds are counted in Ever. What has been bought, which chapter boxes are
 * still offered and how much diamond bonus remains all follow from these two maps, so BeginDay has
 * to run before a new day's purchases.
 */
using System.Globalization;
using System.Text.Json;
using Google.Protobuf.Collections;
using Proto.Common;
using Proto.Shop;

namespace Brimwold.Server;

/// <summary>What is sold for money, and what comes of it.</summary>
static class Purchases
{
    const int KindChapter = 1;

    public enum Kind { Diamonds = 1, GiftPack = 2, ChapterBox = 3, LimitedOffer = 4, Fund = 5 }

    public static void BeginDay(Visit visit)
    {
        var spending = visit.Player.Spending;
        spending.Today.Clear();
        (spending.ChargedToday, spending.PaidToday) = (false, 0);
        var date = visit.World.Calendar.DateOf(visit.Now);
        // Year and month make one number, so month 7 of 2030 gives 203007. The same month of
        // another year differs, and the monthly sum starts again at 0 on the first call in a new
        // month.
        uint month = (uint)(date.Year * 100 + date.Month);
        if (spending.MonthOf != month) (spending.MonthOf, spending.Month) = (month, 0);
        GiftPacks.BeginDay(visit);
    }

    /// <summary>
    /// The empty product is ruled out first, so that a row without an IapId can't be found by it.
    /// An unknown product ends in a refusal, so callers never get null.
    /// </summary>
    public static ShopRow Find(Visit visit, string product) => visit.Table<ShopCsv>().GetTable().Find(row => product != "" && row.IapId == product) ?? throw new Refusal(Code.Product);

    /// <summary>At least on one day.</summary>
    public static bool IsSoldOnce(ShopRow row) => (Kind)row.Type is Kind.GiftPack or Kind.ChapterBox or Kind.Fund;

    /// <summary>The player has bought it; a pack of the day, today.</summary>
    public static bool Has(Visit visit, ShopRow row) => Counts(visit, row).ContainsKey((uint)row.ID);

    /// <summary>Gives what was paid for.</summary>
    public static void Grant(Visit visit, ShopRow row, string extraInfo)
    {
        var spending = visit.Player.Spending;
        uint id = (uint)row.ID;
        // A Fund matches no case: nothing is granted here, yet its count and price are still
        // recorded below.
        switch ((Kind)row.Type)
        {
            case Kind.Diamonds:
                var bonus = Bonus(visit, row.ID);
                // The count is read before this purchase is added to it. With Count 1 and Rate 2,
                // the first purchase finds 0 and doubles, the second finds 1 and gets the plain
                // amount. Only diamonds in the row are multiplied.
                uint rate = spending.Ever.GetValueOrDefault(id) < bonus.Count ? (uint)bonus.Rate : 1;
                foreach (int[] group in row.Reward) Purse.Grant(visit, (uint)group[0], (uint)group[1] * (group[0] == ItemId.Diamonds ? rate : 1));
                break;
            case Kind.LimitedOffer:
                // Throws when no offer sells this row, before any count or sum has changed.
                Purse.Grant(visit, OfferRewards(visit, row.ID, extraInfo));
                break;
            case Kind.GiftPack or Kind.ChapterBox:
                Purse.Grant(visit, row.Reward);
                break;
        }
        var bought = Counts(visit, row);
        bought[id] = bought.GetValueOrDefault(id) + 1;

        // The invariant culture reads "4.99" alike on a computer whose own decimal sign is a
        // comma.
        double price = double.Parse(row.Price1, CultureInfo.InvariantCulture);
        spending.Total += price;
        spending.Month += price;
        spending.PaidToday += price;
        spending.HasPaid = true;
        // Must come before the flag is set, so that several purchases on one day raise ChargeDays
        // once.
        if (!spending.ChargedToday) spending.ChargeDays++;
        spending.ChargedToday = true;
    }

    public static IEnumerable<DiamondsConfigDto> TellDiamondPacks(Visit visit) =>
        from bonus in visit.Table<DiamondsCsv>().GetTable()
        let bought = visit.Player.Spending.Ever.GetValueOrDefault((uint)bonus.ShopId)
        select new DiamondsConfigDto { ShopId = (uint)bonus.ShopId, Rate = (uint)bonus.Rate, Count = (uint)bonus.Count, BuyCount = Math.Min(bought, (uint)bonus.Count) };

    public static IEnumerable<ShopChapterGift> TellChapterBoxes(Visit visit) =>
        from row in Rows(visit, Kind.ChapterBox)
        where IsOpen(visit, row) && !Has(visit, row)
        select new ShopChapterGift { Id = (uint)row.ID, ProductId = row.IapId, Rewards = { Tell(row.Reward) } };

    public static IEnumerable<ShopRow> Rows(Visit visit, Kind kind) => visit.Table<ShopCsv>().GetTable().Where(row => row.Type == (int)kind);

    /// <summary>Goods as tables write them, for the game to show.</summary>
    public static IEnumerable<RewardDto> Tell(IEnumerable<int[]> goods) => goods.Select(group => new RewardDto { ConfigId = (uint)group[0], Count = (uint)group[1] });

    /// <summary>
    /// The one place that chooses the map for a row; Has and Grant both go through it, so that they
    /// agree on what was bought.
    /// </summary>
    static MapField<uint, uint> Counts(Visit visit, ShopRow row) => (Kind)row.Type == Kind.GiftPack ? visit.Player.Spending.Today : visit.Player.Spending.Ever;

    /// <summary>
    /// Only a condition of exactly two numbers that starts with KindChapter can close a row: [1, 5]
    /// opens it once MissionId reaches 5. Any other condition counts as open.
    /// </summary>
    static bool IsOpen(Visit visit, ShopRow row) => row.UnlockLevel is not [KindChapter, var chapter] || visit.Player.Mission.MissionId >= chapter;

    static DiamondsRow Bonus(Visit visit, int shopId) => visit.Table<DiamondsCsv>().GetTable().Find(row => row.ShopId == shopId) ?? new() { Rate = 1 };

    /// <summary>The goods of the tier that was bought.</summary>
    /// <param name="extraInfo">Offer and tier, as "[2,1]"; it decides when several offers sell the same.</param>
    static List<int[]> OfferRewards(Visit visit, int shopId, string extraInfo)
    {
        int wanted = 0;
        // Only the first number is used, so "[2,1]" gives 2. Text that isn't an array of whole
        // numbers, or an empty array, leaves 0 and doesn't stop the purchase.
        try { wanted = JsonSerializer.Deserialize<int[]>(extraInfo) is [var id, ..] ? id : 0; }
        catch (JsonException) { }
        // True sorts before false and the sort is stable, so the wanted offer comes first if it
        // sells this row; otherwise the first such offer in the table is taken.
        var offer = visit.Table<LimitGiftPackCsv>().GetTable().Where(row => row.ShopId.Exists(tier => tier[1] == shopId)).OrderByDescending(row => row.ID == wanted).FirstOrDefault()
            ?? throw new Refusal(Code.Product);
        // The tier's position picks the reward list: a match at index 1 gives Reward2.
        return new[] { offer.Reward1, offer.Reward2, offer.Reward3, offer.Reward4 }[offer.ShopId.FindIndex(tier => tier[1] == shopId)];
    }
}
