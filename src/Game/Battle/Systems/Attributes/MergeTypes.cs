namespace Brimwold;

/// <summary>How several values of an attribute become one: 0 the last one counts, 1 sum, 2 product.</summary>
sealed class MergeTypes : CInstance<MergeTypes>
{
    readonly int[] _types = [.. AttributeSet.Attributes.Select(attribute => Read(attribute.Name))];

    public int Of(int id) => _types[id];
    public bool IsFactor(int id) => Of(id) == 2;

    static int Read(string name)
    {
        if (CsvAssistant.GetStatsCsv().GetRowByKey(name) is { } row) return row.MergeType;
        // That the whole table is missing was told.
        if (CsvAssistant.GetStatsCsv().GetTable().Count > 0) GLog.LogError("The table of attributes lacks " + name + ": its values are added up.");
        return 1;
    }
}
