namespace Brimwold;

public sealed class SBulletMoveCalculateWithPlayerPos(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
