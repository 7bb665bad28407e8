namespace Brimwold;

public sealed class SBulletReflectWalkableArea(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
