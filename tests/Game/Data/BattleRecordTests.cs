/*
 * Checks when an interrupted run may be resumed, and that resetting a run clears its record, its
 * mission and its count of resumes.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class BattleRecordTests : RecordTest
{
    /// <summary>
    /// Three resumes are still allowed, the fourth is not. A hero with 0 hp in a running battle
    /// costs an error, while being outside a battle is refused silently.
    /// </summary>
    [Theory]
    [InlineData(true, 3, 50, 2, true, 0)]
    [InlineData(false, 0, 50, 2, false, 0)]
    [InlineData(true, 4, 50, 2, false, 0)]
    [InlineData(true, 0, 0, 2, false, 1)]
    public void A_run_can_be_taken_up_again_a_few_times_while_the_hero_lives(bool inBattle, int resumed, int hp, int level, bool can, int errors)
    {
        Battle.SetInBattle(inBattle);
        (Battle.PlayerRecord.Hp, Battle.PlayerRecord.Level) = (hp, level);
        for (int i = 0; i < resumed; i++) PlayerPrefsManager.Instance.AddResumeGameTimes();
        Assert.Equal(can, Battle.CanResumeBattle);
        Assert.Equal(errors, Errors.Count());
    }

    [Fact]
    public void A_new_run_forgets_the_old_one()
    {
        Battle.RecordRunStart(new() { MissionId = 4 });
        Battle.PlayerRecord.Hp = 5;
        PlayerPrefsManager.Instance.AddResumeGameTimes();
        Battle.ResetBattleData(true);
        // The restart proves that the cleared values were saved, not just changed in memory.
        Restart();
        Assert.Equal((false, 0, 0, 0), (Battle.InBattle, Battle.RunData.MissionId, Battle.PlayerRecord.Hp, PlayerPrefsManager.Instance.ResumeGameTimes));
    }
}
