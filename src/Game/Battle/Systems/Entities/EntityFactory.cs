/*
 * Builds the units of BattleWorld. Both forms of CreateEntity ask Find for the row and for room in
 * the pool, work out stats and weapon for the current wave, and leave the rest to Create. Create
 * takes a view from the pool, makes the entity, adds the components with Unit, AddRank,
 * AddMovement and AddPart, and at last attaches a controller. View and entity know each other: the
 * view holds the entity, and CId holds the index of the view.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Makes everything that fights, flies or lies about.</summary>
public static partial class EntityFactory
{
    /// <summary>What every unit has, and every enemy.</summary>
    static readonly Action<EntityWorld, Entity> Unit = static (world, entity) =>
    {
        // These start at their default values. AddPart comes later and adds the shield with its
        // number for rows that have one.
        world.Add<CDestroy>(entity);
        world.Add<CHitBack>(entity);
        world.Add<CShield>(entity);
        world.Add<CBuffAcceleration>(entity);
        world.Add<CDebuffDeceleration>(entity);
        world.Add<CDebuffBleed>(entity);
        world.Add<CDebuffBleedParam>(entity);
    };

    /// <summary>Tells of bullets whose row has an event.</summary>
    public static Action<int>? BulletEvent { get; set; }

    /// <summary>Null when there is no room for it, or no such entity.</summary>
    public static EntityViewData? CreateEntity(int entityId, Vector3 position, EntitySpawnKind kind)
    {
        if (Find(entityId, 1) is not { } row) return null;
        // The hero belongs to no wave: −1 makes WeaponOf return null for him. Enemies take the
        // current wave, or 0 when there is no wave manager.
        int wave = kind == EntitySpawnKind.Player ? -1 : BattleManager.WaveManager?.CurrentWaveId ?? 0;
        return Create(row, position, kind, counterKind: 0, StatsOf(row, wave), WeaponOf(row, wave));
    }

    /// <summary>One enemy at each place, or none at all.</summary>
    /// <param name="counterKind">Which count of living monsters they belong to: 1, 2, or 0 for none.</param>
    public static void CreateEntity(int entityId, ReadOnlySpan<Vector3> positions, EntitySpawnKind kind, int counterKind)
    {
        if (kind == EntitySpawnKind.Player) GLog.LogError("Can't Create Enemy with player type.");
        else if (Find(entityId, positions.Length) is { } row)
        {
            var waves = BattleManager.WaveManager;
            // Find has already checked the room for the whole group, so five places raise the
            // count by 5 before the first monster is made.
            if (counterKind == 1 && waves != null) waves.MonsterAlive += positions.Length;
            if (counterKind == 2 && waves != null) waves.MonsterAlive2 += positions.Length;
            int wave = waves?.CurrentWaveId ?? 0;
            // Worked out once for the group, since all share the same row and wave.
            var (stats, weapon) = (StatsOf(row, wave), WeaponOf(row, wave));
            foreach (var position in positions) Create(row, position, kind, counterKind, stats, weapon);
        }
    }

    /// <summary>The field is empty, and nothing more is thrown on it.</summary>
    public static void DestroyAllEntities()
    {
        // Heirs, the launchers and BulletEvent stay as they are here; Forget drops them.
        BattleWorld.Clear();
        Pending.Clear();
    }

    /// <summary>What its parts remember: the tables may change until the next start.</summary>
    internal static void Forget()
    {
        WeaponLaunchers.Clear();
        BulletLaunchers.Clear();
        Heirs.Clear();
        Pending.Clear();
        BulletEvent = null;
    }

    static EntityRow? Find(int entityId, int count)
    {
        int left = GoManager.PoolCount;
        // The group is refused as a whole: with 3 views left and 5 asked for, none is made. Even a
        // count of 0 needs one free view.
        if (left < Math.Max(count, 1))
        {
            GLog.LogWarning(left == 0 ? "Entity data left zero, can't create entity." : $"Entity data not enough, left - {left}, ask - {count}");
            return null;
        }
        var row = CsvAssistant.GetEntityCsv().GetRowByKey(entityId);
        if (row == null) GLog.LogError("Create entity failed, Entity config is null Id: {0}.", entityId);
        return row;
    }

    /// <summary>
    /// The values are copied into EntityStats before the set is recycled; after that the set must
    /// not be used.
    /// </summary>
    static EntityStats StatsOf(EntityRow row, int wave)
    {
        var set = BattleUnitRegistry.CreateUnitStats(wave, row.ID);
        var stats = set.ToEntityStats();
        set.Recycle();
        return stats;
    }

    /// <summary>The first weapon of a monster; the hero carries his otherwise.</summary>
    static WeaponStats? WeaponOf(EntityRow row, int wave) =>
        wave >= 0 && row.WeaponId is [> 0 and var weapon, ..] ? BattleUnitRegistry.BuildUnitWeaponStats(wave, row.ID, weapon) : null;

    static EntityViewData? Create(EntityRow row, Vector3 position, EntitySpawnKind kind, int counterKind, in EntityStats stats, in WeaponStats? weapon)
    {
        // Clamped before anything else, so that the view, the Translation and the movement all
        // start from the same place.
        position = BattleManager.ClampToMapBounds(position, NavMeshAreas.GetArea(row.ThroughWall));
        // Has to come before world.Create: without a view it returns while there is no entity and
        // EnemyCount is untouched.
        if (!GoManager.TryPop(row, position, out var view)) return null;
        var world = BattleWorld.World;
        var entity = view.Entity = world.Create();
        Unit(world, entity);
        if (kind == EntitySpawnKind.Player) GoManager.PlayerData = view;
        else GoManager.EnemyCount++;
        view.Show(stats, kind, counterKind);

        // A ControllerId changes the kind for the movement alone; Show and AttachController get
        // the kind that was asked for.
        long flags = AddRank(world, entity, row.Rank) | AddMovement(world, entity, row.ControllerId > 0 ? EntitySpawnKind.EnemyMonoControl : kind, position);
        foreach (var part in row.ComponentParam) flags |= AddPart(world, entity, view, row.ID, part);
        world.Add(entity, new Translation(position));
        world.Add(entity, new CEntityProperty(stats, row.Mass > 0, counterKind, row.OnDeathWeaponId, row.MoveSpeedLimit));
        world.Add(entity, new CEntityShapeData(stats.ShapeRadius * stats.ShapeRate));
        world.Add(entity, new CHp(stats.MaxHp));
        // Comes after the rank, the movement and all parts, because the flags must be complete. A
        // boss that follows and leaves heirs has 16384 + 32 + 1024 + 32768 = 50208.
        world.Add(entity, new CId(view.Index, row.ID, flags));
        if (row.DeadTime > 0) world.Add(entity, new CInterval(row.DeadTime, 0));
        // A weapon that is not in the table is left out without an error, and the unit comes
        // unarmed. The muzzle grows with the unit: an offset of 1 and 0.5 at Scale 2 becomes (2,
        // 0, 1), and fewer than two numbers leave it at zero.
        if (weapon is { } armed && CsvAssistant.GetWeaponCsv().GetRowByKey(armed.WeaponId) is { } weaponRow)
            AddWeaponComponents(world, entity, armed, weaponRow, row.FirePosOffset is [var x, var z, ..] ? new Vector3(x, 0, z) * row.Scale : default);
        AttachController(row, view, kind);
        // Told only now, when the components and the controller are in place; the hero is not
        // announced.
        if (kind != EntitySpawnKind.Player) BattleManager.NotifyEntitySpawned(view.Index, stats);
        return view;
    }

    /// <summary>Gives a monster or a bullet a weapon.</summary>
    /// <param name="offset">Its muzzle, for one who faces right.</param>
    static void AddWeaponComponents(EntityWorld world, Entity entity, in WeaponStats stats, WeaponRow row, Vector3 offset)
    {
        // Not all fire together.
        const float unrest = .5f;
        world.Add(entity, new CWeaponData(row.LaunchType, row.LaunchParam, row.LaunchInterval, row.BulletID, stats, offset));
        world.Add(entity, new CWeaponClipReloadTimer(Rand.Float(0, unrest)));
        world.Add<CWeaponClipTrajectory>(entity);
        world.Add<CWeaponTriggerIntervalTimer>(entity);
        world.Add<CWeaponTriggerState>(entity);
    }

    static void AttachController(EntityRow row, EntityViewData view, EntitySpawnKind kind)
    {
        // Goes by the kind alone, so a stone loses its agent even if its row names a controller,
        // which is still attached below.
        if (kind == EntitySpawnKind.EnemyStone) view.NavAgent.Enabled = false;
        // The hero gets his own controller whatever ControllerId his row has. For others 0 means
        // none.
        if (kind == EntitySpawnKind.Player) Lead(new MonoEntityControllerPlayer(), row, view, kind);
        else if (row.ControllerId > 0) AddControllerById(row, view, kind);
    }

    /// <summary>
    /// An unknown number is logged, and the unit stays in the world without a controller.
    /// </summary>
    static void AddControllerById(EntityRow row, EntityViewData view, EntitySpawnKind kind)
    {
        if (MonsterControllers.Create(row.ControllerId) is { } controller) Lead(controller, row, view, kind);
        else GLog.LogError("Can't find controller: {0}", row.ControllerId);
    }

    static void Lead(MonoEntityController controller, EntityRow row, EntityViewData view, EntitySpawnKind kind)
    {
        // The view knows the controller, and Root holds it, before Init runs, so Init can rely on
        // both.
        view.Controller = controller;
        view.Root.Add(controller);
        controller.Init(row, view, kind);
    }
}
