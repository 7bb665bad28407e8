/*
 * Plays battles through the report functions and checks that reports kept back, lost or repeated
 * still count once for the server. Fight sets the mode, reports start and end, and waits unless
 * told not to; the tests choose the trouble around it.
 */
namespace Brimwold.Game.Tests;

/// <summary>Battles of a player, through good and bad networks.</summary>
[Collection("Game")]
public sealed class BattleReportTests : NetTest
{
    const int Gold = 10, Defeat = 37;

    [Fact]
    public void The_game_and_its_server_agree_on_every_number()
    {
        LogIn();
        for (int i = 0; i < 10; i++)
        {
            // Battles 4 to 6 are fought offline, and the game is reopened after 5, so kept reports
            // must outlive it. The wins are 0, 3, 6 and 9, which lead from mission 1 to 5.
            Device.SimulateOffline = i is 4 or 5 or 6;
            Fight(win: i % 3 == 0);
            if (i == 5) Open();
            if (i is < 4 or > 6) Compare();
        }
        var player = LogIn();
        Assert.True(player.UserCurrency.Coins > 100);
        Assert.Equal(5u, player.UserMission.MissionId);
    }

    [Fact]
    public void Every_battle_counts_once()
    {
        // The fixed seed gives the same troubles in each run.
        var random = new Random(3);
        LogIn();
        const int battles = 60;
        for (int i = 0; i < battles; i++)
        {
            int trouble = random.Next(9);
            Device.SimulateOffline = trouble == 0;
            if (trouble == 1) Server.Switches.LoseNext();
            if (trouble == 2) Server.Switches.RefuseNext(random.GetItems([100, 104, 112, -13, -3, -14], 1)[0]);
            if (trouble == 3) Server.Switches.NotifyNext(112);
            if (trouble == 4) Server.Switches.Delay = TimeSpan.FromMilliseconds(random.Next(20));
            Repeats = trouble == 7;
            Fight(win: false, wait: trouble != 5);
            if (trouble is 5 or 6)
            {
                Steps(random.Next(4));
                Open();
            }
        }
        Device.SimulateOffline = false;
        Server.Switches.Delay = default;
        LogIn();
        Assert.False(HttpNetManager.Instance.IfHaveSyncCache);
        // 100 to begin with and 47 for each of 60 lost battles: 2920.
        Assert.Equal(100 + battles * (Gold + Defeat), (int)LogIn().UserCurrency.Coins);
        Assert.False(IsWaiting);
    }

    static void Fight(bool win, bool wait = true)
    {
        var mode = GameModules.GetGameModeManager();
        mode.SetMode(GameMode.MainMission);
        mode.RunRecord.MissionId = User.Chapter.GetCurrentChapterId();
        BrimwoldNetwork.DoGameStart();
        (mode.GameOverResult.Finish, mode.GameOverResult.ServerRewards) = (win, [new(2, Gold)]);
        BrimwoldNetwork.DoGameEnd();
        // Trouble 5 does not wait here, so the game can be reopened with its report still under
        // way.
        if (wait) StepUntil(() => !IsWaiting);
    }
}
