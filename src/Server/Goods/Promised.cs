namespace Brimwold.Server;

/// <summary>A piece that comes for certain within so many draws.</summary>
/// <param name="List">The drop list that it comes from; whatever is at least as good as the worst of it keeps the promise, too.</param>
readonly record struct Promised(State.Promise Promise, int Limit, int List)
{
    /// <summary>A new player sees the full count.</summary>
    public void Begin()
    {
        if (Promise.DrawsLeft == 0) Promise.DrawsLeft = (uint)Limit;
    }

    /// <summary>One draw: what is promised, when it is due, or else what luck brings.</summary>
    /// <param name="promises">The greatest one last.</param>
    public static uint Draw(Visit visit, Func<uint> luck, params Promised[] promises)
    {
        int due = 0;
        foreach (var (promise, _, list) in promises)
        {
            if (promise.DrawsLeft > 0) promise.DrawsLeft--;
            if (promise.DrawsLeft == 0) due = list;
        }
        uint id = due == 0 ? luck() : Drops.Roll(visit, due).Id;
        foreach (var (promise, limit, list) in promises)
            if (Quality(visit, id) >= visit.Table<DropCsv>().Find(list).DropId.Min(entry => Quality(visit, (uint)entry[0]))) promise.DrawsLeft = (uint)limit;
        return id;
    }

    /// <summary>As the game shows it beside the odds.</summary>
    public static int Quality(Visit visit, uint id)
    {
        var row = visit.Table<EquipCfgCsv>().Find(id);
        return row.rank + row.show_quality;
    }
}
