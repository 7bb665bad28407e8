/*
 * Lets straight bullets bounce off wall entities. Update counts down each bullet's wait and passes
 * those that are ready to Bounce, which tests the next position against the walls and changes the
 * direction at the first one in range. The wait keeps a bullet that is still in range from
 * bouncing again at once.
 */
namespace Brimwold;

/// <summary>Some bounce off the walls of an arena.</summary>
public sealed class SBulletReflectBarrier(EntityWorld world) : BattleSystem(world)
{
    /// <summary>Seconds until it can bounce again.</summary>
    const float Pause = .1f;

    readonly Query _bullets = world.All.With<CBulletReflectBarrier, CBulletMoveStraight, CBulletShapeData>();
    readonly Query _walls = world.All.With<CWall, CEntityShapeData>();

    public override void Update(float seconds)
    {
        if (_walls.Count == 0) return;
        foreach (var entity in _bullets)
        {
            ref var wait = ref World.Get<CBulletReflectBarrier>(entity);
            if (wait.Counter > 0) wait.Counter -= seconds;
            else Bounce(entity, ref wait);
        }
    }

    void Bounce(Entity entity, ref CBulletReflectBarrier wait)
    {
        var (at, shape) = (World.Get<CBulletMoveData>(entity).GetPos, World.Get<CBulletShapeData>(entity));
        foreach (var wall in _walls)
        {
            var place = World.Get<Translation>(wall).Value;
            if (!EcsMath.CheckInRange(at, place, shape, World.Get<CEntityShapeData>(wall).Radius)) continue;
            wait.Counter = Pause;
            // No mirror reflection: a bullet at (3, 0, 0) leaves a wall at the origin along (1, 0,
            // 0), whatever way it came.
            World.Get<CBulletMoveStraight>(entity).Direction = (World.Get<CBulletTransformData>(entity).Position - place).Normalized();
            // The query does not promise this component, so the flag is asked first.
            if (World.Get<CId>(entity).HasFlag(ComponentFlags.CBulletReflectRectangle)) World.Get<CBulletReflectRectangle>(entity) = default;
            World.CountBounce(entity);
            // One wall per bounce, so that touching two counts once.
            return;
        }
    }
}
