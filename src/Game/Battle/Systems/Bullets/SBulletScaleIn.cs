namespace Brimwold;

public sealed class SBulletScaleIn(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
