namespace Brimwold;

/// <summary>Knows the qualities of one piece of equipment: their ids follow each other.</summary>
public class EquipCfgCsvPlus : EquipCfgCsv
{
    /// <summary>The text of the skill that each quality unlocks, by its step from 1; steps without one are left out.</summary>
    public Dictionary<int, int> GetAllQualityList(int id)
    {
        var skills = new Dictionary<int, int>();
        for (int step = 1; GetRowByKey(id / 100 * 100 + step) is { } row; step++)
            if (row.QualityId != 0) skills.Add(step, row.QualityId);
        return skills;
    }
}
