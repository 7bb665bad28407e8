namespace Brimwold.Server;

/// <summary>A piece that comes for certain within so many draws.</summary>
/// <param name="List">The drop list that it comes from.</param>
/// <param name="ByName">The promise names its pieces, so that only these keep it; otherwise whatever is at least as good as the worst of them does, too.</param>
readonly record struct Promised(State.Promise Promise, int Limit, int List, bool ByName = false)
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
        foreach (var (promise, _, list, _) in promises)
        {
            if (promise.DrawsLeft > 0) promise.DrawsLeft--;
            if (promise.DrawsLeft == 0) due = list;
        }
        uint id = due == 0 ? luck() : Drops.Roll(visit, due).Id;
        foreach (var promised in promises)
            if (promised.IsKeptBy(visit, id)) promised.Promise.DrawsLeft = (uint)promised.Limit;
        return id;
    }

    bool IsKeptBy(Visit visit, uint id)
    {
        var pieces = visit.Table<DropCsv>().Find(List).DropId;
        return pieces.Exists(entry => entry[0] == id) || !ByName && Quality(visit, id) >= pieces.Min(entry => Quality(visit, (uint)entry[0]));
    }

    /// <summary>As the game shows it beside the odds.</summary>
    public static int Quality(Visit visit, uint id)
    {
        var row = visit.Table<EquipCfgCsv>().Find(id);
        return row.rank + row.show_quality;
    }
}
