/*
 * Checks how the preference manager keeps, resets, counts and announces its values. The tests work
 * through the singleton, whose records lie in the folder that the base class opens. Restart closes
 * and reopens that folder, so what is read afterwards has come back from storage. Some checks also
 * read the raw text through Prefs, which pins the stored format. The shared collection makes xUnit
 * run these classes one after another, as their static state requires.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class PlayerPrefsManagerTests : RecordTest
{
    static PlayerPrefsManager Stored => PlayerPrefsManager.Instance;

    [Fact]
    public void Settings_survive_a_restart_and_another_account_begins_afresh()
    {
        // With no record stored yet the defaults hold: music is on and the battle number is 1.
        Assert.Equal((true, 1), (Stored.Music.Value, Stored.GetBattleTransId()));
        Stored.Language.SetValue(4);
        Stored.Music.SetValue(false);
        Assert.True(Stored.SetShopTenBoxConfig("ten"));
        // The setter reports whether the value changed, so the same text a second time gives
        // false.
        Assert.False(Stored.SetShopTenBoxConfig("ten"));
        Stored.SetShopSmallBoxConfig("small");
        Stored.SetFirstPayRewardCountdown(long.MaxValue);
        Stored.SetLimitGiftShow(12, "shown");
        Stored.SetLimitGiftParam(3, "chosen");
        Stored.SetDropDownSelection(2, 1);
        Stored.AddAdjustTrackCount("level");
        Stored.AddResumeGameTimes();

        Restart();
        Assert.Equal((4, false, "ten", long.MaxValue), (Stored.Language.Value, Stored.Music.Value, Stored.GetShopTenBoxConfig(), Stored.GetFirstPayRewardCountdown()));
        // Both limit gift setters enter their id in one stored list, in the order of the calls: 12
        // from the first, 3 from the second.
        Assert.Equal(("shown", "chosen", "12,3"), (Stored.GetLimitGiftShow(12), Stored.GetLimitGiftParam(3), Prefs.GetText("Key_LimitGiftSet")));
        Assert.True(Stored.TryGetDropDownSelection(2, out int option) && option == 1);
        Assert.Equal((1, 1), (Stored.GetAdjustTrackCount("level"), Stored.ResumeGameTimes));

        Stored.ResetAllPrefs();
        // The first pass checks the values in memory right after the reset. The loop then
        // restarts, so the second pass proves that the reset also reached storage. Language, music
        // and the small box setting outlive it; the rest falls back to defaults.
        for (int run = 0; run < 2; run++, Restart())
        {
            Assert.Equal((4, false, "small"), (Stored.Language.Value, Stored.Music.Value, Stored.GetShopSmallBoxConfig()));
            Assert.Equal(("", 0), (Stored.GetShopTenBoxConfig(), Stored.GetFirstPayRewardCountdown()));
            Assert.Equal(("", "", false), (Stored.GetLimitGiftShow(12), Stored.GetLimitGiftParam(3), Prefs.Has("Key_LimitGiftSet")));
            Assert.False(Stored.TryGetDropDownSelection(2, out _));
            Assert.Equal((0, 0), (Stored.GetAdjustTrackCount("level"), Stored.ResumeGameTimes));
        }
    }

    /// <summary>
    /// Unforced, 5 replaces 3 but not 7. Forced, 2 replaces 7. An equal number counts as no change
    /// even when forced.
    /// </summary>
    [Theory]
    [InlineData(7, 5, false, false, 7)]
    [InlineData(3, 5, false, true, 5)]
    [InlineData(7, 2, true, true, 2)]
    [InlineData(7, 7, true, false, 7)]
    public void The_number_of_the_battle_grows_unless_it_is_forced(int stored, int next, bool force, bool changes, int result)
    {
        // Forced, so that the row begins with exactly this number whatever the default is.
        Stored.UpdateBattleTransId(stored, true);
        Assert.Equal(changes, Stored.UpdateBattleTransId(next, force));
        Assert.Equal(result, Stored.GetBattleTransId());
    }

    [Fact]
    public void Red_dots_tell_their_buttons()
    {
        var told = new List<int>();
        foreach (int id in new[] { EventType.MainTaskIcon_RefreshRedDot, EventType.MainUIIcon_Refresh }) QevGame.Event.AddReceiver(id, _ => told.Add(id));
        Assert.False(Stored.SetAchievementRedDot(false));
        Stored.EnableAchievementRedDot(false);
        Stored.EnableAchievementRedDot(true);
        Stored.EnableAchievementRedDot(true);
        // Four calls may push just two events; the comparison of whole lists fails on one too many
        // as well as on one missing.
        Assert.Equal([EventType.MainTaskIcon_RefreshRedDot, EventType.MainTaskIcon_RefreshRedDot], told);
        told.Clear();
        Stored.SetLevelInvestRedDot(false);
        Stored.SetShareRedNode(false);
        Stored.SetShareRedNode(true);
        Assert.Equal([EventType.MainUIIcon_Refresh, EventType.MainUIIcon_Refresh], told);
        Assert.True(Stored.GetAchievementRedDot() && Stored.GetShareRedNode() && !Stored.GetLevelInvestRedDot());
    }

    [Fact]
    public void A_damaged_list_of_events_gives_what_can_be_read()
    {
        // Written past the manager, so it takes the restart to have this text parsed. One entry
        // lacks its comma and another has a count that is no number; each logs one error and the
        // good entry stays.
        Prefs.SetText("Key_Adjust_TrackDic", "level,3|broken|pay,many");
        Restart();
        Assert.Equal((3, 0), (Stored.GetAdjustTrackCount("level"), Stored.GetAdjustTrackCount("pay")));
        Assert.Equal(2, Errors.Count());
        Stored.AddAdjustTrackCount("pay");
        // Adding writes the list anew from what was understood: the broken entry is gone and pay
        // starts from 0.
        Assert.Equal("level,3|pay,1", Prefs.GetText("Key_Adjust_TrackDic"));
    }

    [Fact]
    public void Adverts_are_counted_by_the_server()
    {
        Assert.Equal(0, Stored.GetAdRemainTimes(AdPlacement.eRevive));
        Stored.ApplyAdConfig(new() { AdReviveDaily = 3, VitalityAdTimes = 5 });
        var counts = new Proto.Common.AdDataDto { AdDataMap = { [(uint)AdPlacement.eRevive] = 1, [(uint)AdPlacement.eDiamondBoxSmall] = 3 } };
        Assert.True(Stored.UpdateAdsShowData(counts));
        Assert.False(Stored.UpdateAdsShowData(counts));
        // What remains is the limit less the count of the server: 3 - 1 = 2 for the revival, 5 - 0
        // for the power, 999 - 3 = 996 for the small diamond box, which the configuration above
        // does not limit.
        Assert.Equal([2, 5, 996, 1], new[] { AdPlacement.eRevive, AdPlacement.ePowerBuy, AdPlacement.eDiamondBoxSmall, AdPlacement.eGameOver }.Select(Stored.GetAdRemainTimes));
        Restart();
        Assert.Equal(996, Stored.GetAdRemainTimes(AdPlacement.eDiamondBoxSmall));
        counts.AdDataMap.Clear();
        Assert.True(Stored.UpdateAdsShowData(counts));
        // The fallback text would show up if the key were missing, so this proves that the emptied
        // map was written.
        Assert.Equal("", Prefs.GetText("AdsShowTimeDic", "not stored"));
    }

    [Fact]
    public void An_order_belongs_to_its_player()
    {
        User.Account.UserId = 7;
        // An order is filed under the user id of the moment, so the id has to be set before. The
        // largest ulong checks that the number passes through the JSON without loss.
        Stored.AddOrder("first", ulong.MaxValue);
        User.Account.UserId = 8;
        Stored.AddOrder("second", 2);
        // Player 8 is signed in here, so this must leave the order of player 7 alone, as the
        // lookup after the restart shows.
        Stored.RemoveOrder("first");
        Assert.Null(Stored.GetOrder("first"));
        Restart();
        User.Account.UserId = 7;
        Assert.Equal(ulong.MaxValue, Stored.GetOrder("first")?.preOrderId);
        Stored.RemoveOrder("first");
        Assert.Null(Stored.GetOrder("first"));
        Assert.Equal("""[{"userId":8,"cpOrderId":"second","preOrderId":2}]""", Prefs.GetText("Key_Pay"));
    }
}
