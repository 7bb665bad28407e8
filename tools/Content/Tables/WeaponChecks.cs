using Brimwold.Engine;
using static Brimwold.Content.TableSources;

namespace Brimwold.Content;

/// <summary>What the choice of skills and the battle take for granted of weapons, supplies and shots.</summary>
static class WeaponChecks
{
    const int Normal = 1, Evolved = 2;

    /// <summary>From here on, weapons are none of those that a level-up offers.</summary>
    const int FirstHidden = 13000;
    const int FirstOfMonsters = 50000;

    /// <summary>A supply's card has room for so many weapons.</summary>
    const int Partners = 2;

    static List<WeaponRow> Weapons => CsvAssistant.GetWeaponCsv().GetTable();
    static List<SupplyRow> Supplies => CsvAssistant.GetSupplyCsv().GetTable();
    static List<BulletRow> Bullets => CsvAssistant.GetBulletCsv().GetTable();

    public static IEnumerable<Problem> Ids() =>
        from row in Supplies
        where CsvAssistant.GetWeaponCsv().GetRowByKey(row.ID) != null
        select Wrong("Supply", row.ID, "ID", "is a weapon too");

    /// <summary>Equipment that makes one weapon stronger finds it by its group.</summary>
    public static IEnumerable<Problem> Groups() =>
        from row in Weapons
        where row.ID < FirstHidden && !row.UniqIds.SequenceEqual([row.weapon_skill_id])
        select Wrong("Weapon", row.ID, "UniqIds", $"must be its group, {row.weapon_skill_id}");

    /// <summary>Every level needs the one before it, and what is not for sale says so.</summary>
    public static IEnumerable<Problem> Levels()
    {
        var worn = CsvAssistant.GetEquipCfgCsv().GetTable().SelectMany(row => row.weapon_skill_id).ToHashSet();
        foreach (var row in Weapons)
        {
            if (row.ID % 10 == 1 && row.ID < FirstHidden && row.Quality == Normal && row.limit_skill_active.Contains(-1) && !worn.Contains(row.ID)) yield return Wrong("Weapon", row.ID, "limit_skill_active", "is never offered, and no equipment brings it");
            if (row.ID % 10 > 1 && row.ID < FirstHidden && row.Quality == Normal && !row.limit_skill_active.SequenceEqual([row.ID - 1])) yield return Wrong("Weapon", row.ID, "limit_skill_active", "must name the level before");
            if (row.ID >= FirstHidden && !row.limit_skill_active.SequenceEqual([-1])) yield return Wrong("Weapon", row.ID, "limit_skill_active", "would be offered");
        }
        foreach (var row in Supplies)
            if (row.Supply_type == 0 ? !row.limit_skill.SequenceEqual([row.ID]) : row.ID % 10 > 1 && !row.limit_skill.SequenceEqual([row.ID - 1]))
                yield return Wrong("Supply", row.ID, "limit_skill", row.Supply_type == 0 ? "would be offered" : "must name the level before");
    }

    /// <summary>A weapon evolves from its last level and a supply, and the supply's card tells it.</summary>
    public static IEnumerable<Problem> Evolution()
    {
        foreach (var row in Weapons.Where(row => row.Quality == Evolved))
        {
            if (row.limit_skill_active.Any(id => id % 10 != 5)) yield return Wrong("Weapon", row.ID, "limit_skill_active", "is no full weapon");
            if (!Supplies.Any(supply => row.limit_skill_passive.Contains(supply.Supply_type))) yield return Wrong("Weapon", row.ID, "limit_skill_passive", "no supply is of this kind");
            if (row.limit_skill_passive.Any(supply => !HasRoomFor(row.weapon_skill_id, GroupsOf(supply))))
                yield return Wrong("Weapon", row.ID, "limit_skill_passive", $"the card of this supply has no room for one more weapon; free are {string.Join('|', Supplies.Select(supply => supply.Supply_type).Distinct().Where(supply => supply != 0 && HasRoomFor(0, [.. GroupsOf(supply), 0])))}");
        }
        foreach (var row in Supplies.Where(row => row.Supply_type != 0))
        {
            var groups = GroupsOf(row.Supply_type).Take(Partners).ToList();
            if (!groups.ToHashSet().SetEquals(row.EvoWeaponSkillId)) yield return Wrong("Supply", row.ID, "EvoWeaponSkillId", $"must be {string.Join('|', groups)}");
            var icons = row.EvoWeaponSkillId.Select(group => Weapons.Find(weapon => weapon.weapon_skill_id == group)?.Icon).ToList();
            if (!icons.SequenceEqual(row.EvoIcon)) yield return Wrong("Supply", row.ID, "EvoIcon", $"must be {string.Join('|', icons)}");
        }
    }

    /// <summary>A card hints at two weapons, of which only one may be learned in battle: it names one.</summary>
    static bool HasRoomFor(int group, List<int> groups)
    {
        var never = ((WeaponCsvPlus)CsvAssistant.GetWeaponCsv()).NeverOffered;
        return groups.IndexOf(group) < Partners && (never.Contains(group) || groups.Find(other => !never.Contains(other)) == group);
    }

    /// <summary>The weapons that a kind of supply evolves.</summary>
    static List<int> GroupsOf(int supply) =>
        [.. Weapons.Where(row => row.Quality == Evolved && row.limit_skill_passive.Contains(supply)).Select(row => row.weapon_skill_id).Distinct()];

    /// <summary>Only the hero's weapons are heard when they fire.</summary>
    public static IEnumerable<Problem> Sounds() =>
        from row in Weapons
        where row.ID >= FirstOfMonsters && row.FireSound != 0
        select Wrong("Weapon", row.ID, "FireSound", "nobody hears it: what a monster shoots sounds by the CreatSound of its bullet");

    /// <summary>What the hero fires flies at monsters.</summary>
    public static IEnumerable<Problem> Targets() =>
        from row in Weapons
        where row is { ID: < FirstHidden, weapon_class_id: 0, MainParamCreatorID: 1 or 4 or 6 } && row.Params["TargetType"] == null
        select Wrong("Weapon", row.ID, "Params", "without a TargetType it aims at the hero");

    /// <summary>Shots hurt now and then, not in every frame, and end at some time.</summary>
    public static IEnumerable<Problem> Shots()
    {
        const int circling = 6;
        foreach (var row in Bullets.Where(row => row.CanDamage == 1))
        {
            if (row.ThroughCount <= 0 && row.HitMiddleTime == 0) yield return Wrong("Bullet", row.ID, "HitMiddleTime", "would hurt in every frame");
            bool endless = row.LifeTime == 0 && row.LifeDistance == 0 && row.Speed != 0 && row.ShapeType == 0;
            if (endless && Weapons.Any(weapon => weapon.BulletID == row.ID && weapon.weapon_class_id != circling)) yield return Wrong("Bullet", row.ID, "LifeTime", "would fly for ever");
        }
    }

    /// <summary>What flies can be seen.</summary>
    public static IEnumerable<Problem> Pictures() =>
        from row in Bullets
        let path = CsvAssistant.GetResourcesCsv().GetRowByKey(row.PrefabId)?.Path
        where path != null && Assets.Load<EffectSeries>(path) == null
        select Wrong("Bullet", row.ID, "PrefabId", $"{path} has no row in {EffectSeries.Table}");

    /// <summary>Gear sleeps until there is equipment that brings it.</summary>
    public static IEnumerable<Problem> Behaviours() =>
        from row in Weapons
        where row.ID is < FirstHidden or >= FirstOfMonsters && WeaponKinds.Create(row.weapon_class_id) == null
        select Wrong("Weapon", row.ID, "weapon_class_id", $"no class in WeaponKinds belongs to {row.weapon_class_id}");

    /// <summary>A weapon in a shot of the hero would aim at the hero; a pigeon needs something to leave.</summary>
    public static IEnumerable<Problem> Carried()
    {
        foreach (var row in Weapons)
        {
            var shot = CsvAssistant.GetBulletCsv().GetRowByKey(row.BulletID);
            if (row.ID < FirstOfMonsters && shot is { WeaponId: not 0 }) yield return Wrong("Weapon", row.ID, "BulletID", "carries a weapon, which would shoot at the hero");
            if (row.weapon_class_id is 4 or 7 && shot?.DestroyCreateBulletParams.ContainsKey("Id") != true) yield return Wrong("Weapon", row.ID, "BulletID", "leaves nothing where it lands");
        }
    }
}
