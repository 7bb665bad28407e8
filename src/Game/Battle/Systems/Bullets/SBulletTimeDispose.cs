/*
 * Marks bullets for destruction once their interval reports Ok; SDestroyBullet then deletes them.
 */
namespace Brimwold;

/// <summary>The end of their time.</summary>
public sealed class SBulletTimeDispose(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletTimeDispose, CInterval>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
            if (World.Get<CInterval>(entity).Ok) World.Get<CDestroy>(entity).Destroy = true;
    }
}
