/*
 * Moves each pellet by adding to its Way, from which Shot derives its place, and deletes it once
 * that exceeds Shot.Range, after about .61 seconds.
 */
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Pellets fly until they are spent.</summary>
sealed class FlightSystem(EntityWorld world) : IEntitySystem
{
    readonly Query _shots = world.All.With<Shot>();

    public void Update(float seconds)
    {
        foreach (var entity in _shots)
        {
            ref var shot = ref world.Get<Shot>(entity);
            shot.Way += Shot.Speed * seconds;
            if (shot.Way > Shot.Range) world.Delete(entity);
        }
    }
}
