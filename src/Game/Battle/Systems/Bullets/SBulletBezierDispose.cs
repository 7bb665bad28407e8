namespace Brimwold;

/// <summary>The end of their curve. One without a length stays where it is, until its time is over.</summary>
public sealed class SBulletBezierDispose(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveBezier, CBulletMoveBezierParam>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
            if (World.Get<CBulletMoveBezier>(entity).Time is > 0 and var time && World.Get<CBulletMoveBezierParam>(entity).Value >= time)
                World.Get<CDestroy>(entity).Destroy = true;
    }
}
