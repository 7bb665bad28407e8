namespace Brimwold;

/// <summary>The last of the dead.</summary>
public sealed class SDestroyDelay(EntityWorld world) : BattleSystem(world)
{
    /// <summary>Seconds that the dead stay in their world, where nobody meets them any more.</summary>
    const float Length = 1;

    readonly Query _dying = world.All.With<CDestroyDelay>();

    public override void Update(float seconds)
    {
        foreach (var entity in _dying)
            if ((World.Get<CDestroyDelay>(entity).During += seconds) > Length) World.Delete(entity);
    }
}
