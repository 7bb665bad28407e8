/*
 * Checks two widgets: a bar that counts to a new number on unscaled time, and a reward cell that
 * lets touches through once they are turned off.
 */
using Brimwold.UI;

namespace Brimwold.Toolkit.Tests;

public sealed class CountingBarTests : WidgetTest
{
    /// <summary>
    /// Five numbers in .5 s take .1 s each: the first changes at once, the fifth at .4, where the
    /// end is told, and the run is over at .5. In 2 s each would take .4, but the wait is .15,
    /// which gives .6 and .75. With nothing to count the end is told at once.
    /// </summary>
    [Theory]
    [InlineData(3, 8, 2, .6f, .75f)]
    [InlineData(8, 3, .5f, .4f, .5f)]
    [InlineData(3, 3, 2, 0, .15f)]
    public void A_count_runs_through_all_numbers_while_the_game_is_paused(int from, int to, float duration, float told, float ended)
    {
        var bar = Make("EventsTask").GetBelow<ProgressTextCtrl>()!;
        bar.current = from;
        var numbers = new List<int> { from };
        bar.OnValueChanged = (current, _) => numbers.Add(current);
        Time.Scale = 0;
        double start = Time.UnscaledNowExact, finished = -1;
        var run = bar.PlayCount(to, duration, () => finished = Time.UnscaledNowExact - start);
        while (!run.IsOver) App.Step();
        Assert.Equal(told, finished, .02);
        Assert.Equal(ended, Time.UnscaledNowExact - start, .02);
        Assert.Equal(Enumerable.Range(0, Math.Abs(to - from) + 1).Select(i => from + i * Math.Sign(to - from)), numbers);
    }

    [Fact]
    public void A_cell_that_takes_no_touches_leaves_them_to_what_lies_behind()
    {
        var cell = Make<RewardItemCtrl>("RewardNamed");
        int below = 0, told = 0;
        // This button shares the parent of the cell and is there to catch the tap that the cell
        // lets through.
        cell.Node.Parent!.Add<Button>().Clicked += () => below++;
        cell.SetData(1, 1);
        cell.OnClickAction = (_, _) => told++;
        cell.SetTouchEnable(false);
        Tap(cell.Node);
        Steps(3);
        Assert.Equal((1, 0), (below, told));
    }
}
