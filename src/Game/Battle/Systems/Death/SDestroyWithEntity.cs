namespace Brimwold;

public sealed class SDestroyWithEntity(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
