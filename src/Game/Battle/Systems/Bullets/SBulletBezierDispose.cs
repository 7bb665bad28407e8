/*
 * Marks a bullet for destruction as soon as its progress on the curve reaches Time; SDestroyBullet
 * does the deleting.
 */
namespace Brimwold;

/// <summary>The end of their curve.</summary>
public sealed class SBulletBezierDispose(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveBezier, CBulletMoveBezierParam>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
            if (World.Get<CBulletMoveBezierParam>(entity).Value >= World.Get<CBulletMoveBezier>(entity).Time)
                World.Get<CDestroy>(entity).Destroy = true;
    }
}
