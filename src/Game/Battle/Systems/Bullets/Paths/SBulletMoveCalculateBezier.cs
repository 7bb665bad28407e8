namespace Brimwold;

public sealed class SBulletMoveCalculateBezier(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
