/*
 * Aims each bullet afresh at the hero's present position on every update, with no limit on how
 * sharply it turns.
 */
namespace Brimwold;

/// <summary>After the hero.</summary>
public sealed class SBulletMoveCalculateFollowPlayer(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveFollowPlayer, CBulletMoveData>();

    public override void Update(float seconds)
    {
        var hero = BattleManager.PlayerState!.Position;
        foreach (var entity in _bullets)
        {
            var place = World.Get<CBulletTransformData>(entity).Position;
            // Normalized, so the distance to him does not change its pace.
            World.Get<CBulletMoveData>(entity).NextPos = place + (hero - place).Normalized() * (World.Get<CBulletMoveFollowPlayer>(entity).MoveSpeed * seconds);
        }
    }
}
