/*
 * Checks the random helpers: XRandom against fixed numbers, RandomWeight by how often its values
 * come, and RandomCustom by how long a success can take.
 */
namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class RandomTests : GameTest
{
    [Fact]
    public void A_seed_gives_the_same_numbers_everywhere()
    {
        var random = new XRandom(0);
        // These are the numbers that java.util.Random gives for the same seeds.
        Assert.Equal((-1155484576, -723955400), (random.nextInt(), random.nextInt()));
        random.setSeed(42);
        Assert.Equal((0, 63, 10), (random.nextInt(10), random.nextInt(100), random.nextInt(16)));
        random.setSeed(42);
        Assert.Equal(-5025562857975149833, random.nextLong());
        random.setSeed(42);
        Assert.Equal(1.1419053154730547, random.nextGaussian(), 1e-12);
        // An empty or reversed range gives its first bound and does not throw; a single bound of 0
        // does.
        Assert.Equal((5, 7), (random.nextInt(5, 5), random.nextInt(7, 3)));
        Assert.Equal("bound must be positive", Assert.Throws<ArgumentException>(() => random.nextInt(0)).Message);
        Assert.NotEqual(new XRandom().nextLong(), new XRandom().nextLong());
    }

    [Fact]
    public void Weights_decide_how_often_a_value_is_drawn()
    {
        var table = new RandomWeight<string>(1);
        Assert.Equal((0, null), table.GetRandom());
        table.Add(0, "never");
        table.Add(1, "rare");
        table.Add(3, "often");
        var drawn = table.Peek(4000).CountBy(value => value!).ToDictionary();
        // Peek leaves the values in the table. A weight of 0 is never drawn, so two names are
        // left, at about 3 to 1; the bounds leave room for chance.
        Assert.Equal(2, drawn.Count);
        Assert.InRange(drawn["often"] / (float)drawn["rare"], 2.5f, 3.5f);

        table.Remove("never");
        // Dequeue takes out what it draws, so two draws give both values whatever their weights,
        // and the table is empty.
        Assert.Equal(["often", "rare"], table.Dequeue(2).Order());
        Assert.Equal((0, null), (table.Count, table.Dequeue()));
    }

    [Fact]
    public void A_chance_grows_until_it_succeeds()
    {
        var chance = new RandomCustom();
        for (int round = 0; round < 50; round++)
        {
            int tries = 1;
            while (!chance.IsRandomSucceed(0, .25f)) tries++;
            // The bounds fit a chance that is 0 at first and grows by .25 with each failure: it
            // reaches 1 at the fifth try. They hold in each round only if a success sets the
            // chance back.
            Assert.InRange(tries, 2, 5);
        }
    }
}
