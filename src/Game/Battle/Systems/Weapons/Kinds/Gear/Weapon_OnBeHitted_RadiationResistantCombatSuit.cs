namespace Brimwold;

/// <summary>Answers a hit, and then rests.</summary>
public sealed class Weapon_OnBeHitted_RadiationResistantCombatSuit : Gear
{
    protected override void OnPlayerBeAttacked(DamageSource source, float harm) => FireBullet(Hero.Position, Param("CdTime"));
}
