/*
 * Finds which bullets touch which units and settles the outcome in a fixed order. Update gathers
 * the bullets, collects the contacts of all units, counts them against the hits each bullet has
 * left, does the harm with Hit and at last tells the listeners. The lists are kept as fields and
 * refilled in each run, so nothing in them is meant to last until the next.
 */
namespace Brimwold;

/// <summary>Bullets hurt whom they touch.</summary>
public sealed partial class SBulletHitCheckEntity(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletPropertyData, CBulletShapeData, CBulletMoveData>().Without<CBulletNoCollision>();
    readonly Query _units = world.All.With<CEntityProperty, CEntityShapeData, CCamp>().Without<CDestroyDelay>().Without<CUnHittable>();

    /// <summary>
    /// Circles round the bullets, for a first rough test. An index in here is also the index in
    /// _shots, so both must be cleared and filled together.
    /// </summary>
    readonly Discs _discs = new();
    readonly List<Entity> _shots = [];

    /// <summary>Who was hit by what, in the order of the units.</summary>
    readonly List<Contact> _contacts = [];
    readonly List<HitEventData> _hits = [], _kills = [];

    /// <param name="hitter">Camp of the bullet.</param>
    public static bool CheckHittableByCamp(int hitter, int target) => (hitter & target) == 0 && hitter switch
    {
        Camp.Hero => true,
        Camp.Monster => (target & (Camp.Hero | Camp.Wall)) != 0,
        Camp.Wall => target == Camp.Hero,
        _ => false,
    };

    public override void Update(float seconds)
    {
        if (_bullets.Count == 0) return;
        GatherBullets();
        _contacts.Clear();
        foreach (var unit in _units)
            if (!World.Get<CDestroy>(unit).Destroy) FindContacts(unit);
        CountPierced();
        foreach (var contact in _contacts) Hit(contact);
        Tell(_hits, BattleManager.NotifyBulletHit);
        Tell(_kills, BattleManager.NotifyEnemyKilled);
    }

    void GatherBullets()
    {
        _discs.Clear();
        _shots.Clear();
        foreach (var bullet in _bullets)
        {
            var place = World.Get<CBulletMoveData>(bullet).GetPos;
            _discs.Add(new(place.X, place.Z), EcsMath.GetReach(World.Get<CBulletShapeData>(bullet)));
            _shots.Add(bullet);
        }
    }

    void FindContacts(Entity unit)
    {
        var (place, radius, camp, id) = (World.Get<Translation>(unit).Value, World.Get<CEntityShapeData>(unit).Radius, World.Get<CCamp>(unit).Value, World.Get<CId>(unit));
        // The circles only narrow the choice by each bullet's reach; CheckInRange below decides
        // with its real shape.
        foreach (int i in _discs.Touching(new(place.X, place.Z), radius))
        {
            var bullet = _shots[i];
            if (!CheckHittableByCamp(World.Get<CCamp>(bullet).Value, camp)) continue;
            if (!EcsMath.CheckInRange(World.Get<CBulletMoveData>(bullet).GetPos, place, World.Get<CBulletShapeData>(bullet), radius)) continue;
            // Asked last, so that only pairs that do touch and may hurt each other get this far;
            // false drops the contact.
            if (!BulletManager.Instance.ContainHitEntity(World.Get<CId>(bullet).Index, id.Index, World.Get<CBulletPropertyData>(bullet).BulletStats.HitInterval)) continue;
            // The rate is taken once and stored, because TakeHarmRate uses up one of the bullet's
            // stronger hits with each call.
            _contacts.Add(new(bullet, unit, TakeHarmRate(bullet)));
            LeaveTraces(bullet, unit);
        }
    }

    /// <summary>All that a bullet touches at once is hit; then it may be spent.</summary>
    void CountPierced()
    {
        // Runs once for each contact: a bullet with 2 left that touches three units goes to 1, is
        // marked, and is marked again, yet all three contacts still do harm. Here 0 means no end,
        // too, while SBulletHitCheckBullet destroys at 0.
        foreach (var (bullet, _, _) in _contacts)
        {
            ref var left = ref World.Get<CBulletHitThrough>(bullet);
            if (left.Value > 1) left.Value--;
            // Without a number there is no end.
            else if (left.Value == 1) World.Get<CDestroy>(bullet).Destroy = true;
        }
    }

    void Tell(List<HitEventData> events, Action<List<HitEventData>> tell)
    {
        // The list itself is handed over and emptied right afterwards, so a listener must copy
        // what it wants to keep.
        if (events.Count > 0) tell(events);
        events.Clear();
    }

    /// <param name="Rate">Factor on its harm.</param>
    readonly record struct Contact(Entity Bullet, Entity Unit, float Rate);
}
