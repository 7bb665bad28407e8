namespace Brimwold;

public sealed class SBulletScaleOut(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
