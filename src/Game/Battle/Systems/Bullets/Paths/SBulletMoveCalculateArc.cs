namespace Brimwold;

public sealed class SBulletMoveCalculateArc(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
