/*
 * Settles what follows when a unit is marked for destruction. Update queues a CDestroyDelay, which
 * takes the unit out of this query, and lets Count adjust the counters. Unless the system killed
 * it, drops, heirs and a last shot follow. SDestroyDelay deletes the entity about a second later.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brimwold;

/// <summary>The dead fall, and leave what they had.</summary>
public sealed class SDestroyEntity(EntityWorld world) : BattleSystem(world)
{
    /// <summary>Shots of the dead, and seconds until those come whom they leave behind.</summary>
    const int MostShots = 10;
    const float HeirDelay = 1;

    readonly Query _units = world.All.With<CEntityProperty, CDestroy, CId>().Without<CDestroyDelay>();
    readonly List<Vector3> _places = [];

    public override void Update(float seconds)
    {
        // Shared by the units that die in one update: of twelve with such a weapon, ten fire.
        int shots = MostShots;
        foreach (var entity in _units)
        {
            if (!World.Get<CDestroy>(entity).Destroy) continue;
            World.Later.Add<CDestroyDelay>(entity);
            var (id, place, property) = (World.Get<CId>(entity), World.Get<Translation>(entity).Value, World.Get<CEntityProperty>(entity));
            // Without a view the counters stay as they are, but drops and shots still follow.
            if (GoManager.GetData(id.Index) is { } view)
            {
                view.OnDead();
                Count(view);
            }
            // SDestroyInterval sets this flag on units whose time is over: they are counted as
            // gone but leave nothing.
            if (id.HasFlag(ComponentFlags.CSystemKill)) continue;
            BattleManager.SpawnEntityDrops(id.EntityId, place, id.HasFlag(ComponentFlags.CBoss));
            // A great one from another wave does not count towards the current one.
            if (ComponentFlags.ContainBossAndElite(id.ComponentFlags) && BattleManager.WaveManager?.CurrentControl is { } wave && wave.Config.ID == property.EntityStats.WaveId) wave.FallenGreat++;
            if (id.HasFlag(ComponentFlags.CDeathCreator)) LeaveHeirs(id.EntityId, place);
            // The budget is touched after the weapon check, so units without a weapon use none of
            // it.
            if (property.DestroyCreateBulletWeaponId != 0 && shots-- > 0) Fire(property.DestroyCreateBulletWeaponId, property.EntityStats.EntityId, place);
        }
    }

    static void Count(EntityViewData view)
    {
        GoManager.EnemyCount--;
        if (BattleManager.WaveManager is { } waves)
        {
            if (view.IsThing) waves.ClearItem(view.SpawnPoint);
            if (view.EnemyCounterType == 1) waves.MonsterAlive--;
            if (view.EnemyCounterType == 2) waves.MonsterAlive2--;
            // Type 0 is valid and lowers neither of the two wave counts.
            if (view.EnemyCounterType is < 0 or > 2) GLog.LogError("Can't handle enemy counter type - {0}", view.EnemyCounterType);
        }
        BattleManager.NotifyEntityDead(view.Config.ID, view.Index, view.Root.Position);
    }

    void LeaveHeirs(int entityId, Vector3 place)
    {
        if (!EntityFactory.TryGetDeathCreateInfo(entityId, out var heirs)) return;
        // The list is reused, so the places of the previous unit must go first.
        _places.Clear();
        FlushRings.AddAround(place, heirs.Count, firstRing: 6, distance: 2, _places);
        // The span looks straight into the list, which must not change its size while the call
        // runs.
        if (heirs.Count > 0) EntityFactory.DelayCreateEntities(heirs.EntityId, CollectionsMarshal.AsSpan(_places), EntitySpawnKind.EnemyFollow, HeirDelay, exactDelay: false);
        else GLog.LogError("Death creator component param error, create count is zero, entity id : {0}.", entityId);
    }

    static void Fire(int weaponId, int entityId, Vector3 place)
    {
        if (CsvAssistant.GetWeaponCsv().GetRowByKey(weaponId) is not { } row) return;
        var stats = AttributeSet.CreateWithEntity(entityId).SetWeapon(weaponId);
        EntityFactory.GetLauncherCreator(weaponId).FireBullet(row.Trajectory, row.BulletID, stats, place, isPlayerFire: false);
        // The set was created for this one shot and must not be used after it is given back.
        stats.Recycle();
    }
}
