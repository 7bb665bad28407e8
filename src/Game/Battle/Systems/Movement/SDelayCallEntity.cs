namespace Brimwold;

public sealed class SDelayCallEntity(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
