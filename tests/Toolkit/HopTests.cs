/*
 * Times the hop animation of a row of five items, played one after another or overlapping. Each
 * item's AnimationRoot rests at height 7, and the finish callback notes when each cycle ends. The
 * loop must run long enough for two ends, since both are read afterwards.
 */
namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class HopTests : GameTest
{
    [Theory]
    [InlineData(false, 1.2f, 1.7f)]
    [InlineData(true, .48f, .98f)]
    public void HopsInCycles(bool overlapping, float first, float cycle)
    {
        var node = Node.Asleep("row");
        node.Add<Box>();
        var items = Enumerable.Range(0, 5).Select(i =>
        {
            var item = new Node($"item {i}", node);
            item.Add<Box>();
            return new Node("AnimationRoot", item).Add<Box>().At(Align.Center, 0, 7);
        }).ToList();
        var animation = node.Add<LayoutItemsAnimation>();
        // Cleared before Release wakes the row, so that the animation starts only at the measured
        // start.
        animation.PlayOnStart = false;
        var ends = new List<float>();
        animation.OnAnimationFinishAction = () => ends.Add(Time.UnscaledNow);
        node.Release();
        Steps(1);
        float start = Time.UnscaledNow;
        if (overlapping) animation.PlayGameOver();
        else animation.Play();

        float highest = 0;
        for (int i = 0; i < 240; i++)
        {
            Steps(1);
            highest = Math.Max(highest, items[4].AnchoredPosition.Y);
            // Between the first and second end, no item may sink below its resting height or rise
            // more than 20 above it.
            if (ends.Count == 1) Assert.All(items, item => Assert.InRange(item.AnchoredPosition.Y, 7, 27));
        }
        Assert.InRange(highest, 15, 27);
        Assert.Equal(first, ends[0] - start, .05f);
        Assert.Equal(cycle, ends[1] - ends[0], .06f);
    }
}
