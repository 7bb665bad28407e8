namespace Brimwold;

public sealed class SEntityNearestPosCheck(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
