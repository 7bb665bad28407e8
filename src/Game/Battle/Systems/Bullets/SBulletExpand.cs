namespace Brimwold;

public sealed class SBulletExpand(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
