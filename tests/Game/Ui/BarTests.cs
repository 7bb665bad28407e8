/*
 * Sets values on three kinds of bars made from templates and reads back text, fill and position.
 * No frames are stepped, so each setter has to show its result at once.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

public sealed class BarTests : WidgetTest
{
    [Theory]
    [InlineData(3, "3/10", .3f)]
    [InlineData(12, "12/10", 1)]
    [InlineData(-3, "-3/10", 0)]
    public void A_count_beyond_the_bar_is_told_as_it_is(int count, string text, float filled)
    {
        var bar = Make("EventsTask").GetBelow<ProgressTextCtrl>()!;
        bar.current = count;
        // A maximum of 0 leaves the 10 in force. So 12 is written as 12/10 while the fill stops at
        // 1, and -3 as -3/10 with a fill of 0.
        bar.max = 0;
        Assert.Equal((text, filled), (bar.Text!.Value, bar.Fill!.Amount));
    }

    [Theory]
    [InlineData(7, 3, 1)]
    [InlineData(0, 0, 1)]
    [InlineData(1, 4, .25f)]
    public void A_bar_without_a_maximum_is_full(int current, int max, float filled)
    {
        // 7 of 3 is held at 1, 1 of 4 gives .25, and 0 of 0 counts as full instead of being
        // divided.
        var bar = Make<ProgressbarCtrl>("BarFill");
        (bar.MaxValue, bar.CurrentValue) = (max, current);
        Assert.Equal((filled, filled), (bar.CurrentPercent, bar.FillImageSlicedFilled!.Amount));
    }

    [Fact]
    public void What_rides_on_a_bar_stands_at_the_end_of_its_fill()
    {
        var bar = Make<ProgressCtrl>("Bar");
        bar.PercentRoot = new Node("rider", bar.Node);
        float left = bar.fg!.Node.Position.X;
        bar.SetValue(.5f);
        // The rider stands at the left edge plus the filled part of the width, here half of it.
        Assert.Equal(left + bar.fg.Node.Box!.Width / 2, bar.PercentRoot.Position.X, .01);
        bar.SetValue(1.3f);
        Assert.Equal((1, 1), (bar.Percent, bar.fg.Amount));
    }
}
