namespace Brimwold.Server;

/// <summary>Raises the account's level, and gives what each level brings.</summary>
static class Experience
{
    public static void Gain(Visit visit, uint count)
    {
        var (level, levels) = (visit.Player.Level, visit.Table<LevelCsv>());
        level.Exp = Purse.Add(level.Exp, count);
        while (levels.GetRowByKey((int)level.Level) is { } row && levels.GetRowByKey((int)level.Level + 1) != null && level.Exp >= row.exp)
        {
            level.Exp -= (uint)row.exp;
            level.Level++;
            int shown = visit.Shown.Rewards.Count;
            Purse.Grant(visit, row.Rewards);
            // They have a list of their own.
            while (visit.Shown.Rewards.Count > shown)
            {
                visit.Shown.LevelRewards.Add(visit.Shown.Rewards[shown]);
                visit.Shown.Rewards.RemoveAt(shown);
            }
        }
    }
}
