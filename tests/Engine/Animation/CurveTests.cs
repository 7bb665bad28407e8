namespace Brimwold.Engine.Tests;

public sealed class CurveTests
{
    [Theory]
    // Smooth, flat at both ends, held outside of the keys.
    [InlineData("0 0, 1 1", -1, 0), InlineData("0 0, 1 1", .25f, .15625f), InlineData("0 0, 1 1", .5f, .5f), InlineData("0 0, 1 1", 3, 1)]
    // Runs on through a key on its way, flat where the value turns.
    [InlineData("0 0, 1 1, 2 2", 1.01f, 1.01f), InlineData("0 0, 1 1, 2 0", 1.01f, 1)]
    // With slopes it leaves and arrives as they say, overshooting if need be.
    [InlineData("0 0 0 1, 1 1 1 0", .3f, .3f), InlineData("0 0 0 4, 1 1 -4 0", .5f, 1.5f)]
    [InlineData("5 7", 0, 7)]
    public void RunsThroughItsKeys(string text, float time, float value)
    {
        Assert.True(Curve.TryParse(text, out var curve));
        Assert.Equal(value, curve.At(time), .001f);
    }

    [Theory]
    [InlineData(""), InlineData("0"), InlineData("0 0, 1"), InlineData("0 0 0, 1 1 1"), InlineData("0 x, 1 1"), InlineData("1 0, 0 1"), InlineData("0 0, 1 NaN")]
    public void RefusesWhatIsNoCurve(string text)
    {
        Assert.False(Curve.TryParse(text, out var curve));
        Assert.Equal(0, curve.At(1));
    }
}
