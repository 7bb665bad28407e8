namespace Brimwold;

/// <summary>What heals the hero hurts those round him as much.</summary>
public sealed class Weapon_OnHealing_WaistRadiationFilter : Gear
{
    protected override void OnPlayerHealing(HealSource source, float amount)
    {
        WeaponStatsGroup.Set(Stat.ApRoot, (int)amount).Set(Stat.Ap, 0);
        FireBullet(Hero.Position);
    }
}
