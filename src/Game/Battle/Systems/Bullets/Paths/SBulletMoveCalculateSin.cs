namespace Brimwold;

public sealed class SBulletMoveCalculateSin(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
