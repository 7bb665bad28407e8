namespace Brimwold;

public sealed class SDeBuffBleed(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
