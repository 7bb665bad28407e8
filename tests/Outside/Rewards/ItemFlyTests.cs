/*
 * Listens to the counter events while items fly to the currency bar. The gain is already in the
 * user's record, so the counter is first set back by it and then rises with the icons until it
 * meets the record. Both counters and the end event write to one list, whose order the tests
 * compare.
 */
namespace Brimwold.Game.Tests;

public sealed class ItemFlyTests : RewardTest
{
    readonly List<string> _told = [];

    public ItemFlyTests()
    {
        User.SetGold(5000);
        User.SetDiamond(1000);
        foreach (int counter in (int[])[EventType.Main_Currency_SetGold, EventType.Main_Currency_SetDiamond])
            QevGame.Event.AddReceiver(counter, evt => _told.Add($"{evt.GetInt(0)}{(evt.GetBool(1) ? "!" : "")}"));
        QevGame.Event.AddReceiver(EventType.Main_Currency_FlyAllEnd, evt => _told.Add($"{evt.GetObject(0)}"));
    }

    /// <summary>
    /// Seven diamonds on five icons make 1.4 each, rounded down on the way: 993, 994, 995, 997,
    /// 998, 1000. An amount of zero and a key tell nothing.
    /// </summary>
    [Theory]
    [InlineData(CurrencyType.Gold, 3, FlyCountType.eSome, "4997! 4998 4999 5000 Gold")]
    [InlineData(CurrencyType.Diamond, 1000, FlyCountType.eSome, "0! 200 400 600 800 1000 Diamond")]
    [InlineData(CurrencyType.Diamond, 7, FlyCountType.eSome, "993! 994 995 997 998 1000 Diamond")]
    [InlineData(CurrencyType.Gold, 0, FlyCountType.eSome, "")]
    [InlineData(CurrencyType.SmallKey, 3, FlyCountType.eSome, "")]
    public void The_counter_goes_back_and_counts_up_with_each_icon(CurrencyType currency, int count, FlyCountType size, string told)
    {
        // Also while the game is paused.
        Engine.Time.Scale = 0;
        GameUtils.Item.Fly(new DropItemData((int)currency, count), null, null, null, size);
        Wait(2);
        Assert.Equal(told, string.Join(' ', _told));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Several_gains_of_one_currency_count_as_one()
    {
        // The two single coins add up to 2, so the counter starts at 4998; the item between them
        // does not change it.
        GameUtils.Item.Fly([new DropItemData(2, 1), new DropItemData(1010001, 1), new DropItemData(2, 1)]);
        Wait(2);
        Assert.Equal("4998! 4999 5000 Gold", string.Join(' ', _told));
    }

    [Fact]
    public void What_is_spent_and_gained_meanwhile_counts_too()
    {
        GameUtils.Item.Fly(new DropItemData(2, 100), null, null, null, FlyCountType.eSome);
        Wait(1);
        User.SetGold(4000);
        GameUtils.Item.Fly(new DropItemData(2, 50), null, null, null, FlyCountType.ePile);
        // Changed after the second flight has begun; the counter still has to end on this value.
        User.SetGold(4010);
        Wait(3);
        // The last entry is the name of the currency, so the one before it is the final count.
        Assert.Equal("4010", _told[^2]);
    }

    [Fact]
    public void A_size_that_does_not_exist_is_told_and_flies_nothing()
    {
        GameUtils.Item.Fly(new DropItemData(2, 1), null, null, null, (FlyCountType)9);
        Assert.EndsWith("ItemFlyMgr  TryGetValue  9", Assert.Single(Errors));
        Assert.Empty(_told);
    }
}
