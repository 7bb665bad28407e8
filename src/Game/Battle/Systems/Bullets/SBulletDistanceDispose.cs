namespace Brimwold;

public sealed class SBulletDistanceDispose(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
