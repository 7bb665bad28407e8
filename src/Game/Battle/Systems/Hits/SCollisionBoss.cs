/*
 * Tests each boss against each normal monster as circles on the ground and marks the monsters that
 * meet one for destruction. Only the mark is set; health is left alone and no kill is told from
 * here.
 */
namespace Brimwold;

/// <summary>Bosses crush the small ones in their way.</summary>
public sealed class SCollisionBoss(EntityWorld world) : BattleSystem(world)
{
    /// <summary>Whoever only touches one is in his way, too.</summary>
    const float Touch = .01f;

    readonly Query _bosses = world.All.With<CEntityEnemy, CEntityShapeData, CId>().Without<CNormal>().Without<CDestroyDelay>();
    readonly Query _monsters = world.All.With<CEntityEnemy, CNormal, CEntityShapeData>().Without<CDestroyDelay>();

    public override void Update(float seconds)
    {
        foreach (var boss in _bosses)
        {
            // The query only leaves out CNormal, so the flags must still tell bosses from other
            // enemies that are not normal.
            if (!World.Get<CId>(boss).HasFlag(ComponentFlags.CBoss | ComponentFlags.CBossCloned)) continue;
            var (place, radius) = (World.Get<Translation>(boss).Value, World.Get<CEntityShapeData>(boss).Radius + Touch);
            foreach (var monster in _monsters)
                if (EcsMath.CheckInRange_Circle_Circle(place, World.Get<Translation>(monster).Value, radius, World.Get<CEntityShapeData>(monster).Radius))
                    World.Get<CDestroy>(monster).Destroy = true;
        }
    }
}
