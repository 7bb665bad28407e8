namespace Brimwold;

public sealed class SBuffIntermittentCharge(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
