/*
 * Plays the seven-day carnival through against the test server and compares the game's state with
 * the server's after each claim. The long test moves the server clock on by a day, logs in, sets
 * up that evening's player, fights, refreshes and claims until nothing is left. Two shorter tests
 * cover how the carnival begins after the first victory and what a failed request leaves behind.
 * The order matters: the clock moves before the login, and Refresh comes before the claims, which
 * read the carnival's local data.
 */
using Proto.Common;
using Proto.SevenDayTask;

namespace Brimwold.Game.Tests;

/// <summary>The carnival against the server that counts it.</summary>
[Collection("Game")]
public sealed class CarnivalTests : NetTest
{
    /// <summary>
    /// A worn piece has the id PlainPiece + part * PartStep + quality, so part 1 of quality 3 is
    /// 3000400 + 10000 + 3 = 3010403.
    /// </summary>
    const int Day = 86_400, RunsADay = 4, PiecesWorn = 6, PlainPiece = 3000400, PartStep = 10_000;

    /// <summary>Where somebody stands in the evening who plays forty minutes a day and pays nothing. The best piece is of that quality and level.</summary>
    static readonly (bool Wins, int KillsInARun, uint Level, uint Talents, uint BigTalents, uint Quality, uint PieceLevel, uint WornQuality, uint WornLevel, uint Gold, uint Diamonds, uint Boxes)[] Evenings =
    [
        (true, 830, 4, 12, 1, 3, 4, 1, 2, 5_500, 300, 12),
        (true, 880, 7, 21, 3, 3, 8, 2, 3, 16_300, 600, 23),
        (true, 810, 9, 27, 4, 4, 9, 2, 5, 30_000, 900, 33),
        (false, 900, 11, 33, 4, 4, 12, 2, 7, 44_500, 900, 41),
        (true, 900, 13, 39, 5, 4, 14, 3, 8, 59_900, 1_200, 48),
        (false, 910, 14, 42, 6, 4, 15, 3, 9, 75_200, 1_200, 57),
        (false, 990, 15, 45, 6, 4, 17, 3, 10, 91_800, 1_500, 65),
    ];

    static CarnivalManager Carnival => CarnivalManager.Instance;

    public CarnivalTests() => GameTemplates.Register();

    [Fact]
    public void A_week_of_forty_minutes_a_day_wins_every_prize_and_game_and_server_always_agree()
    {
        LogIn();
        Assert.False(Carnival.IsCarnivalOpen());
        for (int day = 0; day < Evenings.Length; day++)
        {
            // Day 0 keeps the clock as it is and day 6 shifts it by 518400 seconds. The login
            // after it lets the game start from the new time.
            Server.Switches.ClockShift = day * Day;
            LogIn();
            Play(day);
            Refresh();
            Assert.Equal((day + 1, false), (Carnival.CurrentDay, Carnival.IsTaskPhaseOver()));
            ClaimAll();
            Assert.False(Carnival.HasRedDot());
        }
        Assert.All(Carnival.ActiveRewards, reward => Assert.True(Carnival.IsActiveRewardClaimed(reward.Id), $"{Carnival.ActivePoints} of {reward.NeedActive} points"));
        // ClaimAll chooses the gift with index 1, which is the entry looked up here. Play empties
        // the equipment every evening, so the piece has to come from claims made after the last
        // one.
        Assert.Contains(EquipManager.Instance.Equips.Values, piece => piece.EquipID == CsvAssistant.GetSelectGiftCsv().GetTable()[0].reward[1][0]);

        // Seven days on, the tasks have ended but the carnival is still open for claims; nine days
        // on, it is over.
        Server.Switches.ClockShift = 7 * Day;
        LogIn();
        Assert.Equal((true, true, false), (Carnival.IsCarnivalOpen(), Carnival.IsTaskPhaseOver(), Carnival.IsCarnivalOver()));
        Server.Switches.ClockShift = 9 * Day;
        LogIn();
        Assert.Equal((false, true), (Carnival.IsCarnivalOpen(), Carnival.IsCarnivalOver()));
    }

    [Fact]
    public void It_begins_as_soon_as_the_main_screen_tells_of_the_first_victory()
    {
        LogIn();
        SystemUnlockStateManager.Instance.InitUnlockEntries();
        Fight(win: true, () => User.Chapter.SetChapterCleared(true));
        // The victory has to have moved the player to chapter 2 before the main screen opens.
        StepUntil(() => User.Chapter.GetCurrentChapterId() == 2);
        // A new level would be told before.
        User.Info.SetLevelUpStartLevel(0);
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        Assert.True(QevGame.UI.TryGetUI(WindowID.MainUIPanel, out var screen));
        var button = screen.Node.AllBelow<MainUICarnivalBtnCtrl>(inactive: true).Single();
        // The button starts hidden although the chapter is already won, and appears while the game
        // runs on.
        Assert.False(button.Node.Active);
        StepUntil(() => button.Node.Active);
        Assert.Equal((1, true), (Carnival.CurrentDay, button.TimeCountDown.TimeText.Value != ""));
        // He has come today, and passed a chapter.
        Assert.Equal(1, button.RedNode.Value);
    }

    [Fact]
    public void A_lost_refresh_leaves_it_where_it_is_and_the_next_one_tries_again()
    {
        Prepare(player => player.Mission.MissionId = 2);
        // From here every request fails, until Way returns null again and lets them through.
        Way = _ => throw new HttpRequestException("no way");
        bool failed = false;
        Carnival.RequestCarnivalGetInfo(() => { }, _ => failed = true);
        StepUntil(() => failed);
        // A failed refresh keeps the data from the login, so the carnival still counts as open.
        Assert.Equal((CarnivalState.ConnectFailed, true, false), (Carnival.State, Carnival.IsCarnivalOpen(), Carnival.IsCarnivalOver()));
        Way = _ => null;
        Refresh();
        Assert.Equal(CarnivalState.On, Carnival.State);
        // Somebody else has none, and what he cannot fetch is not there.
        Carnival.SetSevenDayData(null);
        Way = _ => throw new HttpRequestException("no way");
        failed = false;
        // Without earlier data the same failure ends in Off, not in ConnectFailed. The success
        // callback may be null here because it is not reached.
        Carnival.RequestCarnivalGetInfo(null, _ => failed = true);
        StepUntil(() => failed);
        Assert.Equal((CarnivalState.Off, false), (Carnival.State, Carnival.IsCarnivalOpen()));
    }

    /// <summary>
    /// Puts the player on the server into the state of that evening, logs in so that the game takes
    /// it over, and then fights the day's runs.
    /// </summary>
    void Play(int day)
    {
        var evening = Evenings[day];
        Change(player =>
        {
            (player.Level.Level, player.TalentOrdinary, player.TalentAdvanced) = (evening.Level, 1000 + evening.Talents, 2000 + evening.BigTalents);
            player.Life.Value = 30;
            // The pieces below take the row ids 1 to 6, so the last id given out must not be lower
            // than that.
            player.LastRowId = Math.Max(player.LastRowId, PiecesWorn);
            player.Equipment.Clear();
            player.Worn.Clear();
            for (uint part = 1; part <= PiecesWorn; part++)
            {
                // Part 1 is the best piece of the evening; the other five share the lower quality
                // and level.
                var (quality, level) = part == 1 ? (evening.Quality, evening.PieceLevel) : (evening.WornQuality, evening.WornLevel);
                player.Equipment.Add(new EquipmentDto { RowId = part, EquipId = PlainPiece + part * PartStep + quality, Level = level });
                player.Worn.Add(part);
            }
            // The counters are overwritten, not added to, so the table holds totals since the
            // start: gold goes from 5500 on the first evening to 91800 on the last.
            foreach (var (type, count) in new[] { (CarnivalTaskType.eCoinCost, evening.Gold), (CarnivalTaskType.eDiamondCost, evening.Diamonds), (CarnivalTaskType.eDiamondBoxOpened, evening.Boxes) })
                player.Counters[(uint)type] = count;
        });
        LogIn();
        // At most the first run of an evening is won, the other three are lost. The kill count is
        // set for each run in the callback.
        for (int run = 0; run < RunsADay; run++) Fight(win: evening.Wins && run == 0, () => GameDataHub.Mode.GameOverResult.KillCount = evening.KillsInARun);
    }

    static void ClaimAll()
    {
        // The search starts anew after every claim, since a claim changes the tasks' state. Days
        // that have not come yet are left out, and the loop ends when no task is claimable.
        while (Carnival.TaskDic.Where(day => day.Key <= Carnival.CurrentDay).SelectMany(day => day.Value.Tasks).FirstOrDefault(task => task.IsClaimable) is { } task)
        {
            Do<SevenDayTaskRewardResponse>((done, failed) => Carnival.RequestGetCarnivalTaskReward(task.Id, done, failed));
            AssertSame();
        }
        while (Carnival.IfActiveRewardCanGet())
        {
            // Takes the first unclaimed prize in the list, which relies on the list running from
            // the fewest points needed to the most.
            var next = Carnival.ActiveRewards.First(reward => !Carnival.IsActiveRewardClaimed(reward.Id));
            Do<SevenDayTaskActiveRewardResponse>((done, failed) => Carnival.RequestGetCarnivalActiveReward(next.Id, next.IsChooseReward ? 1 : 0, done, failed));
            AssertSame();
        }
    }

    static void Refresh()
    {
        // Waits until the carnival has taken in the answer; an error fails the test at once.
        bool done = false;
        Carnival.RequestCarnivalGetInfo(() => done = true, error => Assert.Fail($"{error}"));
        StepUntil(() => done);
    }

    /// <summary>
    /// Asks the server for its own account and compares points, claimed prizes, day and tasks with
    /// what the game holds. Both task lists are sorted by id, so their order does not matter.
    /// </summary>
    static void AssertSame()
    {
        SevenDayDto? server = null;
        NetworkManager.RequestGetSevenDayInfo(dto => server = dto, error => Assert.Fail($"{error}"));
        StepUntil(() => server != null);
        Assert.Equal((server!.Active, server.ActiveLog, server.Days), ((uint)Carnival.ActivePoints, (ulong)Carnival.ActiveLog, (uint)Carnival.CurrentDay));
        var tasks = Carnival.TaskDic.Values.SelectMany(day => day.Tasks).OrderBy(task => task.Id);
        Assert.Equal(server.Tasks.OrderBy(task => task.Id).Select(task => (task.Id, task.IsFinish, task.IsReceive)), tasks.Select(task => ((uint)task.Id, task.IsFinish, task.IsReceive)));
        // For tasks with IsBoolProgress the server's number stands on both sides, so the progress
        // of the counted tasks alone is compared.
        Assert.Equal(server.Tasks.OrderBy(task => task.Id).Select(task => task.Process), tasks.Select(task => task.IsBoolProgress ? server.Tasks.Single(dto => dto.Id == task.Id).Process : task.Progress));
    }
}
