/*
 * Counts down the clock of each waiting entity, then deletes it and creates the one it calls for.
 */
namespace Brimwold;

/// <summary>Lets those come whose time it is.</summary>
public sealed class SDelayCallEntity(EntityWorld world) : BattleSystem(world)
{
    /// <summary>In one frame.</summary>
    const int Most = 20;

    readonly Query _waiting = world.All.With<CDelayCallEntity, CDelayCallEntityParam>();

    public override void Update(float seconds)
    {
        int made = 0;
        foreach (var entity in _waiting)
        {
            ref var clock = ref World.Get<CDelayCallEntityParam>(entity);
            clock.Counter -= seconds;
            // Clocks run on while the limit holds, so a 21st that is due comes in the next frame.
            if (clock.Counter > 0 || made == Most) continue;
            made++;
            // Taken before the delete, which ends the entity's components.
            var call = World.Get<CDelayCallEntity>(entity);
            World.Delete(entity);
            EntityFactory.CreateEntity(call.EntityId, call.Pos, call.Type);
        }
    }
}
