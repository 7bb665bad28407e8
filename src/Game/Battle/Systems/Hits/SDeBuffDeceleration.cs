namespace Brimwold;

public sealed class SDeBuffDeceleration(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
