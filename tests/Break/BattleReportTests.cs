/*
 * Plays battles against the server and checks that both sides hold the same numbers, also when the
 * network is away or the game is killed. LogIn brings the player as the server knows him, which is
 * what the local state is measured against. The last test leaves the playing to a second process
 * on the same folder, kills it again and again, and then opens the folder itself to count the
 * gold.
 */
using System.Security.Cryptography;
using System.Text;
using Proto.Mission;

namespace Brimwold.Game.Tests;

/// <summary>Battles of a player, through good and bad networks.</summary>
[Collection("Game")]
public sealed class BattleReportTests : NetTest
{
    [Fact]
    public void The_game_and_its_server_agree_on_every_number()
    {
        LogIn();
        for (int i = 0; i < 10; i++)
        {
            // Battles 4, 5 and 6 are fought offline. The game is opened anew after battle 5, so
            // reports that were not sent have to survive that. Nothing is compared until battle 7,
            // when the server can have heard of them.
            Device.SimulateOffline = i is 4 or 5 or 6;
            Fight(win: i % 3 == 0);
            StepUntil(() => !IsWaiting);
            if (i == 5) Open();
            if (i is < 4 or > 6) Compare();
        }
        var player = LogIn();
        Assert.True(player.UserCurrency.Coins > 100);
        // Battles 0, 3, 6 and 9 are won, four in all, and that leads to mission 5. The sixth was
        // won offline and has to count too.
        Assert.Equal(5u, player.UserMission.MissionId);
    }

    [Fact]
    public void A_daily_battle_takes_one_of_the_days_plays()
    {
        LogIn();
        var mission = DailyMissionManager.Instance.Missions[0];
        int plays = mission.ChallengeCount;
        GameDataHub.Mode.SetMode(GameMode.Daily, null, isResume: false);
        bool started = false;
        BrimwoldNetwork.DoGameStart(() => started = true);
        StepUntil(() => started);
        Assert.Equal((plays - 1, 25), (mission.ChallengeCount, User.Info.Power));
    }

    [Fact]
    public void What_was_counted_in_a_battle_is_sealed()
    {
        LogIn();
        MissionCompleteDto? report = null;
        Way = request =>
        {
            // Every request passes here and gets null for an answer; only the report of the end of
            // a battle is kept for the check below.
            if (Frame.Read(request.Content!.ReadAsByteArrayAsync().Result, out _) is MissionCompleteRequest end) report = end.MissionCompleteDto;
            return null;
        };
        BattleManager.InitData();
        var mode = GameDataHub.Mode;
        mode.SetMode(GameMode.MainMission, 1, isResume: false);
        mode.Handler!.EnterGame();
        BattleManager.Report!.LearnedSkillCount = 3;
        BrimwoldNetwork.DoGameEnd();
        StepUntil(() => report != null);
        using var aes = Aes.Create();
        aes.Key = Encoding.ASCII.GetBytes(BuildSettings.ReportKey);
        // Data is Base64 around AES in ECB mode, with the ASCII bytes of ReportKey as the key. The
        // 3 set above has to stand in the last field of the text.
        Assert.EndsWith("\"learnskill\":3}", Encoding.UTF8.GetString(aes.DecryptEcb(Convert.FromBase64String(report!.Data), PaddingMode.PKCS7)));
    }

    [Fact]
    public void Every_battle_counts_once_however_often_the_game_is_killed()
    {
        const int gold = 100, goldOfBattle = 10;
        var random = new Random(Seed);
        // This game stops first, because the second one works in the same folder.
        App.Stop();
        for (int battles = 0; battles < Effort.Times(200);)
        {
            using var game = SecondGame.Start(nameof(KilledPlayer), Folder);
            int seen = 0;
            var said = new List<string>();
            // Only lines of two words with a number as the second count towards the limit. For
            // others seen is taken back by one, so the kill comes after 1 to 59 counted lines.
            for (int last = random.Next(1, 60); seen < last; seen++)
            {
                string line = game.StandardOutput.ReadLine() ?? throw new InvalidOperationException($"the game ended by itself:\n{string.Join('\n', said)}");
                said.Add(line);
                if (line.Split(' ') is not [_, var count] || !int.TryParse(count, out battles)) seen--;
            }
            // A wait of up to 19 milliseconds lets the kill fall at any point of what follows the
            // line.
            Thread.Sleep(random.Next(20));
            game.Kill();
            game.WaitForExit();
        }
        Open();
        LogIn();
        Assert.False(HttpNetManager.Instance.IfHaveSyncCache);
        // Each battle is worth 10 on top of the first 100. One lost in a kill would leave 10 too
        // few, one counted twice 10 too many.
        Assert.Equal(gold + KilledPlayer.Battles * goldOfBattle, (int)LogIn().UserCurrency.Coins);
        // What a kill leaves half written is no damage.
        Assert.Empty(Directory.GetFiles(Folder, "server.db.damaged-*"));
    }
}
