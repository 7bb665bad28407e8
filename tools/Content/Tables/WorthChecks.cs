using Brimwold.Engine;
using static Brimwold.Content.TableSources;

namespace Brimwold.Content;

/// <summary>What a badge says of an offer is true: its goods cost as many times more diamonds in the shop than the same money buys.</summary>
static class WorthChecks
{
    const int Diamonds = 1, Gold = 2, SmallKey = 6, LargeKey = 7, Cocoa = 12, ForDiamonds = 2, Ten = 10, Green = 2;

    public static IEnumerable<Problem> Badges()
    {
        foreach (var offer in CsvAssistant.GetLimitGiftPackCsv().GetTable())
            foreach (var product in offer.ShopId.Select(tier => CsvAssistant.GetShopCsv().GetRowByKey(tier[1])!))
                if (Worth(product, chapter: 1) is var worth && worth < offer.Discount) yield return Wrong("LimitGiftPack", offer.ID, "Discount", $"{product.ID} is worth only {worth:0.0} times its price");
        foreach (var trunk in CsvAssistant.GetShopCsv().GetTable().Where(row => row.Discount > 0))
            if (Worth(trunk, chapter: trunk.UnlockLevel[1]) is var worth && worth * 100 < trunk.Discount) yield return Wrong("Shop", trunk.ID, "Discount", $"it is worth only {worth * 100:0} %");
    }

    /// <param name="chapter">Gold is cheaper in later ones.</param>
    static double Worth(ShopRow product, int chapter)
    {
        double yuan = double.Parse(product.Price1);
        var packs = CsvAssistant.GetDiamondsCsv().GetTable().Select(pack => CsvAssistant.GetShopCsv().GetRowByKey(pack.ShopId)!);
        double bought = yuan * packs.Where(pack => double.Parse(pack.Price1) <= yuan).Max(pack => pack.Reward[0][1] / double.Parse(pack.Price1));
        return product.Reward.Sum(goods => goods[1] * Price(goods[0], chapter)) / bought;
    }

    /// <summary>Of one, in diamonds, where it is cheapest.</summary>
    static double Price(int item, int chapter)
    {
        var coins = CsvAssistant.GetShopDiamondToCoinCsv().GetRowByKey(chapter)!.ConvertCoins;
        double gold = Constant.GoldDiamondCosts.Zip(coins, static (diamonds, coins) => (double)diamonds / coins).Min();
        var (drawer, wardrobe) = (CsvAssistant.GetEquipmentBoxCsv().GetRowByKey(1)!, CsvAssistant.GetEquipmentBoxCsv().GetRowByKey(2)!);
        double price = item switch
        {
            Diamonds => 1,
            Gold => gold,
            SmallKey => drawer.Single,
            LargeKey => Math.Min(wardrobe.Single, wardrobe.Ten / (double)Ten),
            Cocoa => Constant.diamond_revive_cost,
            _ => MergedFrom(item) is var (lower, count) ? count * Price(lower, chapter) : double.MaxValue,
        };
        var offers = CsvAssistant.GetShopDailyStoreCsv().GetTable().Where(row => row.PriceType > 0 && row.ChapterID <= chapter)
            .SelectMany(row => row.ItemID.Where(goods => goods[0] == item).Select(goods => (double)goods[2] / goods[1] * (row.PriceType == ForDiamonds ? 1 : gold)));
        return offers.Append(price).Min();
    }

    /// <summary>Better equipment is made of so many pieces of the quality below.</summary>
    static (int Lower, int Count)? MergedFrom(int item) =>
        CsvAssistant.GetEquipCfgCsv().GetRowByKey(item) is { quality: > Green } piece ? (item - 1, 1 + CsvAssistant.GetEquipQualityCfgCsv().GetRowByKey(piece.quality - 1)!.cost[2]) : null;
}
