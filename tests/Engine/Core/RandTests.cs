/*
 * Checks the ranges of the shared random source and that the same seed gives the same results.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class RandTests : EngineTest
{
    [Fact]
    public void StaysWithinItsEnds()
    {
        // A fixed seed makes the 1000 draws the same in each run.
        Rand.Seed(1);
        var seen = new HashSet<int>();
        for (int i = 0; i < 1000; i++)
        {
            seen.Add(Rand.Int(-1, 2));
            Assert.InRange(Rand.Float(2, 3), 2, 3);
            Assert.InRange(Rand.Disc().Length(), 0, 1);
        }
        // The upper end is left out: -1 to 2 gives -1, 0 and 1.
        Assert.Equal([-1, 0, 1], seen.Order());
        // An empty or reversed range gives its first number.
        Assert.Equal((5, 5), (Rand.Int(5, 5), Rand.Int(5, 3)));
    }

    [Fact]
    public void SeedRepeatsARun()
    {
        Assert.Equal(Run(), Run());

        static (int, float, System.Numerics.Vector2) Run()
        {
            Rand.Seed(7);
            return (Rand.Int(0, 1000), Rand.Unit(), Rand.Disc());
        }
    }
}
