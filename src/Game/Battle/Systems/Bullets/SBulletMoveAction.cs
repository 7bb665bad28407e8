namespace Brimwold;

public sealed class SBulletMoveAction(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
