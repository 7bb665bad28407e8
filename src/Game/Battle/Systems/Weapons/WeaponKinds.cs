namespace Brimwold;

/// <summary>The kinds of weapons by the number in their row.</summary>
static class WeaponKinds
{
    static readonly Dictionary<int, Func<WeaponBase>> All = new()
    {
        [-1] = static () => new Weapon_Common_BulletDestroyWithWeapon(),
        [0] = static () => new Weapon_Common(),
        [1] = static () => new Weapon_KnifeLight(),
        [2] = static () => new Weapon_FireBomb(),
        [3] = static () => new Weapon_Garlic(),
        [4] = static () => new Weapon_Pigeon(),
        [5] = static () => new Weapon_Gatlin(),
        [6] = static () => new Weapon_WhistleArrow(),
        [7] = static () => new Weapon_PigeonUpgrade(),
        [20] = static () => new Weapon_EnergyNecklace(),
        [29] = static () => new Weapon_Revolver(),
        [30] = static () => new Weapon_BaseballBat(),
    };

    /// <summary>Null for a number that nobody has.</summary>
    public static WeaponBase? Create(int kind) => All.TryGetValue(kind, out var create) ? create() : null;
}
