namespace Brimwold;

public sealed class SItemBezier(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
