/*
 * Checks that MathQev turns a direction into degrees, ignoring its height, and back again.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class MathQevTests : GameTest
{
    [Theory]
    [InlineData(0, 1, 0), InlineData(1, 0, 90), InlineData(0, -1, 180), InlineData(-1, 0, 270), InlineData(0, 0, 90), InlineData(float.NaN, 1, 0)]
    public void A_heading_grows_clockwise_from_up(float x, float z, float heading)
    {
        Assert.Equal(heading, MathQev.GetAngle(new Vector3(x, 5, z)), .001f);
        // Only unit directions can return; the zero and NaN rows have none.
        if (x * x + z * z == 1) Assert.Equal(0, Vector3.Distance(new(x, 0, z), MathQev.GetDirection(heading)), .001f);
    }
}
