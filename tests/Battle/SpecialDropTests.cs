/*
 * Follows the coins a talent drops, from the kill that releases them to the count booked for the
 * day. NotifyEnemyKilled moves the drop plan on, while NotifyEntityDead does not. Prepare must set
 * mission and talent before the mode is set.
 */
namespace Brimwold.Game.Tests;

/// <summary>What a talent lets fall after so many kills, as far as the server still allows it today.</summary>
[Collection("Game")]
public sealed class SpecialDropTests : NetTest
{
    const int Coins = 3;

    public SpecialDropTests()
    {
        GameTemplates.Register();
        BattleManager.InitData();
    }

    [Fact]
    public void Only_those_who_were_shot_count_in_a_run_that_goes_on()
    {
        const int nightcap = 11001;
        Prepare(player => (player.Mission.MissionId, player.TalentAdvanced) = (2, 2002));
        var mode = GameDataHub.Mode;
        mode.SetMode(GameMode.MainMission, 2, isResume: false);
        mode.Handler!.EnterGame();
        BattleManager.NotifyEnemyKilled([.. Enumerable.Repeat(default(HitEventData), 150)]);
        // Were these deaths counted, 300 would be passed. With the 150 shot alone, 300 - 150 and
        // 800 - 150 remain.
        for (int i = 0; i < 320; i++) BattleManager.NotifyEntityDead(nightcap, 7, default);
        BattleManager.SaveBattleCounters();
        mode.ResumeBattle();
        Assert.Equal([150, 650], mode.RunRecord.DropPlan!.CoinThresholds[..2]);
    }

    [Fact]
    public void Coins_of_a_talent_are_found_counted_and_booked()
    {
        Prepare(player => (player.Mission.MissionId, player.TalentAdvanced) = (2, 2002));
        var (mode, allowed) = (GameDataHub.Mode, User.Chapter.CoinDropCount);
        mode.SetMode(GameMode.MainMission, 2, isResume: false);
        BrimwoldNetwork.DoGameStart();
        mode.Handler!.EnterGame();
        Steps(10);
        // One short of the first threshold of 100, so no gold yet. The hits lie where the hero
        // stands, so he collects the drop without moving.
        BattleManager.NotifyEnemyKilled([.. Enumerable.Repeat(new HitEventData { Pos = BattleManager.PlayerState!.Position }, 99)]);
        Steps(60);
        Assert.Equal(0, BattleManager.RewardState!.GetGold());
        BattleManager.NotifyEnemyKilled([new() { Pos = BattleManager.PlayerState.Position }]);
        Steps(60);
        int gold = BattleManager.RewardState.GetGold();
        Assert.True(gold > 0);

        BattleManager.GameOver(finish: false, immediatelyExit: false);
        Steps(10);
        StepUntil(() => !IsWaiting);
        // Two dollar signs keep single braces literal; with 30 gold the items would read [[2,30]].
        Assert.Equal($$"""{"items":[[2,{{gold}}]],"coinCnt":{{Coins}}}""", mode.GameOverResult.DropReport);
        Assert.Equal(allowed - Coins, User.Chapter.CoinDropCount);
        Compare();
    }
}
