namespace Brimwold;

public sealed class SWeaponClipReload(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
