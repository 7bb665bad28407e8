namespace Brimwold;

public sealed class SBulletMoveCalculateStraightFlyBack(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
