namespace Brimwold;

public sealed class SWeaponTriggerInterval(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
