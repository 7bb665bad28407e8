namespace Brimwold.Server;

static class Rows
{
    /// <summary>Refuses the request when there is no such row.</summary>
    public static TRow Find<TRow>(this CsvTable<TRow> table, uint id, int refusal = Code.NoRow) where TRow : class =>
        table.GetRowByKey((int)id) ?? throw new Refusal(refusal);

    public static TRow Find<TRow>(this CsvTable<TRow> table, int id) where TRow : class => table.Find((uint)id);

    /// <summary>The row of the player's chapter; beyond the end of the table, the last one.</summary>
    public static TRow ForChapter<TRow>(this CsvTable<TRow> table, Visit visit) where TRow : class =>
        table.GetRowByKey((int)visit.Player.Mission.MissionId) ?? table.GetTable()[^1];
}
