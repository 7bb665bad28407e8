/*
 * Counts how often each kind of update callback runs in a step, while the game runs, while it is
 * paused and after the updater is taken down. The counters are never reset, so each check adds to
 * the one before.
 */
namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class UpdaterCallTests : GameTest
{
    [Fact]
    public void A_pause_stops_all_but_those_that_ignore_the_time()
    {
        int scaled = 0, unscaled = 0, late = 0, battle = 0;
        Action<float> count = _ => scaled++;
        Updater.RemoveUpdate("none", count);
        // Removing from an updater that was never used must not create its node.
        Assert.DoesNotContain(Scene.Roots, root => root.Name == "updater");
        Updater.AddUpdate("a", count, false);
        Updater.AddUpdate("b", count, false);
        Updater.AddUpdate("c", _ => unscaled++, true);
        Updater.AddLateUpdate(() => late++);
        UpdateManager.Instance.UpdateEvent += _ => battle++;
        Steps(1);
        // The same delegate stands under two tags and runs once for each, hence 2.
        Assert.Equal((2, 1, 1, 1), (scaled, unscaled, late, battle));

        GameModules.SetPause(true);
        Steps(1);
        Assert.Equal((2, 2, 1, 2), (scaled, unscaled, late, battle));

        GameModules.SetPause(false);
        Updater.RemoveUpdate("a", count);
        Steps(1);
        // Only tag "a" is gone; "b" still holds the same delegate and adds one.
        Assert.Equal((3, 3, 2, 3), (scaled, unscaled, late, battle));

        Updater.UpdaterDeinit();
        Steps(1);
        Assert.Equal((3, 3, 2), (scaled, unscaled, late));
        Updater.AddUpdate("a", count, false);
        Steps(1);
        // After being taken down, the updater starts anew with the next callback added, and "b"
        // does not come back.
        Assert.Equal(4, scaled);
    }
}
