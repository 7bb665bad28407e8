namespace Brimwold;

public sealed class SBulletMoveCalculateWhistleArrow(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
