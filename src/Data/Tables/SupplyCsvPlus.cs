namespace Brimwold;

/// <summary>Rows by their number, in the order of the file.</summary>
public class SupplyCsvPlus : SupplyCsv
{
    public Dictionary<int, SupplyRow> SupplyDict { get; } = [];

    public override void CustomerRowHandler(string key, SupplyRow row)
    {
        base.CustomerRowHandler(key, row);
        SupplyDict.Add(row.ID, row);
    }
}
