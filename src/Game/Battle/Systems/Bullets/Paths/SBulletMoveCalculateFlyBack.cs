namespace Brimwold;

public sealed class SBulletMoveCalculateFlyBack(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
