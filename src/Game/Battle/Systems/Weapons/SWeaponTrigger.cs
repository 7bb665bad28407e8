namespace Brimwold;

public sealed class SWeaponTrigger(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
