/*
 * Runs during the search for contacts, before any harm is done. For each contact FindContacts
 * first asks TakeHarmRate for the factor and then calls LeaveTraces, which slows the unit, makes
 * it bleed and turns a reflecting bullet. Flags in the bullet's CId say which of these extras it
 * has, and their components are fetched only after the flag was checked.
 */
namespace Brimwold;

// What a hit leaves besides harm.
public sealed partial class SBulletHitCheckEntity
{
    /// <summary>The factor on the harm of its next hit. Some bullets have one for their first hits.</summary>
    float TakeHarmRate(Entity bullet)
    {
        if (!World.Get<CId>(bullet).HasFlag(ComponentFlags.CBulletThroughAdditionDamage)) return 1;
        ref var addition = ref World.Get<CBulletThroughAdditionDamage>(bullet);
        // Count falls with each hit, even below 0: with 2, the first two hits get ApRate and the
        // third gets 1.
        return addition.Count-- > 0 ? addition.ApRate : 1;
    }

    void LeaveTraces(Entity bullet, Entity unit)
    {
        var id = World.Get<CId>(bullet);
        Slow(id, bullet, unit);
        // Only a camp that is exactly Monster bleeds. A new bleed replaces the running one instead
        // of adding to it.
        if (id.HasFlag(ComponentFlags.CBulletDeBuffBleed) && !IsHero(unit) && World.Get<CCamp>(unit).Value == Camp.Monster)
        {
            var bleed = World.Get<CBulletDebuffBleed>(bullet);
            World.Get<CDebuffBleed>(unit) = new(World.Get<CBulletPropertyData>(bullet).WeaponStats.WeaponId, bleed.Interval, (int)bleed.Ap);
            // With the counter at 0, SDeBuffBleed takes the first health on its next run instead
            // of after a full interval.
            World.Get<CDebuffBleedParam>(unit) = new(bleed.During, 0);
        }
        if (id.HasFlag(ComponentFlags.CBulletReflectEnemy) && id.HasFlag(ComponentFlags.CBulletMoveStraight)) Bounce(id, bullet);
    }

    void Slow(in CId id, Entity bullet, Entity unit)
    {
        const long any = ComponentFlags.CBulletDeBuffDeceleration_ForceField | ComponentFlags.CBulletDeBuffDeceleration_Pendant | ComponentFlags.CBulletDeBuffDeceleration_Bleed;
        if (!id.HasFlag(any)) return;
        // Each of the three sources has its own time and rate, so a hit renews its own kind and
        // lets the others run on. SDeBuffDeceleration turns the effect off once all three are
        // over.
        ref var slow = ref World.Get<CDebuffDeceleration>(unit);
        if (id.HasFlag(ComponentFlags.CBulletDeBuffDeceleration_ForceField))
            (slow.ForceFiledTime, slow.ForceFiledRate) = World.Get<CBulletDebuffDeceleration_ForceField>(bullet) is var (time, rate) ? (time, rate) : default;
        if (id.HasFlag(ComponentFlags.CBulletDeBuffDeceleration_Pendant))
            (slow.PendantTime, slow.PendantRate) = World.Get<CBulletDebuffDeceleration_Pendant>(bullet) is var (time, rate) ? (time, rate) : default;
        if (id.HasFlag(ComponentFlags.CBulletDeBuffDeceleration_Bleed))
            (slow.BleedTime, slow.BleedRate) = World.Get<CBulletDebuffDeceleration_Bleed>(bullet) is var (time, rate) ? (time, rate) : default;
        GoManager.GetData(World.Get<CId>(unit).Index)?.SetSlowFx(true);
    }

    /// <summary>Back, more or less.</summary>
    void Bounce(in CId id, Entity bullet)
    {
        ref var path = ref World.Get<CBulletMoveStraight>(bullet);
        // A bullet that flies to the right, at 90, is turned round to 270 and leaves at anything
        // from 180 to 360. One that touches two units in a frame bounces twice.
        float angle = EcsMath.GetAngle(-path.Direction) + Rand.Float(-90, 90);
        path.Direction = EcsMath.GetDirection(angle);
        if (World.Get<CBulletReflectEnemy>(bullet).ChangeRotate) World.Get<CBulletTransformData>(bullet).Angle = angle;
        if (id.HasFlag(ComponentFlags.CBulletReflectRectangle)) World.Get<CBulletReflectRectangle>(bullet) = default;
    }

    bool IsHero(Entity unit) => World.Get<CCamp>(unit).Value == Camp.Hero;
}
