/*
 * Checks the rules of the user record: recovery of vitality, level and experience, gold, and which
 * chapters and challenges are open. The tables hold three levels, four chapters and three
 * challenges, and the expected limits come from those rows. The tests change the record through
 * its setters or a mission message and then read back both the record and the rules built on it.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class UserTests : RecordTest
{
    protected override void FillTables()
    {
        Fill(CsvAssistant.GetLevelCsv(), new { id = 1, exp = 10 }, new { id = 2, exp = 20 }, new { id = 3, exp = 30 });
        Fill(CsvAssistant.GetMissionCsv(), new { ID = 1 }, new { ID = 2 }, new { ID = 3 }, new { ID = 4 }, new { ID = 3001 });
        Fill(CsvAssistant.GetchallengeCsv(), new { ChallengeID = 7, MissionID = 2, Level = 3, unlock = "1|3" }, new { ChallengeID = 8, unlock = "2|7" }, new { ChallengeID = 9, unlock = "5|0" });
    }

    /// <summary>
    /// One point returns every 1200 seconds up to 30. After 2500 seconds two points are due: the
    /// timestamp moves by 2400 and the next point is 1200 - 100 = 1100 away. At 30 the timestamp
    /// stays. If the clock lies before the timestamp, the timestamp goes back to it and a full 1200
    /// begins.
    /// </summary>
    [Theory]
    [InlineData(10, 2500, true, 12, 2400, 1100)]
    [InlineData(29, 9999, true, 30, 9600, 801)]
    [InlineData(30, 2500, false, 30, 0, 0)]
    [InlineData(10, 1199, false, 10, 0, 1)]
    [InlineData(10, -2400, false, 10, -2400, 1200)]
    public void Vitality_comes_back_with_the_time(int power, int passed, bool changed, int expected, int moved, int next)
    {
        User.SetPower(power);
        User.SetPowerTimestamp(5000);
        Assert.Equal(changed, User.TryRecoverPower(5000 + passed, out int now, out _, out long timestamp, out int secondsToNext, true));
        Assert.Equal((expected, 5000L + moved, next), (now, timestamp, secondsToNext));
        Assert.Equal((now, timestamp), (User.Info.Power, User.Info.PowerTimestamp));
    }

    /// <summary>
    /// Levels are held within 1 to 3. The total sums the needs of the levels passed, so level 3
    /// with 5 is 10 + 20 + 5 = 35, and the total leads back to the same pair.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 0)]
    [InlineData(1, 1, 5, 5)]
    [InlineData(3, 3, 5, 35)]
    [InlineData(9, 3, 5, 35)]
    public void A_level_is_one_of_the_table_and_counts_as_experience(int level, int stored, int exp, int total)
    {
        User.SetLevel(level);
        User.SetExp(exp);
        Assert.Equal((stored, total), (User.Info.Level, User.Info.GetTotalExp()));
        User.Info.GetLevelByTotalExp(total, out int back, out int rest);
        Assert.Equal((stored, exp), (back, rest));
    }

    [Fact]
    public void A_change_of_gold_is_told_once_and_debts_are_refused()
    {
        var told = new List<int>();
        QevGame.Event.AddReceiver(EventType.Main_Currency_SetGold, change => told.Add(change.GetInt(0)));
        Assert.True(User.AddGold(5));
        // The amount is already 5, so no event follows. The debt below would give -1; it is
        // refused and not told either.
        User.SetGold(5);
        Assert.False(User.AddGold(-6));
        Assert.Equal([5], told);
    }

    [Fact]
    public void Nobody_chooses_a_chapter_that_is_not_open()
    {
        // Mission 3001 does not count as a chapter, so the limit is 4. A choice is cut to the
        // current chapter, and that in turn to this limit.
        Assert.Equal(4, User.Chapter.MaxChapterLimit);
        User.Chapter.SetCurrentChapterId(3);
        ChapterRules.SetSelectedMission(9);
        Assert.Equal(3, ChapterRules.GetSelectedMission());
        User.Chapter.SetCurrentChapterId(9);
        ChapterRules.SetSelectedMission(9);
        Assert.Equal(4, ChapterRules.GetSelectedMission());
    }

    [Fact]
    public void Challenges_open_by_chapters_and_by_other_challenges()
    {
        // Challenge 7 needs chapter 3 passed, so being in chapter 3 is not enough. Challenge 8
        // needs challenge 7, which is level 3 of mission 2 and thus bit 3 of that record; bit 2
        // does not open it.
        User.Chapter.SetFromUserMission(new() { MissionId = 3, ChallengeRecords = { [2] = 1 << 2 } });
        Assert.Equal((false, false), (Challenge.IsUnlock(7), Challenge.IsUnlock(8)));
        User.Chapter.SetFromUserMission(new() { MissionId = 4, ChallengeRecords = { [2] = 1 << 3 } });
        Assert.Equal((true, true), (Challenge.IsUnlock(7), Challenge.IsUnlock(8)));
        Assert.False(Challenge.IsFinished(100));
        Assert.Empty(Errors);
        // The first number of this unlock rule is 5, a kind the rules do not know: the challenge
        // stays closed and one error is logged. It comes last because the log must be empty
        // before.
        Assert.False(Challenge.IsUnlock(9));
        Assert.Single(Errors);
    }
}
