namespace Brimwold;

/// <summary>Rows by their number, in the order of the file.</summary>
public class WeaponCsvPlus : WeaponCsv
{
    public Dictionary<int, WeaponRow> WeaponDict { get; } = [];

    public override void CustomerRowHandler(string key, WeaponRow row)
    {
        base.CustomerRowHandler(key, row);
        WeaponDict.Add(row.ID, row);
    }
}
