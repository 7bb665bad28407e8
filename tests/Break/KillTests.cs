/*
 * Starts KilledGame in a second process, kills it after one to two seconds of saving, then opens
 * its folder here. Gold and kill count must reach at least the last number it printed; they may be
 * higher, because a save can reach the disk just before its line is told.
 */
using System.Collections.Concurrent;

namespace Brimwold.Game.Tests;

/// <summary>Kills a game again and again while it changes its records.</summary>
[Collection("Game")]
public sealed class KillTests : RecordTest
{
    [Fact]
    public void A_kill_loses_nothing_that_was_saved()
    {
        var random = new Random(Seed);
        for (int i = 0; i < Effort.Times(2); i++)
        {
            // The folder is closed here before the second process plays in it.
            Close();
            int saved = PlayAndKill(random.Next(1000, 2000));
            Open();
            Assert.Empty(Errors);
            Assert.InRange(User.Info.Gold, saved, int.MaxValue);
            Assert.InRange(Battle.Counters.KillCount, saved, int.MaxValue);
        }
    }

    /// <returns>The last number that was saved.</returns>
    int PlayAndKill(int milliseconds)
    {
        using var game = SecondGame.Start(nameof(KilledGame), Folder);
        var saved = new ConcurrentQueue<int>();
        game.OutputDataReceived += (_, line) =>
        {
            if (int.TryParse(line.Data, out int number)) saved.Enqueue(number);
        };
        game.BeginOutputReadLine();
        Assert.True(SpinWait.SpinUntil(() => !saved.IsEmpty || game.HasExited, 60_000) && !game.HasExited, "the game does not save");
        Thread.Sleep(milliseconds);
        game.Kill();
        // Without a time limit this also waits for the redirected output to end, so Last sees the
        // final number.
        game.WaitForExit();
        return saved.Last();
    }
}
