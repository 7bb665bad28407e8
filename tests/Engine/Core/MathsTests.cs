/*
 * Checks the small number helpers at their edges: vectors of no length, reversed limits, angles
 * across the full circle and steps that would overshoot.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

public sealed class MathsTests
{
    [Fact]
    public void NothingHasNoDirection()
    {
        Assert.Equal(Vector3.Zero, Vector3.Zero.Normalized());
        // The square of 1e-30 is too small for a float and becomes 0, so this counts as no length.
        Assert.Equal(Vector2.Zero, new Vector2(1e-30f, 0).Normalized());
        Assert.Equal(new Vector2(.6f, -.8f), new Vector2(3, -4).Normalized());
    }

    /// <summary>
    /// With min above max nothing is thrown, and min is tested first: -3 gives 0, while 0 passes
    /// min and then gives -1.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 10, 5), InlineData(-5, 0, 10, 0), InlineData(15, 0, 10, 10)]
    [InlineData(0, 0, -1, -1), InlineData(-3, 0, -1, 0)]
    public void ClampNeverFails(int value, int min, int max, int expected) => Assert.Equal(expected, Maths.Clamp(value, min, max));

    /// <summary>
    /// Results are not wrapped: from 350 to 10 ends at 370. A half turn goes the positive way, even
    /// towards -180.
    /// </summary>
    [Theory]
    [InlineData(10, 350, -20), InlineData(350, 10, 20), InlineData(0, 180, 180), InlineData(0, -180, 180), InlineData(-720, 90, 90)]
    public void AnglesTurnTheShortWay(float from, float to, float turn)
    {
        Assert.Equal(turn, Maths.TurnBetween(from, to));
        Assert.Equal(from + MathF.Sign(turn) * 15, Maths.TurnTowards(from, to, 15));
        Assert.Equal(from + turn, Maths.TurnTowards(from, to, 200));
    }

    [Fact]
    public void MovesTowardsButNotBeyond()
    {
        Assert.Equal((3f, 0f, 5f), (Maths.Towards(5, 0, 2), Maths.Towards(1, 0, 2), Maths.Towards(5, 5, 1)));
    }
}
