namespace Brimwold;

public sealed class SBulletTimeDispose(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
