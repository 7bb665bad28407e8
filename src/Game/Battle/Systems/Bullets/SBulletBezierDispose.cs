namespace Brimwold;

public sealed class SBulletBezierDispose(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
