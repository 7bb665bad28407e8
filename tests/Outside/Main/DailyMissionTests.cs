/*
 * Plays the daily gold mission through the game's own managers and windows, then reads the counts,
 * currencies and battle rules that come of it. The constructor has to register the templates, load
 * the battle data and unlock the mission before a test opens a window. OpenCard reaches the card
 * by way of the mission panel, while the tests about the end of a run and about resuming set the
 * mode themselves and skip the panel. Gold looks into the manager's list at each use, so a test
 * that empties the list must be done with Gold by then.
 */
namespace Brimwold.Game.Tests;

/// <summary>The gold mission, from its card into the battle and home.</summary>
[Collection("Game")]
public sealed class DailyMissionTests : NetTest
{
    public DailyMissionTests()
    {
        GameTemplates.Register();
        BattleManager.InitData();
        // The mission's bit is added to the mask and the other bits stay. Without it the gold
        // mission would not be listed, as the last test shows with a mask of 0.
        Prepare(player => (player.Mission.MissionId, player.SystemMask) = (6, player.SystemMask | 1ul << (int)FunctionId.DailyMission_Gold));
    }

    static DailyMissionItemData Gold => DailyMissionManager.Instance.Missions[0];

    static MainDailyItemCtrl OpenCard()
    {
        QevGame.UI.OpenUI(WindowID.DailyMissionPanel);
        // The list gets a few steps to make its cells before the first one is asked for.
        Steps(3);
        QevGame.UI.TryGetUI(WindowID.DailyMissionPanel, out var window);
        return ((DailyMissionPanelCtrl)window!).m_scroll.GetItem(0)!.Get<MainDailyItemCtrl>()!;
    }

    [Fact]
    public void Two_taps_begin_one_run_whose_monsters_are_as_strong_as_the_player()
    {
        var card = OpenCard();
        int stamina = Currency.GetVitality();
        card.startBtn.onClick!();
        // No step runs between the taps, so the second meets a start that is still under way. One
        // run and 5 stamina may be taken, not 2 and 10.
        card.startBtn.onClick!();
        StepUntil(() => BattleManager.State == BattleState.InGame);
        Assert.Equal((1, stamina - 5), (Gold.ChallengeCount, Currency.GetVitality()));
        Assert.Contains(BattleManager.MissionId, Gold.Config!.DailyMissionID);
        var (hero, rules) = (BattleManager.PlayerState!.Attributes, BattleManager.Affixes!.RuleConfig);
        // The rates cross over: ApRate comes from the player's health and MaxHpRate from his
        // attack. With 200 health the ApRate is 200 * .025 = 5.
        Assert.Equal((hero.GetMaxHp() * .025f, hero.GetAp(), 1.5f), (rules.ApRate, rules.MaxHpRate, hero.GetStat(Stat.GoldPlusRate)));
        Assert.Equal((false, false, true), (GameDataHub.Mode.CanReviveByDiamond(), GameDataHub.Mode.CanReviveByCoin(), GameDataHub.Mode.CanReviveByAd(out _)));
    }

    [Fact]
    public void A_run_that_cannot_begin_without_a_network_costs_nothing()
    {
        var card = OpenCard();
        var before = (Gold.ChallengeCount, Currency.GetVitality());
        Device.SimulateOffline = true;
        // The second try would show a cost that is taken only when a failed start is repeated.
        for (int i = 0; i < 2; i++)
        {
            card.startBtn.onClick!();
            StepUntil(() => !IsWaiting);
        }
        Assert.Equal(before, (Gold.ChallengeCount, Currency.GetVitality()));
        Device.SimulateOffline = false;
        // The numbers have to hold after signing in again too, so a charge that surfaces only once
        // the network is back fails here.
        LogIn();
        LogIn();
        Assert.Equal(before, (Gold.ChallengeCount, Currency.GetVitality()));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(40, true)]
    public void Twice_the_gold_is_offered_only_where_some_was_found(int gold, bool offered)
    {
        GameDataHub.Mode.SetMode(GameMode.Daily, Gold, isResume: false);
        GameDataHub.Mode.Handler!.EnterGame();
        Steps(60);
        QevGame.UI.OpenUI(WindowID.InGameGameOver, new GameOverResult { Finish = true, m_coin = gold });
        QevGame.UI.TryGetUI(WindowID.InGameGameOver, out var window);
        Steps(60);
        var content = ((GameOverUICtrl)window!).ContentRoot.Children[0].Get<GameOverUIDailyGoldMissionContent>()!;
        Assert.Equal(offered, content.ButtonAd.Node.Active);
    }

    [Fact]
    public void A_run_that_goes_on_keeps_its_mission()
    {
        GameDataHub.Mode.SetMode(GameMode.Daily, Gold, isResume: false);
        GameDataHub.Mode.Handler!.EnterGame();
        int mission = BattleManager.MissionId;
        // The counters are saved before the list is emptied, because the resume has to find its
        // mission in the saved run alone.
        BattleManager.SaveBattleCounters();
        // The server has not told of today's missions yet.
        DailyMissionManager.Instance.Missions.Clear();
        GameDataHub.Mode.ResumeBattle();
        Assert.Equal((mission, true), (GameDataHub.Mode.RunRecord.MissionId, GameDataHub.Mode.RunRecord.IsResume));

        // With an entry that leads to no mission the resume gives up: no handler is left, and the
        // run is not offered again.
        GameDataHub.Battle.RunData.DailyEntry!.ConfigId = 77;
        GameDataHub.Mode.ResumeBattle();
        Assert.Equal((null, false), (GameDataHub.Mode.Handler, GameDataHub.Battle.CanResumeBattle));
    }

    [Fact]
    public void The_window_gives_the_currencies_back()
    {
        OpenCard();
        Assert.True(QevGame.UI.TryGetUI(WindowID.Currency, out _));
        QevGame.UI.CloseUI(WindowID.DailyMissionPanel);
        Assert.False(QevGame.UI.TryGetUI(WindowID.Currency, out _));
    }

    [Fact]
    public void Plays_can_be_bought_when_none_is_left()
    {
        Prepare(player => player.Currency.Diamonds = 10);
        Gold.Update(new() { BuyCnt = 2, ConfgBuyCostDiamonds = 50 });
        var card = OpenCard();
        Assert.Equal((false, true), (card.startRoot.Active, card.buyRoot.Active));
        card.buyButton.onClick!();
        Assert.True(QevGame.UI.TryGetUI(WindowID.PopMaterialNeededPanel, out _));
        QevGame.UI.CloseUI(WindowID.PopMaterialNeededPanel);
        // The price is 50, so 10 diamonds led to the window about missing material. Exactly 50 are
        // enough and leave 0.
        Prepare(player => player.Currency.Diamonds = 50);
        card.buyButton.onClick!();
        StepUntil(() => card.startRoot.Active);
        Assert.Equal((0, 3), (Currency.GetDiamond(), Gold.ChallengeCount));
    }

    [Fact]
    public void A_new_day_of_which_the_server_says_nothing_keeps_nobody_waiting()
    {
        int asked = 0;
        Way = _ =>
        {
            asked++;
            throw new HttpRequestException("the server sleeps");
        };
        Gold.Update(new() { RefreshTime = 1 });
        StepUntil(() =>
        {
            Gold.GetResetTimeText();
            Assert.False(IsWaiting);
            return asked > 2;
        });
        // One that is down for long is asked ever more seldom, but not forgotten.
        for (int second = 0; second < 60; second++)
        {
            Gold.GetResetTimeText();
            Steps(60);
        }
        // At least three requests were made before this minute, so at most six more may follow in
        // it.
        Assert.InRange(asked, 6, 9);
    }

    [Fact]
    public void Others_are_still_to_come_and_a_locked_one_is_not_shown()
    {
        // The null is the entry without a config, which stands for what is to come. It stays when
        // the mask is 0.
        Assert.Equal([1, null], DailyMissionManager.Instance.GetUnlockedMissions().Select(mission => mission.Config?.ID));
        User.SetSystemUnlockMask(0);
        Assert.Null(Assert.Single(DailyMissionManager.Instance.GetUnlockedMissions()).Config);
    }
}
