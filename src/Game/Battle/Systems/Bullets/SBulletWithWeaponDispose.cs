namespace Brimwold;

public sealed class SBulletWithWeaponDispose(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
