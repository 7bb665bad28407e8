/*
 * Checks the tables of shop, offers, daily store and boxes for numbers that must agree with each
 * other, often across two tables. Each public method can be called alone and reports through
 * Wrong, which needs the rows that TableSources has read. Many lookups end in "!" and throw where
 * a row is missing, so references between the tables must hold before these checks run.
 */
using Brimwold.Engine;
using static Brimwold.Content.TableSources;

namespace Brimwold.Content;

/// <summary>What shop and offers take for granted.</summary>
static class ShopChecks
{
    /// <summary>
    /// The box of a chapter has the key 1001 - 1 + its ID: chapter 1 has 1001, chapter 3 has 1003.
    /// New chapters therefore need the next keys without a gap.
    /// </summary>
    const int FirstChapterBox = 1001, LevelInvest = 5001;

    static List<ShopRow> Products => CsvAssistant.GetShopCsv().GetTable();

    public static IEnumerable<Problem> Prices()
    {
        foreach (var row in Products)
        {
            if (row.IapId.Any(char.IsUpper)) yield return Wrong("Shop", row.ID, "IapId", "must be in small letters");
            // An empty IapId frees a product from this rule, so its prices may be left empty.
            if (row.IapId != "" && !(float.TryParse(row.Price, out _) && int.TryParse(row.Price1, out _))) yield return Wrong("Shop", row.ID, "Price1", "needs dollars, and whole yuan");
            // Discount is a percentage, and the division drops the remainder: 30 at 200 gives
            // "60", 25 at 150 gives "37". The result is compared as text. Price1 must be a whole
            // number wherever Discount is above 0, even without an IapId, or int.Parse throws.
            if (row.Discount > 0 && row.OriginPrice1 != $"{int.Parse(row.Price1) * row.Discount / 100}") yield return Wrong("Shop", row.ID, "OriginPrice1", "is not price × discount");
        }
    }

    /// <summary>The products that the game knows by their number are what it takes them for.</summary>
    public static IEnumerable<Problem> Known()
    {
        // Keys 101 to 106 belong to the endings 1 to 6. The pattern also fails for a missing row,
        // and wants the first reward to be a pair that starts with 1.
        for (int i = 1; i <= 6; i++)
            if (CsvAssistant.GetShopCsv().GetRowByKey(100 + i) is not { Reward: [[1, _], ..] } row || row.IapId != $"com.quarn.vendrix_d{i}") yield return Wrong("Shop", 100 + i, "IapId", $"must be com.quarn.vendrix_d{i} and give diamonds first");
        foreach (var chapter in MissionChecks.Chapters)
            if (CsvAssistant.GetShopCsv().GetRowByKey(FirstChapterBox - 1 + chapter.ID) is not { Discount: > 0 }) yield return Wrong("Shop", FirstChapterBox - 1 + chapter.ID, "Discount", $"chapter {chapter.ID} has no box");
        // The amount in the product's first reward must equal the sum over all steps: steps of
        // 100, 200 and 300 need 600 there.
        int promised = CsvAssistant.GetShopCsv().GetRowByKey(LevelInvest)!.Reward[0][1], given = CsvAssistant.GetGrowthFundCsv().GetTable().Sum(row => row.Rewards.Sum(reward => reward[1]));
        if (promised != given) yield return Wrong("Shop", LevelInvest, "Reward", $"the steps of GrowthFund give {given}");
    }

    public static IEnumerable<Problem> Offers()
    {
        foreach (var row in CsvAssistant.GetLimitGiftPackCsv().GetTable().Where(row => row.TriggerType < 200))
        {
            if (row.TriggerParam.Length != (row.TriggerType == 101 ? 2 : 1)) yield return Wrong("LimitGiftPack", row.ID, "TriggerParam", "has the wrong length");
            // The first number of a tier is its limit, the second the product it sells. There must
            // be at least one tier, as the last is read below.
            var limits = row.ShopId.Select(tier => tier[0]).ToArray();
            // The closing -1 is left out of the order: 100, 500, -1 passes, 500, 100, -1 does not.
            // Equal neighbours pass.
            if (limits[^1] != -1 || !limits[..^1].Order().SequenceEqual(limits[..^1])) yield return Wrong("LimitGiftPack", row.ID, "ShopId", "must rise and end with -1");
            foreach (var (tier, reward) in row.ShopId.Zip([row.Reward1, row.Reward2, row.Reward3, row.Reward4]))
                if (!CsvAssistant.GetShopCsv().GetRowByKey(tier[1])!.Reward.SelectMany(part => part).SequenceEqual(reward.SelectMany(part => part))) yield return Wrong("LimitGiftPack", row.ID, "ShopId", $"{tier[1]} gives something else");
        }
    }

    /// <summary>Else it might be dearer at one place of the daily store with a discount than at another without.</summary>
    public static IEnumerable<Problem> DailyPrices()
    {
        var store = CsvAssistant.GetShopDailyStoreCsv().GetTable();
        // For each chapter, a place shows its row with the highest ChapterID not above that
        // chapter. Prices are compared per piece within one PriceType: 10 for 100 cost 10 each, 5
        // for 60 cost 12, so the second is reported. Where all prices agree, FirstOrDefault gives
        // an empty tuple, whose Row is null.
        return
            from chapter in store.Select(row => row.ChapterID).Distinct()
            let page = store.Where(row => row.ChapterID <= chapter).GroupBy(row => row.Position).Select(place => place.MaxBy(row => row.ChapterID)!)
            from same in page.SelectMany(row => row.ItemID.Select(goods => (Row: row, Goods: goods[0], Price: (double)goods[2] / goods[1]))).GroupBy(offer => (offer.Row.PriceType, offer.Goods))
            let other = same.FirstOrDefault(offer => offer.Price != same.First().Price)
            where other.Row != null
            select Wrong("ShopDailyStore", other.Row.ID, "ItemID", $"one of {other.Goods} costs {other.Price:0.#}, and {same.First().Price:0.#} at place {same.First().Row.Position}");
    }

    /// <summary>Odds are told for all groups of equipment and come to 100 percent.</summary>
    public static IEnumerable<Problem> Odds()
    {
        foreach (int id in new[] { 1, 2 })
        {
            var row = CsvAssistant.GetEquipmentBox_CNCsv().GetRowByKey(id)!;
            var groups = row.EquipsID.Select(piece => CsvAssistant.GetEquipCfgCsv().GetRowByKey(piece)!).Select(piece => piece.rank + piece.show_quality).Distinct().Order();
            // The groups must run from the box's id without a gap, one for each rate: box 2 with
            // four rates needs 2, 3, 4, 5.
            if (!groups.SequenceEqual(Enumerable.Range(id, row.Rates.Length)) || row.Rates.Sum() != 100) yield return Wrong("EquipmentBox_CN", id, "Rates", "one for each group, 100 in all");
        }
        // Displayed rates may miss 100 by up to 1: 99.2 passes, 98.5 does not.
        foreach (var box in CsvAssistant.GetRateCsv().GetTable().GroupBy(row => row.type))
            if (Math.Abs(box.Sum(row => row.rate_display) - 100) > 1) yield return Wrong("Rate", box.First().id, "rate_display", $"box {box.Key} comes to {box.Sum(row => row.rate_display):0.##} percent");
    }
}
