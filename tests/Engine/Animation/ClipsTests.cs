/*
 * Reads short animation texts and checks the values their curves give, then the one problem told
 * for each kind of wrong line. Each wrong text is followed by a sound Idle clip, which must still
 * be read.
 */
namespace Brimwold.Engine.Tests;

public sealed class ClipsTests
{
    /// <summary>
    /// At 0.1 the first row is on its way from a flat start to a slope of 50 at 0.2: 5 - 0.2 / 8 *
    /// 50 = 3.75. The bar in the last row holds 1 until the jump at 0.5.
    /// </summary>
    [Theory]
    // Runs through what lies on the way and is flat where the value turns and at the ends.
    [InlineData("1", "0 0, 0.2 10, 0.4 20, 0.6 0", .1f, 3.75f, .2f, 10, .3f, 16.25f, .5f, 10)]
    // A loop whose ends agree runs on through the seam, also when its keys lie outside of it.
    [InlineData("0.4 loop", "-0.2 8, 0.2 -8, 0.6 8", 0, 0, .1f, -5.5f, .5f, 5.5f, .2f, -8)]
    [InlineData("1", "0 1, 0.3 1|, 0.5 0", -1, 1, .49f, 1, .5f, 0, .9f, 0)]
    public void A_value_runs_smoothly_through_its_keys(string head, string keys, float t0, float v0, float t1, float v1, float t2, float v2, float t3, float v3)
    {
        var curve = Clips.Read($"Move {head}\n  hip y {keys}", "a.anim").All[0].Moves[0].Curve;
        foreach (var (time, value) in new[] { (t0, v0), (t1, v1), (t2, v2), (t3, v3) }) Assert.Equal(value, curve.At(time), .001f);
    }

    [Theory]
    [InlineData("  hip y 0 0", 10, "keys before the first animation")]
    [InlineData("Move fast", 10, "\"fast\" is no number")]
    [InlineData("Move 1 looop", 10, "\"looop\" in place of \"loop\" or \"adds\"")]
    [InlineData("Move 1\n  hip up 0 0", 11, "\"up\" is no channel (x y r sx sy a)")]
    [InlineData("Move 1\n  hip y 0 0, 0.5", 11, "a number is missing")]
    [InlineData("Move 1\n  hip y 0 0, 0.5 1, 0.5 2", 11, "the key at 0.5 does not come after the one before")]
    [InlineData("Move 1\n  hat y 0 0", 11, "there is no \"hat\" to move")]
    [InlineData("Move 1\n  hip y 0 0\n  hip y 0 1", 12, "\"hip y\" has keys already")]
    [InlineData("Move 1\n  event 0.5", 11, "the event has no name")]
    [InlineData("Move 1\nMove 2", 11, "a second animation \"Move\"")]
    public void A_wrong_line_is_told_and_left_out(string text, int line, string reason)
    {
        var told = new List<Problem>();
        // Lines count from 10, so a bad second line is told as 11; "hat" is refused because the
        // targets name only "hip".
        var clips = Clips.Read(text + "\nIdle 1 # breathes\n  hip y 0 0, 0.5 1", "a.anim", firstLine: 10, targets: ["hip"], told.Add);

        Assert.Equal($"a.anim:{line}: {reason}", Assert.Single(told).ToString());
        Assert.Equal(1, clips.Find("Idle")!.Moves[0].Curve.At(.5f));
    }
}
