namespace Brimwold;

/// <summary>Takes those away whose time is over. Nobody gets anything for them.</summary>
public sealed class SDestroyInterval(EntityWorld world) : BattleSystem(world)
{
    readonly Query _units = world.All.With<CEntityProperty, CInterval, CDestroy>();

    public override void Update(float seconds)
    {
        foreach (var entity in _units)
        {
            if (!World.Get<CInterval>(entity).Ok) continue;
            World.Get<CDestroy>(entity).Destroy = true;
            World.Get<CId>(entity).ComponentFlags |= ComponentFlags.CSystemKill;
        }
    }
}
