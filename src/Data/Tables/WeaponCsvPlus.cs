namespace Brimwold;

/// <summary>Rows by their number, in the order of the file.</summary>
public class WeaponCsvPlus : WeaponCsv
{
    public Dictionary<int, WeaponRow> WeaponDict { get; } = [];

    /// <summary>Groups that no card offers: the hero brings such a weapon along, or never has it.</summary>
    public HashSet<int> NeverOffered { get; } = [];

    public override void CustomerRowHandler(string key, WeaponRow row)
    {
        base.CustomerRowHandler(key, row);
        WeaponDict.Add(row.ID, row);
        if (row.limit_skill_active is [-1, ..]) NeverOffered.Add(row.weapon_skill_id);
    }
}
