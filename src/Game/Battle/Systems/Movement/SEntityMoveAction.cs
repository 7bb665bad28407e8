namespace Brimwold;

public sealed class SEntityMoveAction(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
