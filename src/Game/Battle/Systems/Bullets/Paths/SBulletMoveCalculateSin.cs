/*
 * Sets each bullet by the way it has flown along its line, plus a swing to the side.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>In waves.</summary>
public sealed class SBulletMoveCalculateSin(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveSin, CBulletMoveData>();

    public override void Update(float seconds)
    {
        foreach (var entity in _bullets)
        {
            var path = World.Get<CBulletMoveSin>(entity);
            float way = World.Get<CBulletMoveSinParam>(entity).X += path.Speed * seconds;
            var side = new Vector3(path.Direction.Z, 0, -path.Direction.X);
            // ZScale is the widest swing, and a full wave takes 2π times XScale units of way.
            World.Get<CBulletMoveData>(entity).NextPos = path.StartPos + path.Direction * way + side * (path.ZScale * MathF.Sin(way / path.XScale));
        }
    }
}
