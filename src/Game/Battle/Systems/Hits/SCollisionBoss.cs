namespace Brimwold;

public sealed class SCollisionBoss(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
