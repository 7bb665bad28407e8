namespace Brimwold;

public sealed class SItemCollect(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
