namespace Brimwold;

/// <summary>Drop lists by the column in which they stand. Runs of a special kind name other columns than "DropId".</summary>
public class DropCsvPlus : DropCsv
{
    readonly Dictionary<string, Dictionary<int, List<int[]>>> _columnNameDict = [];

    public override void AnalysisCsv(List<string> lines, Action? callback)
    {
        base.AnalysisCsv(lines, callback);
        _columnNameDict[nameof(DropRow.DropId_old)] = GetTable().ToDictionary(row => row.id, row => row.DropId_old);
        _columnNameDict[nameof(DropRow.DropId)] = GetTable().ToDictionary(row => row.id, row => row.DropId);
        _columnNameDict[nameof(DropRow.DifficultDropA)] = GetTable().ToDictionary(row => row.id, row => row.DifficultDropA);
    }

    /// <summary>The lists of several columns, "DropId|DifficultDropA", one behind the other.</summary>
    public Dictionary<int, List<int[]>> GetDrops(string names)
    {
        var merged = new Dictionary<int, List<int[]>>();
        foreach (var name in names.Split('|'))
            foreach (var (id, drops) in _columnNameDict[name])
                merged[id] = merged.TryGetValue(id, out var before) ? [.. before, .. drops] : drops;
        return merged;
    }

    /// <summary>One list; a column that does not exist stands for "DropId".</summary>
    public List<int[]> GetDrops(string rowName, int rowKey) => _columnNameDict.GetValueOrDefault(rowName, _columnNameDict[nameof(DropRow.DropId)])[rowKey];
}
