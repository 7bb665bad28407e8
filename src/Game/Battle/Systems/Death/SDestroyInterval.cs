namespace Brimwold;

public sealed class SDestroyInterval(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
