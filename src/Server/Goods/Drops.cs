namespace Brimwold.Server;

/// <summary>Draws by weight.</summary>
static class Drops
{
    /// <summary>One entry of a drop list: item, weight, count; item 0 is nothing.</summary>
    public static (uint Id, uint Count) Roll(Visit visit, int list)
    {
        var entries = visit.Table<DropCsv>().Find(list).DropId;
        var entry = Pick(visit.World.Random, entries, e => e[1]);
        return ((uint)entry[0], (uint)entry[2]);
    }

    public static T Pick<T>(Random random, IReadOnlyList<T> entries, Func<T, double> weight)
    {
        double left = random.NextDouble() * entries.Sum(weight);
        foreach (var entry in entries)
            if ((left -= weight(entry)) < 0) return entry;
        return entries[^1];
    }
}
