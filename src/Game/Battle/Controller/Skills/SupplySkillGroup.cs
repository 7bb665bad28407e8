namespace Brimwold;

/// <summary>All levels of a kind of supplies.</summary>
public sealed class SupplySkillGroup(int supplyType) : SkillTrack
{
    readonly Dictionary<int, SupplyRow> _rows = [];

    public int SupplyType => supplyType;

    public void Add(SupplyRow row)
    {
        _rows.TryAdd(row.ID, row);
        MaxLevel = Math.Max(MaxLevel, LevelOf(row.ID));
    }

    /// <summary>What may be offered now: anything above the level that he has.</summary>
    public IEnumerable<int> GetCandidates(Func<SupplyRow, bool> isAvailable) =>
        _rows.Values.Where(row => (!IsHeld || LevelOf(row.ID) > Level) && isAvailable(row)).Select(row => row.ID);

    protected override bool IsNormal(int id) => true;
}
