namespace Brimwold;

public sealed class SBulletMoveCalculateFollowPlayer(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
