/*
 * Fills sets from the registry. Each Set method notes an id and merges that source's numbers, and
 * returns the set so that calls can be chained. The order of the chain matters where an
 * attribute's last value counts. The Create methods hand out a set that the caller must recycle,
 * while the Build methods do so themselves through Take.
 */
namespace Brimwold;

// Whose numbers a set holds.
public sealed partial class AttributeSet
{
    /// <summary>
    /// The id is kept even when the registry has no numbers for it; adding null changes nothing.
    /// </summary>
    public AttributeSet SetEntity(int entityId)
    {
        EntityId = entityId;
        return Add(BattleUnitRegistry.GetEntityModifiers(entityId));
    }

    public AttributeSet SetWeapon(int weaponId)
    {
        WeaponId = weaponId;
        return Add(BattleUnitRegistry.GetWeaponModifiers(weaponId));
    }

    public AttributeSet SetBullet(int bulletId)
    {
        BulletId = bulletId;
        return Add(BattleUnitRegistry.GetBulletModifiers(bulletId));
    }

    public AttributeSet SetWave(int waveId)
    {
        WaveId = waveId;
        return Add(BattleUnitRegistry.GetWaveModifiers(waveId));
    }

    /// <summary>What the rules of the run give to all monsters.</summary>
    public AttributeSet AddRunRuleModifiers() => Add(BattleUnitRegistry.RunRules);

    /// <summary>What equipment and talents give to the hero.</summary>
    public AttributeSet AddHeroModifiers()
    {
        // A wave below 0 marks the hero.
        WaveId = -1;
        // A bonus of 0.2 on an unset MaxHpRate makes 1.2; a plain Add would take 0.2 as the whole
        // rate.
        return AddOverDefault(BattleUnitRegistry.HeroModifiers);
    }

    /// <summary>What he has won in this run.</summary>
    public AttributeSet AddDynamicModifiers()
    {
        foreach (var value in BattleUnitRegistry.DynamicModifiers) Add(value);
        return this;
    }

    /// <summary>
    /// Works on a copy, so adding a weapon leaves the shared PlayerStats alone.
    /// </summary>
    public static AttributeSet CreateFromPlayer() => Create().Add(BattleUnitRegistry.PlayerStats);
    public static AttributeSet CreatePlayerWeaponSet(int weaponId) => CreateFromPlayer().SetWeapon(weaponId);
    public static AttributeSet CreateWithEntity(int entityId) => Create().AddRunRuleModifiers().SetEntity(entityId);
    public static AttributeSet CreateForEntity(int entityId, List<AttributeValue> bonus) => Create().SetEntity(entityId).AddOverDefault(bonus);

    public static WeaponStats BuildPlayerWeaponStats(int weaponId) => Take(CreatePlayerWeaponSet(weaponId), static set => set.ToWeaponStats());

    /// <summary>
    /// Only the ids of the weapon are used; the monster's numbers are gathered anew.
    /// </summary>
    public static BulletStats BuildBulletStats(in WeaponStats weapon, int bulletId) =>
        Take(OfMonster(weapon.WaveId, weapon.EntityId, weapon.WeaponId).SetBullet(bulletId), static set => set.ToBulletStats());

    internal static AttributeSet OfMonster(int waveId, int entityId, int weaponId) =>
        Create().AddRunRuleModifiers().SetWave(waveId).SetEntity(entityId).SetWeapon(weaponId);

    internal static T Take<T>(AttributeSet set, Func<AttributeSet, T> record)
    {
        // Must run before Recycle, which clears the ids and lets the next Create hand out the same
        // set.
        var result = record(set);
        set.Recycle();
        return result;
    }
}
