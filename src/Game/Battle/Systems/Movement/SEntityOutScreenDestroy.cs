namespace Brimwold;

public sealed class SEntityOutScreenDestroy(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
