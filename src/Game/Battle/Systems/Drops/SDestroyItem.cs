namespace Brimwold;

public sealed class SDestroyItem(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
