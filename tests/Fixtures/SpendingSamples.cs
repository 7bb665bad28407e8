using Pellack.Framework.Utility.Readers;

namespace Brimwold.Game.Tests;

/// <summary>Events that no server tells of yet, and somebody in the middle of them.</summary>
static class SpendingSamples
{
    const int Day = 86400;

    public static IAPRewardData Thanks(int season = 0) => new()
    {
        ActivityID = season, StartTimeStamp = Now - Day, EndTimeStamp = Now + 3 * Day, CurrentIap = 24.98f, ItemList =
        [
            new IAPRewardDataItem { TargetPriceString = "$19.99", ItemState = SpendingTierState.eUnlocked, RewardList = [new(1, 300), new(7, 1), new(2, 8000)] },
            new IAPRewardDataItem { TargetPriceString = "$4.99", ItemState = SpendingTierState.eReceived, RewardList = [new(1, 60)] },
            new IAPRewardDataItem { TargetPriceString = "$49.99", RestPriceString = "$25.01", RewardList = [new(1, 700), new(6, 5)] },
        ],
    };

    public static AccumulateGemsData Gems() => new()
    {
        StartTimeStamp = Now - Day, EndTimeStamp = Now + Day, CurrentTotalGems = 640, ItemList =
        [
            new AccumulateGemsDataItem { TargetGemsValue = 500, ItemState = SpendingTierState.eUnlocked, RewardList = [new(6, 2), new(2, 3000)] },
            new AccumulateGemsDataItem { TargetGemsValue = 200, ItemState = SpendingTierState.eReceived, RewardList = [new(2, 2000)] },
            new AccumulateGemsDataItem { TargetGemsValue = 1000, NeedGems = 360, RewardList = [new(7, 1)] },
        ],
    };

    public static PiggyBankItemData Piggy(int id = 1) => new()
    {
        Id = id, RewardId = 1, InitRewardCount = 60, CurrentRewardCount = 180, MaxRewardCount = 420, BaseRewardCount = 60, FinishTimeStamp = Now + 2 * Day,
    };

    /// <summary>The shop has them at the price of a small offer.</summary>
    public static void SellPiggies()
    {
        var shop = CsvAssistant.GetShopCsv();
        string offer = CsvReader.Packaged(shop.Path.Split('.')[0])!.Split('\n').First(static line => line.StartsWith("201"));
        shop.AnalysisCsv([.. Enumerable.Range(1, 3).Select(id => id + offer[3..])], null);
    }

    static long Now => GameUtils.TimeMgr.FakeServeUTC;
}
