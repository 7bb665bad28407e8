namespace Brimwold;

public sealed class SBulletReflectBarrier(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
