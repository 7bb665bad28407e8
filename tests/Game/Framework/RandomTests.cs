/*
 * Checks both weighted draws: WeightRandom by weight, and WeightRandomCount, which also limits how
 * often one id follows itself.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class RandomTests : GameTest
{
    [Fact]
    public void Weights_decide_how_often_a_value_is_drawn()
    {
        var ids = new WeightRandom();
        // A weight of 0 can never be drawn, so the sum is 0 and GetRandom throws.
        ids.Add(7, 0);
        Assert.Equal("WeightRandom.GetRandom Weight Random Error!!!", Assert.Throws<InvalidOperationException>(() => ids.GetRandom()).Message);
        ids.Add(9, 1);
        Assert.Equal((9, "7:0 9:1 "), (ids.GetRandom(), ids.ToString()));
    }

    [Theory]
    [InlineData(1), InlineData(2)]
    public void Nothing_comes_too_often_in_a_row(int most)
    {
        var random = new WeightRandomCount(most, 2);
        int last = -1, row = 0, longest = 0;
        for (int i = 0; i < 500; i++)
        {
            int id = random.GetRandom();
            row = id == last ? row + 1 : 1;
            longest = Math.Max(longest, row);
            last = id;
        }
        // The limit must be reached, not only kept: 1 forces the two ids to alternate, and 500
        // draws make a pair all but certain for 2.
        Assert.Equal(most, longest);

        // With nothing else to draw, the same comes again.
        var single = new WeightRandomCount(most, 1);
        Assert.All(Enumerable.Range(0, 5), _ => Assert.Equal(0, single.GetRandom()));
    }
}
