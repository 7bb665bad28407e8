/*
 * Compares Discs.Touching with a plain search through the same random discs. Both give the indices
 * of the discs that touch a circle, in the order they were added. The count is also the seed, so a
 * failure can be repeated.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

public sealed class DiscsTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(64)]
    [InlineData(501)]
    public void FindsWhatTouchesInItsOrder(int count)
    {
        var chance = new Random(count);
        var discs = new Discs();
        // What was there before must leave no trace.
        for (int i = 0; i < 700; i++) discs.Add(default, 100);
        discs.Clear();
        var all = Enumerable.Range(0, count).Select(_ => (Middle: new Vector2(chance.Next(-9, 10), chance.Next(-9, 10)), Radius: chance.Next(3))).ToArray();
        foreach (var (middle, radius) in all) discs.Add(middle, radius);
        for (int x = -9; x <= 9; x++)
        {
            // Whole numbers: many touch exactly.
            var near = Enumerable.Range(0, count).Where(i => (all[i].Middle - new Vector2(x, 1)).LengthSquared() <= (all[i].Radius + 2) * (all[i].Radius + 2));
            // Indices start from 0 again after Clear, and a distance equal to the sum of both
            // radii counts as touching.
            Assert.Equal(near, discs.Touching(new(x, 1), 2).ToArray());
        }
    }
}
