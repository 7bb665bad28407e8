/*
 * Reads the numbers of entities, weapons, bullets and waves from the tables on first use and keeps
 * them until Reset calls ForgetSources. AttributeSet asks for them through the Get methods, where
 * null means that there is nothing to add. CreateUnitStats joins them into the set of one unit, in
 * an order that decides which value wins.
 */
namespace Brimwold;

// What the tables give; read once in a run.
public static partial class BattleUnitRegistry
{
    /// <summary>
    /// Every entity gets this as its CollectRange; with a CollectRangeRate of 1.5 it reaches 3.
    /// </summary>
    const float HeroReach = 2;

    /// <summary>
    /// The stored lists themselves are handed out, so a caller that changed one would change it for
    /// all later sets.
    /// </summary>
    static readonly Dictionary<int, List<AttributeValue>> Entities = [], Weapons = [], Bullets = [], Waves = [];

    public static List<AttributeValue>? GetEntityModifiers(int entityId) => Find(Entities, entityId, static id =>
        CsvAssistant.GetEntityCsv().GetRowByKey(id) is not { } row ? Missing("entity", id) :
        [
            new(Stat.ApRoot, row.Ap), new(Stat.MaxHp, row.MaxHp), new(Stat.EntityMoveSpeedRoot, row.MoveSpeed), new(Stat.EntityShapeRadius, row.ColliderRadius),
            new(Stat.EntityShapeRate, row.Scale), new(Stat.EntityMass, row.Mass), new(Stat.CollectRange, HeroReach),
        ]);

    public static List<AttributeValue>? GetWeaponModifiers(int weaponId) => Find(Weapons, weaponId, static id =>
        CsvAssistant.GetWeaponCsv().GetRowByKey(id) is not { } row ? Missing("weapon", id) :
        [
            new(Stat.ApRate, row.ApRate), new(Stat.BulletShapeRate, row.ShapeRate), new(Stat.BulletSpeedRate, row.SpeedRate),
            new(Stat.BulletTrajectory, row.Trajectory), new(Stat.CdTime, row.CdTime), new(Stat.CdTimeLimit, row.LimitCd),
        ]);

    public static List<AttributeValue>? GetBulletModifiers(int bulletId)
    {
        if (Bullets.TryGetValue(bulletId, out var known)) return known;
        // A missing row is not stored, so it is looked up and reported again at the next call.
        if (CsvAssistant.GetBulletCsv().GetRowByKey(bulletId) is not { } row) return Missing("bullet", bulletId);
        // ShapeParam means different things by type: [3, 1.5] is width and height for 1, but
        // radius and angle for 3. Type 2 ignores it and takes twice the view's bounds, as they are
        // at the first read. Missing entries count as 0.
        var (width, height, radius, radian) = row.ShapeType switch
        {
            1 => (row.ShapeParam.ElementAtOrDefault(0), row.ShapeParam.ElementAtOrDefault(1), 0f, 0f),
            2 => (2 * View.BoundaryWidth, 2 * View.BoundaryHeight, 0, 0),
            3 => (0, 0, row.ShapeParam.ElementAtOrDefault(0), row.ShapeParam.ElementAtOrDefault(1)),
            _ => (0, 0, row.ShapeParam.ElementAtOrDefault(0), 0),
        };
        // The model scale goes into BulletShapeRate, which weapons fill too, so in a set with both
        // the merge type decides how they combine.
        return Bullets[bulletId] =
        [
            new(Stat.BulletSpeed, row.Speed), new(Stat.BulletLifeDistance, row.LifeDistance), new(Stat.BulletLifeTime, row.LifeTime),
            new(Stat.BulletHitStrength, row.HitStrength), new(Stat.BulletHitInterval, row.HitMiddleTime), new(Stat.BulletShapeType, row.ShapeType),
            new(Stat.BulletShapeWidth, width), new(Stat.BulletShapeHeight, height), new(Stat.BulletShapeRadius, radius), new(Stat.BulletShapeRadian, radian),
            new(Stat.BulletShapeRate, row.ModelScale), new(Stat.BulletHarm, row.CanDamage), new(Stat.BulletLifeDurability, row.ThroughCount),
        ];
    }

    public static List<AttributeValue>? GetWaveModifiers(int waveId)
    {
        if (waveId == 0) return null;
        // A wave that was registered before is kept and not read from the table. A missing row
        // gives null without a report.
        if (!Waves.ContainsKey(waveId) && CsvAssistant.GetWaveCsv().GetRowByKey(waveId) is { } row) RegisterWaveModifiers(row);
        return Waves.GetValueOrDefault(waveId);
    }

    /// <summary>A wave that comes twice has the same monsters both times.</summary>
    public static void RegisterWaveModifiers(WaveRow wave) => Waves[wave.ID] = AttributeSet.JObject2StatsItemList(wave.MonsterAttr, false);

    /// <summary>What only the running wave gives to a monster is put on top of its own numbers.</summary>
    /// <param name="waveId">Below 0 for the hero, who has his equipment instead.</param>
    /// <returns>To be recycled.</returns>
    public static AttributeSet CreateUnitStats(int waveId, int entityId)
    {
        var set = AttributeSet.Create().SetEntity(entityId);
        // The wave comes last. With an ApRoot of 10 and 5 from the wave, merge type 0 gives 5,
        // type 1 gives 15 and type 2 gives 50.
        return waveId < 0 ? set.AddHeroModifiers() : set.AddRunRuleModifiers().SetWave(waveId);
    }

    /// <inheritdoc cref="CreateUnitStats(int, int)"/>
    public static AttributeSet CreateUnitStats(int waveId, int entityId, int weaponId)
    {
        var set = AttributeSet.Create().SetEntity(entityId);
        // The hero's bonuses must come before the weapon, as they are added to what is there. A
        // bonus of 0.2 makes ApRate 1.2, and a weapon's 1.5 then gives 1.8 as a product; the other
        // way round it would be 1.7.
        if (waveId < 0) return set.AddHeroModifiers().SetWeapon(weaponId);
        return set.AddRunRuleModifiers().SetWeapon(weaponId).SetWave(waveId);
    }

    public static WeaponStats BuildUnitWeaponStats(int waveId, int entityId, int weaponId)
    {
        var set = CreateUnitStats(waveId, entityId, weaponId);
        var stats = set.ToWeaponStats();
        // The stats are already copied out, so the set can go back to the pool.
        set.Recycle();
        return stats;
    }

    /// <summary>
    /// The camera must exist when a bullet of shape type 2 is first read.
    /// </summary>
    static InGameCameraCtrl View => InGameCameraCtrl.Instance!;

    /// <summary>
    /// Needed between runs, since registered waves and sizes taken from the view would otherwise
    /// live on.
    /// </summary>
    static void ForgetSources()
    {
        foreach (var kind in new[] { Entities, Weapons, Bullets, Waves }) kind.Clear();
    }

    static List<AttributeValue>? Find(Dictionary<int, List<AttributeValue>> known, int id, Func<int, List<AttributeValue>?> read)
    {
        // An id of 0 stands for none and is not reported as missing.
        if (id == 0) return null;
        if (known.TryGetValue(id, out var values)) return values;
        values = read(id);
        if (values != null) known.Add(id, values);
        return values;
    }

    static List<AttributeValue>? Missing(string kind, int id)
    {
        GLog.LogError($"Can't find {kind} by id : {id}");
        return null;
    }
}
