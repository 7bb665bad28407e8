/*
 * Empties GoManager.DestroyQueue and marks the companions of each index found there for
 * destruction.
 */
namespace Brimwold;

/// <summary>Takes those along who belong to somebody who has gone.</summary>
public sealed class SDestroyWithEntity(EntityWorld world) : BattleSystem(world)
{
    readonly Query _companions = world.All.With<CDestroy, CDestroyWithEntity>();

    public override void Update(float seconds)
    {
        // An index is taken out once, so a companion created afterwards is not reached by it.
        while (GoManager.DestroyQueue.TryDequeue(out int index))
            foreach (var entity in _companions)
                if (World.Get<CDestroyWithEntity>(entity).EntityIndex == index) World.Get<CDestroy>(entity).Destroy = true;
    }
}
