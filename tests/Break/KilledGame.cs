namespace Brimwold.Game.Tests;

/// <summary>Changes its records in every frame and tells each number that is on the disk, until it is killed.</summary>
sealed class KilledGame(string folder) : RecordTest(folder)
{
    public void Play()
    {
        int saved = 0;
        for (int i = User.Info.Gold + 1; Time.UnscaledNow < 60; i++)
        {
            User.SetGold(i);
            ItemInventory.AddItemCount(i % 100, 1);
            Battle.Counters.KillCount = i;
            Battle.SetDirty();
            App.Step();
            Thread.Sleep(16);
            if (!User.isDirty) saved = i;
            if (saved == 0 || !FileMgr.Instance.IsWritten) continue;
            Console.WriteLine(saved);
            saved = 0;
        }
    }
}
