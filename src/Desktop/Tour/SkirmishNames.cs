using System.Globalization;

namespace Brimwold.Desktop;

/// <summary>Finds in the tables what a tour calls by its name or by its number.</summary>
static class SkirmishNames
{
    /// <summary>Of whatever a tour can name, without level or quality.</summary>
    public static string[] All()
    {
        IEnumerable<string>[] tables =
        [
            Weapons.Select(static row => row.Desc), CsvAssistant.GetSupplyCsv().GetTable().Select(static row => row.Desc),
            CsvAssistant.GetEntityCsv().GetTable().Select(static row => row.Desc), CsvAssistant.GetEquipCfgCsv().GetTable().Select(static row => row.name),
        ];
        return [.. tables.SelectMany(static names => names).Select(static name => name.TrimEnd([.. " 0123456789"]))];
    }

    public static int Monster(string name) => Find(name, "monster", CsvAssistant.GetEntityCsv().GetTable().Select(row => (row.ID, row.Desc)));

    /// <summary>A weapon or a supply; the first level when none is named.</summary>
    public static int Skill(string name) => Find(name, "weapon or supply",
        [.. Weapons.Select(row => (row.ID, row.Desc)), .. CsvAssistant.GetSupplyCsv().GetTable().Select(row => (row.ID, row.Desc))]);

    /// <summary>What equipment does by itself is a weapon without a name for the player.</summary>
    public static int Card(string name)
    {
        int id = Skill(name);
        return Weapons.Find(row => row.ID == id) is { NameId: 0 } ? throw new TourException($"{name} has no card") : id;
    }

    /// <summary>With its quality; else the best of its kind.</summary>
    public static int Piece(string name) => Find(name, "piece of equipment",
        CsvAssistant.GetEquipCfgCsv().GetTable().AsEnumerable().Reverse().SelectMany(row => new[] { (row.id, $"{row.name} {row.quality}"), (row.id, row.name) }));

    /// <summary>The hero has one such weapon from the start of a run.</summary>
    public static bool IsHeld(int id) =>
        Weapons.Find(row => row.ID == id) is { } weapon && ((WeaponCsvPlus)CsvAssistant.GetWeaponCsv()).NeverOffered.Contains(weapon.weapon_skill_id);

    static List<WeaponRow> Weapons => CsvAssistant.GetWeaponCsv().GetTable();

    static int Find(string name, string kind, IEnumerable<(int Id, string Name)> rows)
    {
        foreach (var (id, called) in rows)
            if (name == id.ToString(CultureInfo.InvariantCulture) || called.Equals(name, StringComparison.OrdinalIgnoreCase) || called.Equals(name + " 1", StringComparison.OrdinalIgnoreCase)) return id;
        throw new TourException($"there is no {kind} {name}");
    }
}
