namespace Brimwold;

public sealed class SBulletMoveCalculateStraight(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
