namespace Brimwold;

public sealed class SItemWait(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
