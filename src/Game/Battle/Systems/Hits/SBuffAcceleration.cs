namespace Brimwold;

public sealed class SBuffAcceleration(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
