/*
 * Makes the weapon object for the weapon_class_id of a row. WeaponManager.AddWeapon calls Create,
 * keeps the result under the weapon's id and then calls Init on it; until then it has no row,
 * stats or clip. For a number that is not in the table Create gives null, upon which AddWeapon
 * logs an error and returns false.
 */
namespace Brimwold;

/// <summary>The kinds of weapons by the number in their row.</summary>
static class WeaponKinds
{
    /// <summary>
    /// Holds functions, not weapons, because a weapon carries its own clip and stats: two rows of
    /// kind 3 get two separate Weapon_Garlic. The numbers must agree with those in the weapon rows,
    /// so a changed one gives existing rows another behaviour. A number written twice raises no
    /// error here, as the later entry replaces the earlier.
    /// </summary>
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
        [8] = static () => new Weapon_CritBleed(),
        [9] = static () => new Weapon_KillCounter_ApRate(),
        [10] = static () => new Weapon_KillCounter_CdTimeRate(),
        [11] = static () => new Weapon_KillCounter_HpRecover(),
        [12] = static () => new Weapon_OnKillMonster_FireBullet(),
        [13] = static () => new Weapon_OnKillBossOrElite_RecoverHp(),
        [14] = static () => new Weapon_OnKillBossOrElite_ApRate(),
        [15] = static () => new Weapon_OnMoveDuration_RecoverHp(),
        [16] = static () => new Weapon_KillCounter_RapidMarch(),
        [17] = static () => new Weapon_OnBeHitted_ShellCoat(),
        [18] = static () => new Weapon_OnHealing_BoneWaistSupport(),
        [19] = static () => new Weapon_WaistChangeGenerator(),
        [20] = static () => new Weapon_EnergyNecklace(),
        [21] = static () => new Weapon_OnKillBossOrElite_MoveSpeedAndCdTime(),
        [22] = static () => new Weapon_JetPowerShoes(),
        [23] = static () => new Weapon_OnMoveDistance_RadiationPropulsionShoe(),
        [24] = static () => new Weapon_OnBeHitted_RadiationResistantCombatSuit(),
        [25] = static () => new Weapon_OnHealing_WaistRadiationFilter(),
        [26] = static () => new Weapon_KillCounter_TitaniumBelt(),
        [27] = static () => new Weapon_OnKillBossOrElite_WaistMechanicalArmor(),
        [28] = static () => new Weapon_PowerArmor(),
        [29] = static () => new Weapon_Revolver(),
        [30] = static () => new Weapon_BaseballBat(),
    };

    /// <summary>Null for a number that nobody has.</summary>
    public static WeaponBase? Create(int kind) => All.TryGetValue(kind, out var create) ? create() : null;
}
