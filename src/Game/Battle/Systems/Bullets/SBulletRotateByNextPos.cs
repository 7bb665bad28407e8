namespace Brimwold;

public sealed class SBulletRotateByNextPos(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
