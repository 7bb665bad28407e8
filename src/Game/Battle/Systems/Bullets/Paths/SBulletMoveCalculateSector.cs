namespace Brimwold;

public sealed class SBulletMoveCalculateSector(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
