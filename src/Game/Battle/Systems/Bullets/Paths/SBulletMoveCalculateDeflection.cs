namespace Brimwold;

public sealed class SBulletMoveCalculateDeflection(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
