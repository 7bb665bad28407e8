namespace Brimwold;

public sealed class SDestroyEntity(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
