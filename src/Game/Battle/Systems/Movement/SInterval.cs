namespace Brimwold;

public sealed class SInterval(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
