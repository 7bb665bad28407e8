namespace Brimwold;

public sealed class SBreathe(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
