namespace Brimwold;

public sealed class SBulletMoveCalculateTrackPlayer(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
