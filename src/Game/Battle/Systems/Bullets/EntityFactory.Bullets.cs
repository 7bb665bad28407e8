/*
 * Builds a bullet entity from its table row and the shooter's numbers. Both CreateBullet overloads
 * prepare an AttributeSet and hand it to Create, which draws weapon and bullet stats from it,
 * announces the shot and adds the components. AddLife, AddEffect, AddMark and AddPath then add
 * what the row and the flight parameter ask for. They come after the transform and the shape,
 * which some of them change, and before CId, which takes the flags gathered on the way.
 */
using System.Numerics;
using Pellack.Framework.Core;

namespace Brimwold;

// Bullets.
public static partial class EntityFactory
{
    /// <summary>As it was drawn: to the right.</summary>
    const float Unturned = 90;

    static readonly SingleId BulletNumbers = new(1);

    /// <param name="param">How it flies; null for one that stays where it is.</param>
    /// <param name="destroyWithWeaponId">It goes with the weapon of that number; 0 for none.</param>
    public static void CreateBullet(int bulletId, in WeaponStats weapon, Vector3 position, bool byPlayer, IBulletTypeParam? param, int destroyWithWeaponId)
    {
        // What the dead leave belongs to no wave, and must not take the hero's numbers for it.
        var stats = byPlayer ? AttributeSet.CreateFromPlayer()
            : weapon.WaveId < 0 ? AttributeSet.CreateWithEntity(weapon.EntityId)
            : BattleUnitRegistry.CreateUnitStats(weapon.WaveId, weapon.EntityId);
        // Create keeps only the stats it draws from the set, not the set itself, so it can be
        // recycled straight after, even when the bullet's id was unknown.
        Create(bulletId, stats.SetWeapon(weapon.WeaponId), position, byPlayer, param, destroyWithWeaponId);
        stats.Recycle();
    }

    /// <summary>With numbers that the shooter has at hand.</summary>
    /// <param name="copyStats">Else the bullet's own numbers are added to them.</param>
    public static void CreateBullet(
        int bulletId, AttributeSet stats, Vector3 position, bool byPlayer, IBulletTypeParam? param, int destroyWithWeaponId, bool copyStats)
    {
        // The set then remains the caller's to recycle, and Create has run SetBullet on it.
        if (!copyStats)
        {
            Create(bulletId, stats, position, byPlayer, param, destroyWithWeaponId);
            return;
        }
        // SetBullet works on the copy, so the shooter can go on using its own set for the next
        // shot.
        var copy = AttributeSet.Create().Add(stats);
        Create(bulletId, copy, position, byPlayer, param, destroyWithWeaponId);
        copy.Recycle();
    }

    static void Create(int bulletId, AttributeSet set, Vector3 position, bool byPlayer, IBulletTypeParam? param, int destroyWithWeaponId)
    {
        // Checked first, so that an unknown id makes no sound, raises no event and leaves no
        // half-built entity.
        if (CsvAssistant.GetBulletCsv().GetRowByKey(bulletId) is not { } row)
        {
            GLog.LogError("Can't find bullet by id : {0}", bulletId);
            return;
        }
        // Must come before SetBullet, which changes the same set: the weapon's stats are to be
        // without the bullet's own numbers.
        var weapon = set.ToWeaponStats();
        var stats = set.SetBullet(bulletId).ToBulletStats();
        // Raised before the entity exists, so a listener cannot find the bullet yet.
        if (row.EventId != 0) BulletEvent?.Invoke(row.EventId);
        if (row.CreatSound != 0) QevGame.Sound?.PlayUI(row.CreatSound, 1);
        if (row.CreateEffect != 0) FxManager.ShowOnce(row.CreateEffect, position, stats.ShapeRate);
        const int hostileBlast = 3012;
        if (row.CreateEffect == hostileBlast) Impact.Instance.Shake(3);

        var world = BattleWorld.World;
        var entity = world.Create();
        // A bullet can carry a weapon of its own, whose stats are built for the wave and entity of
        // the shooter.
        if (row.WeaponId != 0 && CsvAssistant.GetWeaponCsv().GetRowByKey(row.WeaponId) is { } carried)
            AddWeaponComponents(world, entity, BattleUnitRegistry.BuildUnitWeaponStats(weapon.WaveId, weapon.EntityId, row.WeaponId), carried, default);
        if (byPlayer) world.Add(entity, new CBulletHero(weapon.EntityId));
        else world.Add(entity, new CBulletEnemy(weapon.EntityId));
        if (destroyWithWeaponId != 0) world.Add(entity, new CBulletDestroyWithWeaponId(destroyWithWeaponId));
        world.Add(entity, new CCamp(byPlayer ? Camp.Hero : Camp.Monster));
        world.Add(entity, new CDestroy());
        world.Add(entity, new CBulletHitThrough(stats.LifeDurability));
        world.Add(entity, new CBulletMoveData(false, position, default));
        // The kinds of collision that end it are packed into bits, one for each kind: kinds 0 and
        // 2 give 1 | 4 = 5. For a hero's bullet with IsCritUnified the crit is rolled once here
        // and shared by all its hits; otherwise UnifiedNone leaves it to each hit.
        world.Add(entity, new CBulletPropertyData(
            weapon, stats, row.IgnoreMass, row.CollisionDestroyType.Aggregate(0, static (bits, kind) => bits | 1 << kind), row.HitEffect, row.HitColorType, row.HitSoundId,
            byPlayer && row.IsCritUnified ? BattleUnitRegistry.RollCritType() : EnumCritUnified.UnifiedNone, row.DestroyEffect, row.DestroyCreateBulletParams is { Count: > 0 }));
        // Angle and scale are only a start: the parts and the path added below may overwrite them.
        world.Add(entity, new CBulletTransformData(position, Unturned, stats.ShapeRate, BulletManager.Instance.GetBullet(row.PrefabId)));
        world.Add(entity, ShapeOf(stats));

        long flags = ComponentFlags.CBulletPropertyData | (byPlayer ? 0 : ComponentFlags.CBulletEnemy);
        AddLife(world, entity, row, stats);
        foreach (var part in row.Components) flags |= AddEffect(world, entity, stats, part);
        foreach (var mark in row.DeBuff) flags |= AddMark(world, entity, mark);
        if (param != null) flags |= AddPath(world, entity, param, position, stats);
        // Comes last because the flags are complete only now.
        world.Add(entity, new CId(BulletNumbers.Get(), bulletId, flags));
    }

    /// <summary>
    /// Fills in just the measures that its shape type uses and leaves the others 0. An unknown type
    /// is logged and gets no size at all.
    /// </summary>
    static CBulletShapeData ShapeOf(in BulletStats stats)
    {
        switch (stats.ShapeType)
        {
            case 0: return new(0, 0, 0, 0, stats.ShapeRadius, 0, 0);
            case 1: return new(1, stats.ShapeWidth, stats.ShapeHeight, 0, 0, 0, 0);
            case 2:
                // Covers the view as it is at creation, whatever size the stats give. The
                // boundaries are doubled before the margin is added: 10 with a margin of 2 gives
                // 22. With no camera the size is 0.
                return InGameCameraCtrl.Instance is { } view
                    ? new(2, 2 * view.BoundaryWidth + Constant.ScreenBombPlusWidth, 2 * view.BoundaryHeight + Constant.ScreenBombPlusHeight, 0, 0, 0, 0)
                    : new(2, 0, 0, 0, 0, 0, 0);
            case 3: return new(3, 0, 0, 0, stats.ShapeRadius, 0, stats.ShapeRadian);
            default:
                GLog.LogError("Can't find shape type - {0}, make sure param correct.", stats.ShapeType);
                return new(stats.ShapeType, 0, 0, 0, 0, 0, 0);
        }
    }

    /// <summary>They crackle for as long as they burn.</summary>
    const int FirePool = 30013, Embers = 30014, FireSound = 5125;

    /// <summary>
    /// A LifeTime or LifeDistance of 0 or less sets no such limit, and a bullet may have both.
    /// </summary>
    static void AddLife(EntityWorld world, Entity entity, BulletRow row, in BulletStats stats)
    {
        if (stats.LifeTime > 0)
        {
            // The row can only shorten the life: 8 seconds with a limit of 5 gives 5, and a limit
            // of 0 leaves 8.
            world.Add(entity, new CInterval(row.LimitLifeTime > 0 ? Math.Min(stats.LifeTime, row.LimitLifeTime) : stats.LifeTime, 0));
            world.Add<CBulletTimeDispose>(entity);
            if (row.PrefabId is FirePool or Embers) QevGame.Sound?.PlayLoop(FireSound, stats.LifeTime);
        }
        if (stats.LifeDistance > 0) world.Add(entity, new CBulletDistanceDispose(stats.LifeDistance));
        if (row.RotateWithDirection > 0) world.Add<CBulletRotateByMoveDirection>(entity);
        if (row.CanDamage == 0) world.Add<CBulletNoCollision>(entity);
    }
}
