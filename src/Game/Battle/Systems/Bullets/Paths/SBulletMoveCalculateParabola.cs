using System.Numerics;

namespace Brimwold;

/// <summary>Thrown into the air; it tilts on its way up and down.</summary>
public sealed class SBulletMoveCalculateParabola(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveParabola, CBulletMoveData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            var path = World.Get<CBulletMoveParabola>(entity);
            float time = World.Get<CBulletMoveParabolaParam>(entity).Value += seconds;
            var next = path.StartPos + new Vector3(path.XSpeed * time, 0, path.ZSpeed * time - path.G * time * time / 2);
            World.Get<CBulletMoveData>(entity).NextPos = next;
            ref var bullet = ref World.Get<CBulletTransformData>(entity);
            float climb = EcsMath.GetEcsEulerAngle(next - bullet.Position);
            bullet.Angle = Upright + (path.XSpeed > 0 ? -MostTilt : MostTilt) * climb;
        }
    }

    /// <summary>As it was drawn, and how far it tilts.</summary>
    const float Upright = 90, MostTilt = 70;
}
