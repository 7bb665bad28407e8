namespace Brimwold;

public sealed class SDestroyBullet(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
