/*
 * Follows the player's records from a change in memory to the files and back. A change marks a
 * record dirty, running steps save it unless the game is paused, and closing saves what is left.
 * Restart closes and opens the game on the same folder; the tests of damage call Close and Open
 * themselves, to spoil files while no game holds them.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class DataCenterTests : RecordTest
{
    /// <summary>So long after a change it is saved.</summary>
    const int SaveSteps = 20;

    [Fact]
    public void The_first_start_has_new_records_and_no_files()
    {
        Assert.Equal((1, 1, 30, 30, 1), (User.Chapter.GetCurrentChapterId(), User.Chapter.GetSelectedMission(), User.Info.Power, User.Info.MaxPower, User.Info.Level));
        Assert.False(Battle.CanResumeBattle);
        Assert.Empty(Errors);
        // Untouched new records are not dirty, so not even the folder is made.
        Assert.False(Directory.Exists(Path.Combine(Folder, "Save")));
    }

    [Fact]
    public void A_change_is_saved_soon_but_not_during_a_pause()
    {
        GameModules.SetPause(true);
        GameModules.SetPause(true);
        User.SetGold(5);
        Steps(SaveSteps);
        // Pauses are counted: of two, one is still open here, so the change stays unsaved.
        GameModules.SetPause(false);
        Steps(SaveSteps);
        Assert.True(User.isDirty);
        GameModules.SetPause(false);
        // One more end than there were pauses. The count must stop at 0, or the next pause would
        // merely bring it back to 0 and the game would run on.
        GameModules.SetPause(false);
        GameModules.SetPause(true);
        Assert.True(GameModules.IsPaused);
        GameModules.ClearPause();
        Steps(SaveSteps);
        Assert.False(User.isDirty);
        // The flag can be cleared before the file is there, hence the wait.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(FileOf("user_v1")), 60_000));
    }

    [Fact]
    public void Everything_saved_comes_back_and_the_end_saves_the_last_changes()
    {
        User.Account.DeviceId = "device";
        User.Account.SetTransId(ulong.MaxValue);
        User.SetTotalRechargeAmount(6.5);
        User.Items.Items.Add(new(3, 70) { RowId = 9 });
        User.Chapter.SetFromUserMission(new() { MissionId = 4, TalentDropItemRefreshTM = 7, DropEquipIds = { 101, 102 }, ChallengeRecords = { [1] = 2 } });
        Battle.RecordRunStart(new() { MissionId = 4, DailyEntry = new() { ConfigId = 1, MissionId = 4001 } });
        Battle.PlayerRecord.SkillIds = [11, 12];
        Battle.PlayerRecord.Exp = 1.5f;
        Restart();
        Assert.Equal(("device", ulong.MaxValue, 6.5), (User.Account.DeviceId, User.Account.TransId, User.Info.TotalRecharge));
        Assert.Equal((9ul, 3, 70), User.Items.Items.Select(item => (item.RowId, item.ItemId, item.Count)).Single());
        Assert.Equal(4, User.Chapter.CurrentChapterId);
        Assert.Equal([101, 102], User.Chapter.SnapshotDropEquipIds);
        // These are not kept over a restart, unlike the dropped equipment taken from the same
        // mission.
        Assert.Empty(User.Chapter.ChallengeRecords);
        Assert.Equal(4001, Battle.RunData.DailyEntry!.MissionId);
        Assert.Equal([11, 12], Battle.PlayerRecord.SkillIds);
        Assert.Equal(1.5f, Battle.PlayerRecord.Exp);
        Assert.Empty(Errors);
        // No step runs between this change and the restart, so it is the closing that saves it.
        User.SetGold(8);
        Restart();
        Assert.Equal(8, User.Info.Gold);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(160)]
    [InlineData(161)]
    public void A_damaged_record_is_set_aside_and_the_last_good_copy_goes_on(int length)
    {
        User.SetGold(5);
        Battle.CheckData = "run";
        Battle.SetDirty();
        Restart();
        Close();
        string path = FileOf("user_v1");
        // Sets the length of the main file and leaves its copy alone, so that gold 5 can come back
        // from the copy. The battle record is untouched and must load as usual.
        using (var file = File.OpenWrite(path)) file.SetLength(length);
        Logged = [];
        Open();
        Assert.Equal((5, "run"), (User.Info.Gold, Battle.CheckData));
        string error = Assert.Single(Errors);
        Assert.Contains("Local Data Load Failed! user_v1: ", error);
        Assert.Contains(path + ".damaged", error);
        // The damaged file is moved aside with its content, not deleted.
        Assert.Equal(length, new FileInfo(path + ".damaged").Length);
        Restart();
        // A second start without errors shows that a readable record stands in its place again.
        Assert.Equal(5, User.Info.Gold);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_record_of_which_nothing_can_be_read_begins_anew()
    {
        User.SetGold(5);
        Restart();
        Close();
        foreach (string path in new[] { FileOf("user_v1"), FileOf("user_v1_copy") })
        {
            File.Delete(path);
            // A folder under the file's name can be neither read nor overwritten as a file. With
            // the copy blocked as well, gold starts at 0, and the next save must still get
            // through.
            Directory.CreateDirectory(path);
        }
        Open();
        Assert.Equal(0, User.Info.Gold);
        User.SetGold(6);
        Restart();
        Assert.Equal(6, User.Info.Gold);
    }

    [Fact]
    public void A_save_that_is_taken_back_does_not_happen()
    {
        Battle.SetInBattle(true);
        Battle.SetInBattle(true);
        // Entering a battle, even twice, leaves nothing to save; leaving it does.
        Assert.False(Battle.isDirty);
        Battle.SetInBattle(false);
        Assert.True(Battle.isDirty);
    }
}
