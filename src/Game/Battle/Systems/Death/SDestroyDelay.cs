namespace Brimwold;

public sealed class SDestroyDelay(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
