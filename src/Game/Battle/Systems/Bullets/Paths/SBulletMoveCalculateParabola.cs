namespace Brimwold;

public sealed class SBulletMoveCalculateParabola(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
