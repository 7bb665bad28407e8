/*
 * Checks what the shop's records keep when they are written as text and read again, and what they
 * work out from their numbers. Most tests build a record by hand, send it through ToJson and
 * FromJson and compare. One goes through the stored preferences and ShopDataManager.Load instead,
 * with texts that cannot be read. No server takes part; the constructor loads the tables from
 * which the records take order and defaults.
 */
namespace Brimwold.Game.Tests;

/// <summary>What the game remembers of the shop.</summary>
[Collection("Game")]
public sealed class ShopRecordTests : ContentTest
{
    public ShopRecordTests() => DataCenter.Instance.LoadAll();

    static PlayerPrefsManager Stored => PlayerPrefsManager.Instance;
    static ShopDataManager Shop => ShopDataManager.Instance;
    static UserInfoData Info => GameDataHub.User.Info;

    [Fact]
    public void Offers_are_old_after_a_restart_until_the_server_has_told_them_again()
    {
        // A stamp of 2 to the power of 40 does not fit into 32 bits, so a field that is too narrow
        // would show.
        var store = new ShopDailyStoreInfo { m_diamondFree = false, m_diamondFreeTotalCount = 5, m_diamondAdTimestemp = 1UL << 40 };
        // Added out of order on purpose: the text keeps the order of adding and begins with 3.
        foreach (uint position in new uint[] { 3, 1, 2 }) store.DailyStoreDic.Add(position, new() { Position = position, RewardDto = new() { ConfigId = 6, Count = 2 }, Price = 40 });
        store.SetSystemResetTime(99);
        Assert.True(store.IfDataValid);
        Assert.StartsWith("""{"DailyStoreDic":{"3":{"Position":3,"RewardDto":{"Type":0,"ConfigId":6,"Count":2},"PriceType":0,"Price":40,""", store.ToJson());
        Assert.EndsWith(""","m_diamondFreeTotalCount":5,"m_diamondAdTimestemp":1099511627776,"m_diamondFree":false,"SystemResetTime":99,"IfDataValid":true}""", store.ToJson());
        var read = ShopDailyStoreInfo.FromJson(store.ToJson());
        Assert.Equal(store.DailyStoreDic, read.DailyStoreDic);
        // The counts come back, but the reset time does not: the text says 99 and true, and
        // reading gives 0 and false.
        Assert.Equal((false, 5, 1UL << 40, 0UL, false), (read.m_diamondFree, read.m_diamondFreeTotalCount, read.m_diamondAdTimestemp, read.SystemResetTime, read.IfDataValid));
    }

    [Fact]
    public void Boxes_are_in_the_order_of_the_table_and_come_back_as_they_were()
    {
        var boxes = ShopChapterData.Create([new() { Id = 7777 }, new() { Id = 1003, ProductId = "c" }, new() { Id = 1001, ProductId = "a", Rewards = { new Proto.Common.RewardDto { ConfigId = 1, Count = 360 } } }]);
        var read = ShopChapterData.FromJson(boxes.ToJson()).ChapterBoxDataList;
        // The order comes from the table's priority: 10, then 12. The unknown 7777 gets 99999 and
        // so goes to the end instead of being lost.
        Assert.Equal([(1003, "c", 10), (1001, "a", 12), (7777, "", 99999)], read.Select(box => (box.UnlockTableId, box.ProductId, box.Priority)));
        Assert.Equal((1, 360), (Assert.Single(read[1].RewardList).DropId, read[1].RewardList[0].DropCount));
        Assert.Equal("", ShopChapterData.Create([]).ToJson());
    }

    [Fact]
    public void A_damaged_text_costs_only_what_it_said()
    {
        // Broken in three ways: cut off, a list with the wrong content, and no JSON at all. The
        // fourth text is sound and must survive the others.
        Stored.SetShopDailyStoreConfig("{");
        Stored.SetShopChapterBoxData("[1]");
        Stored.SetShopRechargeDiamondConfig("what?");
        Stored.SetShopDiamondToCoin("""{"m_isBuyCoinFree":true}""");
        Shop.Load();
        // What could not be read falls back to a fresh state: no offers or boxes, the free present
        // open, a count of 2 and a rate of 1. The sound flag stays true.
        Assert.Equal((0, true, 2, 0, 1, true), (Shop.GetDailyStoreList().Count, Shop.IsDailyStoreFreeAvailable(), Shop.GetDiamondFreeTotalCount(),
            Shop.ChapterData.ChapterBoxDataList.Count, Shop.GetDiscountRate(101), Shop.LocalDiamondToCoinData.m_isBuyCoinFree));
        Stored.ResetAllPrefs();
        // The flag was loaded into memory, so clearing the stored texts is followed by letting go
        // of the account.
        Shop.ForgetAccount();
        Assert.False(Shop.LocalDiamondToCoinData.m_isBuyCoinFree);
    }

    [Fact]
    public void A_pack_brings_more_as_often_as_the_server_says()
    {
        // The later entry of two counts.
        var packs = ShopRechargeDiamondData.Create([new() { ShopId = 101, Rate = 2, Count = 1 }, new() { ShopId = 101, Rate = 3, Count = 2, BuyCount = 1 }, new() { ShopId = 102, Rate = 2, Count = 1, BuyCount = 2 }]);
        packs = ShopRechargeDiamondData.FromJson(packs.ToJson());
        // For 101 the later entry counts: rate 3 and 2 - 1 = 1 left. For 102 it is 1 - 2 = -1,
        // which is not raised to zero. The unknown 103 has rate 1 and nothing left.
        Assert.Equal([(3, 1), (2, -1), (1, 0)], new[] { 101, 102, 103 }.Select(id => (packs.GetRate(id), packs.GetRemainCount(id))));
    }

    [Theory]
    [InlineData(100, 300, 100, 200, .5f, 2, false)]
    [InlineData(100, 300, 100, 50, 0, 1, false)]
    [InlineData(100, 300, 100, 500, 1, 3, true)]
    [InlineData(100, 100, 0, 0, 1, 1, false)]
    public void A_piggy_bank_tells_how_full_it_is_and_what_it_is_worth(int first, int most, int usual, int now, float full, float worth, bool isFull)
    {
        // Fullness runs from the first to the greatest count: (200 - 100) / (300 - 100) is 0.5.
        // Worth is the count, held within those bounds, over the usual one: 500 counts as 300 and
        // gives 3. The last row has no range and no usual count, so both give 1 instead of
        // dividing by zero, yet it is not full.
        var piggy = new PiggyBankItemData { Id = 7, InitRewardCount = first, MaxRewardCount = most, BaseRewardCount = usual, CurrentRewardCount = now };
        Assert.Equal((full, worth, isFull), (piggy.RewardPercent, piggy.DiscountPercent, piggy.IsFull()));
    }

    [Fact]
    public void Gift_packs_and_rewards_for_paying_know_what_was_taken()
    {
        GameDataHub.User.Chapter.SetCurrentChapterId(4);
        // Kind 1 asks for the chapter, so with 4 reached a pack for 5 stays locked. Kind 0 does
        // not look at it. The pack is bought because its ID 5 is in the last list.
        GiftPackDayData Pack(int kind, int chapter) => new(new() { ID = 5, UnlockLevel = [kind, chapter] }, [], "", [5]);
        Assert.Equal((true, false, true, true), (Pack(1, 4).IsUnlocked(), Pack(1, 5).IsUnlocked(), Pack(0, 5).IsUnlocked(), Pack(0, 0).isBuy));

        // True only for a reward that can be taken now: 2 days of 3 are too few, 3 are enough, and
        // with its ID 2 among the received it is over.
        DailyChargeRewardData Reward(uint days, params uint[] received) => new(new() { ID = 2, Need_Times = 3, Rewards = [[1, 100]] }, received, days);
        Assert.Equal((false, true, false), (Reward(2).catIsGetReward, Reward(3).catIsGetReward, Reward(3, 2).catIsGetReward));
        Assert.Equal((1, 100), (Reward(3).GetReward.DropId, Reward(3).GetReward.DropCount));
    }
}
