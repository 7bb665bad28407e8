/*
 * Plays a battle up to a given moment, starts the game anew as if it had been closed there, and
 * checks whether the battle can be resumed or what the server has booked. Prepare sets the
 * player's data, PlayUntilHe brings about the moment, and Open, Begin and LogIn in that order
 * stand for the next start. The result of a battle has to outlast the restart, and further logins
 * must not book it again.
 */
namespace Brimwold.Game.Tests;

/// <summary>The game is closed in the middle of a battle: the player may go on with it, or else the server hears of it, once.</summary>
[Collection("Game")]
public sealed class CutOffTests : NetTest
{
    const int Mission = 2, Gold = 100, Found = 40;

    public CutOffTests() => Begin();

    /// <param name="won">Null when the server hears nothing.</param>
    [Theory]
    [InlineData("begins", true, null)]
    [InlineData("fights", true, null)]
    [InlineData("falls", false, false)]
    [InlineData("may get up", false, false)]
    [InlineData("celebrates", false, true)]
    [InlineData("sees the result", false, true)]
    [InlineData("was closed too often", false, false)]
    [InlineData("has left", false, null)]
    public void A_battle_goes_on_or_counts_once(string moment, bool goesOn, bool? won)
    {
        Prepare(player => (player.Mission.MissionId, player.Currency.Coins) = (Mission, Gold));
        GameDataHub.Mode.SetMode(GameMode.MainMission, Mission, isResume: false);
        GameDataHub.Mode.Handler!.EnterGame();
        BattleManager.RewardState!.AddGold(Found, false, true);
        PlayUntilHe(moment);

        Open();
        Begin();
        LogIn();
        Assert.Equal(goesOn, GameDataHub.Battle.CanResumeBattle);
        // The repeated logins would show a result that is sent again: the coins go from 100 to 140
        // once, and a second booking would make them 180.
        LogIn();
        var player = LogIn();
        int gold = won == null ? 0 : Found;
        // Gold he found counts after a defeat too, but only a victory moves the mission from 2 to
        // 3.
        Assert.Equal((Gold + gold, won == true ? Mission + 1 : Mission), ((int)player.UserCurrency.Coins, (int)player.UserMission.MissionId));
        Assert.Equal(won == true, GameDataHub.User.Chapter.ChapterCleared);
    }

    [Fact]
    public void A_victory_is_not_lost_when_the_next_battle_begins_without_a_network()
    {
        Prepare(player => player.Mission.MissionId = Mission);
        GameDataHub.Mode.SetMode(GameMode.MainMission, Mission, isResume: false);
        GameDataHub.Mode.Handler!.EnterGame();
        PlayUntilHe("celebrates");

        Open();
        Begin();
        // Choosing the next battle must not drop the victory that could not be delivered; the
        // login afterwards still brings the mission to 3.
        Device.SimulateOffline = true;
        GameDataHub.Mode.SetMode(GameMode.MainMission, Mission + 1, isResume: false);
        Device.SimulateOffline = false;
        LogIn();
        Assert.Equal(Mission + 1, (int)LogIn().UserMission.MissionId);
    }

    /// <summary>The server was out of reach when he signed in.</summary>
    [Fact]
    public void A_battle_in_which_the_first_login_comes_goes_on_after_a_break()
    {
        GameDataHub.Mode.SetMode(GameMode.MainMission, 1, isResume: false);
        GameDataHub.Mode.Handler!.EnterGame();
        Steps(400);
        // The login arrives in the middle of the battle, and its data must not wipe out the battle
        // that is being kept.
        LogIn();
        Open();
        Begin();
        Assert.True(GameDataHub.Battle.CanResumeBattle);
    }

    /// <summary>
    /// Moments without a branch of their own, such as fights, simply play on. The damage is
    /// repeated step by step until the hero is dead, since a single blow may be refused.
    /// </summary>
    static void PlayUntilHe(string moment)
    {
        if (moment == "begins") return;
        Steps(400);
        // Whoever has just been touched takes no harm for a moment.
        if (moment is "falls" or "may get up")
            for (var hero = BattleManager.PlayerState!; !hero.IsDead; Steps(1)) hero.TakeDamage(int.MaxValue, 0, DamageSource.Bullet);
        if (moment is "celebrates" or "sees the result") BattleManager.GameOver(finish: true, immediatelyExit: false);
        // 200 steps are enough for the fall or the celebration to end and its window to come; 30
        // stop in the middle of it.
        Steps(moment is "may get up" or "sees the result" ? 200 : 30);
        if (moment == "has left") BattleManager.GameOver(finish: false, immediatelyExit: true);
        if (moment == "was closed too often")
            for (int i = 0; i <= GameDataBattle.ResumeLimit; i++) PlayerPrefsManager.Instance.AddResumeGameTimes();
    }

    static void Begin()
    {
        GameTemplates.Register();
        BattleManager.InitData();
    }
}
