/*
 * Pins down the angle and rounding helpers at their edges, where callers could easily expect
 * something else. Inputs that are logged as errors still return a value, so those tests check
 * both.
 */
using System.Numerics;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class AngleTests : GameTest
{
    /// <summary>
    /// From 350 to 10 it is 20 degrees through zero: a step of 5 gives 355, and one of 30 stops at
    /// 10.
    /// </summary>
    [Theory]
    [InlineData(350, 10, 5, 355), InlineData(350, 10, 30, 10), InlineData(10, 350, 5, 5), InlineData(0, 90, 100, 90)]
    public void Turns_take_the_shorter_way(float from, float to, float most, float result)
    {
        Assert.Equal(result, MathQev.MoveTowardsAngle(from, to, most), .001f);
        Assert.Equal(MathQev.GetAngleBetween(from, to), MathQev.GetAngleBetween(to, from), .001f);
    }

    /// <summary>
    /// The outer bullets lie half the width to each side, and a single one flies straight. A width
    /// over 360 is logged but still used; a negative one counts as 0.
    /// </summary>
    [Theory]
    [InlineData(1, 60, "0"), InlineData(3, 60, "-30 0 30"), InlineData(2, 400, "-200 200"), InlineData(2, -1, "0 0")]
    public void Bullets_spread_evenly(int count, float width, string angles)
    {
        Assert.Equal(angles, string.Join(" ", Enumerable.Range(0, count).Select(i => MathQev.GetBulletAngle(i, count, width))));
        Assert.Equal(width > 360, Logged.Count > 0);
    }

    [Fact]
    public void Sectors_leave_out_their_edge()
    {
        // The axes are 90 degrees apart, exactly half of 180, and the edge is outside; 181 reaches
        // 90.5.
        Assert.False(MathQev.IsOnSector(default, Vector3.UnitZ, Vector3.UnitX, 180));
        Assert.True(MathQev.IsOnSector(default, Vector3.UnitZ, Vector3.UnitX, 181));
        Assert.True(MathQev.IsOnSector(default, Vector3.UnitZ, default, 1));
    }

    [Fact]
    public void Edges_have_their_rules()
    {
        Assert.Equal((-1, -1, "+", 0), (MathQev.GetSymbol(0), MathQev.GetSymbol(0f), MathQev.GetSymbolString(0), MathQev.GetSymbol(null)));
        // Rounds away from zero, and the next line rounds halves to the even number.
        Assert.Equal((3, -3, 0), (MathQev.CeilBig(2.1f), MathQev.CeilBig(-2.1f), MathQev.CeilBig(0)));
        Assert.Equal((2, 4), (MathQev.RoundToInt(2.5f), MathQev.RoundToInt(3.5f)));
        Assert.Equal((4, 3, 0, 0), (MathQev.GetLine(10, 3), MathQev.GetLine(9, 3), MathQev.GetLine(0, 3), MathQev.GetLine(5, 0)));
        Assert.EndsWith("QevMath.GetLine(5,0) error.", Assert.Single(Logged).Text);
        Assert.Equal(new(99999, 0, 2), MathQev.CheckValid(new(float.NegativeInfinity, float.NaN, 2)));
        // With the bounds reversed the lower one wins: 5 is below 10.
        Assert.Equal(10, MathQev.Clamp(5, 10, 1));
    }
}
