namespace Brimwold;

public sealed class SEntityRotateAction(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
