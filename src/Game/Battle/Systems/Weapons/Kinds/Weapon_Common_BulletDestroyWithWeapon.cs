namespace Brimwold;

/// <summary>A gun whose bullets go with it.</summary>
public sealed class Weapon_Common_BulletDestroyWithWeapon : Weapon_Common
{
    protected override int BindingId => WeaponId;
}
