/*
 * Moves the clocks of game and server together and checks what starts afresh: daily packs, quick
 * hang-up rewards, carnival and limited offers. The first test uses up the day's share, then lets
 * the new day come while the game runs or while it is closed. The second looks at the very second
 * from which the game may ask for it.
 */
namespace Brimwold.Game.Tests;

/// <summary>The computer's clock, by which game and server run, stands somewhere else.</summary>
[Collection("Game")]
public sealed class ClockTests : NetTest
{
    const int FreePack = 111;

    /// <summary>No midnight comes on the way.</summary>
    readonly TimeSpan _toNoon = DateTime.Today.AddHours(12) - DateTime.Now;

    public ClockTests() => GameTemplates.Register();

    /// <param name="days">By which the clock has moved.</param>
    /// <param name="carnivalDay">0: it is over.</param>
    [Theory]
    [InlineData(1, true, 2), InlineData(1, false, 2)]
    [InlineData(7, true, 8), InlineData(7, false, 8)]
    [InlineData(20, true, 0), InlineData(20, false, 0)]
    // It has come again.
    [InlineData(31, true, 1), InlineData(31, false, 1)]
    [InlineData(-1, true, 1), InlineData(-1, false, 1)]
    [InlineData(-31, true, 1), InlineData(-31, false, 1)]
    public void Another_day_begins_anew_with_all_that_it_brings(int days, bool isOpen, int carnivalDay)
    {
        Move(0);
        Prepare(player => player.Mission.MissionId = 2);
        // The free pack and the quick reward are used up here, so that finding them again later
        // can only come from the new day.
        Do<Proto.GiftPack.GiftPackAdResponse>((done, failed) => MonthGiftPackManager.Instance.RequestGiftPackRewardByAd(FreePack, done, failed));
        Do<Proto.HangUp.HangUpQuickResponse>((done, failed) => HangUpManager.Instance.RequestHangUpQuickReceive(isAd: true, done, failed));
        User.SetLevel(10);
        Assert.True(LimitGiftManager.Instance.TryShowValidGift());
        Assert.Equal((false, false), (MonthGiftPackManager.Instance.HasPeriodRedDot(GiftPackPeriod.Day), HangUpManager.Instance.IsQuickAdLeft));

        if (isOpen)
        {
            // The running game has to notice the change itself; it gets about a second of steps
            // before the jump.
            NetworkManager.Init();
            bool isNew = false;
            QevGame.Event.AddReceiver(EventType.NewDay, _ => isNew = true);
            Steps((int)(1 / Time.Step));
            Move(days);
            StepUntil(() => isNew);
        }
        else
        {
            App.Stop();
            Open();
            Move(days);
            LogIn();
        }

        long now = GameUtils.TimeMgr.FakeServeUTC, reset = HangUpManager.Instance.ResetTimestamp;
        Assert.InRange(reset - now, 1, 25 * 3600);
        Assert.True(MonthGiftPackManager.Instance.TryGetPeriodData(GiftPackPeriod.Day, out var packs));
        Assert.Equal((reset, true, true), (packs.endTime, packs.HasRedDot(), HangUpManager.Instance.IsQuickAdLeft));
        var carnival = CarnivalManager.Instance;
        // The day of the start is day 1, so 7 days later is day 8; 20 days later none is open.
        Assert.Equal((carnivalDay > 0, carnivalDay), (carnival.IsCarnivalOpen() && !carnival.IsCarnivalOver(), carnival.IsCarnivalOpen() ? carnival.CurrentDay : 0));
        // An offer lasts its two hours, and no month.
        LimitGiftManager.Instance.TryShowValidGift();
        // Only after a step back does the offer still show, and then its end may be no more than
        // 7200 seconds away.
        Assert.Equal(days < 0, LimitGiftManager.Instance.TryGetShowing(LimitGiftTrigger.eUserLevel, out var offer));
        Assert.True(offer == null || offer.EndTime - now <= 7200);
    }

    [Fact]
    public void Nobody_asks_for_the_new_day_before_it_has_begun_for_the_server()
    {
        Move(0);
        LogIn();
        int asked = 0;
        Way = _ =>
        {
            Interlocked.Increment(ref asked);
            return null;
        };
        NetworkManager.Init();
        long reset = HangUpManager.Instance.ResetTimestamp;
        // At the reset second itself, two seconds of steps bring no request; with the time one
        // second later the game asks.
        GameUtils.TimeMgr.SynTimestamp(reset);
        Steps((int)(2 / Time.Step));
        Assert.Equal(0, Volatile.Read(ref asked));
        GameUtils.TimeMgr.SynTimestamp(reset + 1);
        StepUntil(() => Volatile.Read(ref asked) > 0);
    }

    void Move(int days)
    {
        // At 15:00 _toNoon is -3 hours, so one day ahead means noon tomorrow.
        var shift = _toNoon + TimeSpan.FromDays(days);
        Time.Clock = new HandClock { Now = DateTimeOffset.UtcNow + shift };
        Server.Switches.ClockShift = (long)shift.TotalSeconds;
    }
}
