namespace Brimwold;

public sealed class SItemFly(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
