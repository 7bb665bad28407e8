namespace Brimwold.Game.Tests;

/// <summary>Changes its records in every frame and tells each number that it has saved, until it is killed.</summary>
[Collection("Game")]
public sealed class KilledGame() : RecordTest(SecondGame.Folder)
{
    [Fact(Explicit = true)]
    public void Play()
    {
        for (int i = User.Info.Gold + 1; Time.UnscaledNow < 60; i++)
        {
            User.SetGold(i);
            ItemInventory.AddItemCount(i % 100, 1);
            Battle.Counters.KillCount = i;
            Battle.SetDirty();
            App.Step();
            if (!User.isDirty) Console.WriteLine(i);
            Thread.Sleep(16);
        }
    }
}
