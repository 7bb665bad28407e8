/*
 * Counts the calls of two UI callbacks and one battle event over single steps, before, during and
 * after a pause.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class UpdaterTests : GameTest
{
    [Fact]
    public void A_pause_stops_all_but_those_that_ignore_the_time()
    {
        int scaled = 0, unscaled = 0, battle = 0;
        Action<float> count = _ => scaled++;
        Updater.RemoveUpdateUI(count);
        Assert.DoesNotContain(Scene.Roots, root => root.Name == "updater");
        Updater.AddUpdateUI(count, false);
        // The same delegate added twice is called twice a step.
        Updater.AddUpdateUI(count, false);
        Updater.AddUpdateUI(_ => unscaled++, true);
        UpdateManager.Instance.UpdateEvent += _ => battle++;
        Steps(1);
        Assert.Equal((2, 1, 1), (scaled, unscaled, battle));

        GameModules.SetPause(true);
        Steps(1);
        Assert.Equal((2, 2, 2), (scaled, unscaled, battle));

        GameModules.SetPause(false);
        // Removal takes away one of the two entries, so scaled grows by one, from 2 to 3.
        Updater.RemoveUpdateUI(count);
        Steps(1);
        Assert.Equal((3, 3, 3), (scaled, unscaled, battle));
    }
}
