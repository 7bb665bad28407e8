namespace Brimwold;

public sealed class SCollisionPlayer(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
