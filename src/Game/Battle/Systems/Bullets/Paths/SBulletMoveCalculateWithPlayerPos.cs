/*
 * Keeps bullets at a fixed offset from the player, by writing his position plus OffsetValue as
 * their next position.
 */
namespace Brimwold;

/// <summary>Wherever the hero goes.</summary>
public sealed class SBulletMoveCalculateWithPlayerPos(EntityWorld world) : BattleSystem(world)
{
    readonly Query _bullets = world.All.With<CBulletMoveWithPlayerPos, CBulletMoveData>();

    public override void Update(float seconds)
    {
        var hero = BattleManager.PlayerState!.Position;
        foreach (var entity in _bullets)
        {
            // Elapsed time plays no part: the bullet moves as far as he does.
            World.Get<CBulletMoveData>(entity).NextPos = hero + World.Get<CBulletMoveWithPlayerPos>(entity).OffsetValue;
        }
    }
}
