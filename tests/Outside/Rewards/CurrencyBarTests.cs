/*
 * Checks that the currency bar follows the user's records for gold, stamina and experience, and
 * that flying coins find its icon on a tall screen. The constructor sets known records before it
 * opens the bar, and the tests then change records or push events and wait for the bar to catch
 * up. Experience goes further: the bar climbs, and a new level opens a window that pauses the
 * game.
 */
namespace Brimwold.Game.Tests;

public sealed class CurrencyBarTests : RewardTest
{
    readonly UICurrency _bar;

    public CurrencyBarTests()
    {
        User.SetGold(12_345);
        User.SetPower(10);
        // Stamina starts counting now, so the countdown begins at its full 20:00.
        User.SetPowerTimestamp(GameUtils.TimeMgr.FakeServeUTC);
        _bar = Open<UICurrency>(WindowID.Currency);
        Wait(.1f);
    }

    [Fact]
    public void It_follows_the_records_and_lets_stamina_come_back()
    {
        Assert.Equal(("12.3K", "10/30", "20:00"), (_bar.Text_Gold.Value, _bar.mProgressCtrl!.Text!.Value, _bar.Text_Time.Value));
        // Two points at 1200 seconds each and 60 seconds over: 10 becomes 12, the record moves on
        // by 2400, and 19 minutes remain to the next point.
        long start = GameUtils.TimeMgr.FakeServeUTC - 2 * 1200 - 60;
        User.SetPowerTimestamp(start);
        User.SetGold(7);
        Wait(.9f);
        // The last digit of the time is cut off, as it depends on the exact second.
        Assert.Equal(("7", "12/30", "19:0"), (_bar.Text_Gold.Value, _bar.mProgressCtrl.Text.Value, _bar.Text_Time.Value[..4]));
        Assert.Equal(start + 2400, User.Info.PowerTimestamp);

        // It has been full for an hour.
        User.SetPower(30);
        User.SetPowerTimestamp(GameUtils.TimeMgr.FakeServeUTC - 3600);
        Assert.False(_bar.Text_Time.Node.Active);
        // Counting starts with the spending. Were the past hour counted, 3600 / 1200 = 3 points
        // would come back at once and the bar would read 28.
        Currency.ConsumeVitality(5);
        Wait(.9f);
        Assert.True(_bar.Text_Time.Node.Active);
        Assert.Equal(("-5", "25/30"), (_bar.TextVitCost.Value, _bar.mProgressCtrl.Text.Value));
    }

    [Fact]
    public void Coins_fly_to_where_their_counter_stands_now()
    {
        Offscreen.Resize(540, 1200);
        Wait(.1f);
        Assert.Equal(_bar.Image_Gold.Node.Position, GameUtils.UI.GetCoinPosition());
        // Shows that the target really lies higher than on the least screen, so a fixed position
        // would fail.
        Assert.True(GameUtils.UI.GetCoinPosition().Y > Screen.LeastHeight);
    }

    [Fact]
    public void Amounts_lead_to_the_shop_only_while_it_is_open()
    {
        Assert.False(_bar.Button_Gold.Interactable || _bar.Plus_Gold!.Active);
        QevGame.Event.PushEvent(EventType.UIShopPageUnlock);
        Assert.True(_bar.Button_Diamond.Interactable && _bar.Plus_Diamond!.Active);
    }

    [Fact]
    public void Experience_that_flies_in_raises_the_level_and_announces_it()
    {
        User.SetLevel(2);
        User.SetExp(8);
        // The records already hold the end state, level 2 with 8. Fly sets the bar back by the 20
        // gained, which falls below level 2, and lets it climb again.
        GameUtils.Item.Fly(new DropItemData((int)CurrencyType.Exp, 20), null, null, null, FlyCountType.eSome);
        Assert.Equal(1, _bar.mLevelCtrl.CurrentLevel);
        Wait(3);
        Assert.Equal("2", Find<ExpLevelUpUIPanelCtrl>(WindowID.ExpLevelUpUIPanel)!.TextLevel.Value);
        Assert.True(GameModules.IsPaused);
        Windows.CloseUI(WindowID.ExpLevelUpUIPanel);
        Assert.False(GameModules.IsPaused);
        Wait(1);
        Assert.Equal((2, 8f / 140), (_bar.mLevelCtrl.CurrentLevel, _bar.mLevelCtrl.CurrentPercent));
        Assert.Empty(Errors);
    }
}
