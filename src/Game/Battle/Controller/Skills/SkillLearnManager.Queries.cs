namespace Brimwold;

// For the screens of the battle.
public sealed partial class SkillLearnManager
{
    /// <summary>Two weapons that shoot as one: the harm of the second group belongs to the first weapon.</summary>
    const int TwinWeapon = 12121, TwinGroup = 13;

    public WeaponSkillGroup? GetWeaponGroupOf(int weaponId) => Weapons.TryGetValue(weaponId, out var row) ? _weaponGroups[row.weapon_skill_id] : null;
    public SupplySkillGroup? GetSupplyGroupOf(int supplyId) => Supplies.TryGetValue(supplyId, out var row) ? _supplyGroups[row.Supply_type] : null;

    public List<int> GetLearnHistory() => [.. _history];
    public List<int> GetLearnedWeaponGroupIds() => [.. _learnedWeaponGroups];
    public List<int> GetLearnedWeaponIds() => _learnedWeaponGroups.ConvertAll(id => _weaponGroups[id].CurrentId);
    public List<int> GetLearnedSupplyIds() => _learnedSupplyTypes.ConvertAll(type => _supplyGroups[type].CurrentId);
    public List<int> GetAllLearnedSkillIds() => [.. GetLearnedWeaponIds(), .. GetLearnedSupplyIds()];

    // The stars of its kind, not those that it has.
    public int GetWeaponMaxLevel(int weaponId) => GetWeaponGroupOf(weaponId)?.GetMaxLevel(weaponId) ?? 0;
    public int GetSupplyMaxLevel(int supplyId) => GetSupplyGroupOf(supplyId)?.MaxLevel ?? 0;

    /// <summary>One of these is the supply that it needs.</summary>
    public bool CanEvolveWeapon(int weaponId, List<int> ids) => GetWeaponGroupOf(weaponId) is { EvolvedLevel: 0 } group
        && _evolveSupplyTypes.TryGetValue(group.GroupId, out int type) && ids.Exists(id => GetSupplyGroupOf(id)?.SupplyType == type);

    /// <summary>The first level of the supply with which a weapon evolves, or is used up by the other one of a pair; null when none does that.</summary>
    public SupplyRow? GetEvolveSupply(int weaponId) =>
        GetWeaponGroupOf(weaponId) is { } group
        && (_evolveSupplyTypes.TryGetValue(group.GroupId, out int type) || GetEvolveTwin(weaponId) is { } twin && _evolveSupplyTypes.TryGetValue(twin.weapon_skill_id, out type))
            ? CsvAssistant.GetSupplyCsv().GetTable().Find(row => row.Supply_type == type)
            : null;

    /// <summary>The weapon that its evolution uses up besides; null for most, which evolve alone.</summary>
    public WeaponRow? GetEvolveTwin(int weaponId)
    {
        if (GetWeaponGroupOf(weaponId) is not { } group) return null;
        var needed = _weaponGroups.Values.Select(static other => other.FirstEvolved?.limit_skill_active ?? []).FirstOrDefault(ids => ids.Any(group.Ids.Contains)) ?? [];
        return needed.Except(group.Ids).Select(static id => Weapons[id]).FirstOrDefault();
    }

    /// <summary>A group of weapons that has not evolved yet, and that the hero has or may still get, with the other one of a pair.</summary>
    public bool CanStillEvolve(int weaponGroup)
    {
        var group = _weaponGroups[weaponGroup];
        List<int> missing = [weaponGroup];
        if (GetEvolveTwin(group.Ids.First()) is { } twin) missing.Add(twin.weapon_skill_id);
        missing.RemoveAll(_learnedWeaponGroups.Contains);
        return group.EvolvedLevel == 0 && _learnedWeaponGroups.Count + missing.Count <= Places
            && !((WeaponCsvPlus)CsvAssistant.GetWeaponCsv()).NeverOffered.Overlaps(missing);
    }

    /// <summary>The hero has a kind of supplies, or may still get it.</summary>
    public bool CanStillHold(int supplyType) => _supplyGroups[supplyType].IsHeld || !IsFull(_supplyGroups.Values);

    public bool IsEvolveSupplyForAny(int supplyType, List<int> weaponIds) =>
        weaponIds.Exists(id => GetWeaponGroupOf(id) is { } group && _evolveSupplyTypes.TryGetValue(group.GroupId, out int type) && type == supplyType);

    /// <summary>The part of all harm that each weapon has done, with all its levels.</summary>
    public List<(int WeaponId, float Share)> GetWeaponDamageShares()
    {
        var harm = _learnedWeaponGroups.ConvertAll(id => (Weapon: _weaponGroups[id].CurrentId, Total: GetDamage(id) + (_weaponGroups[id].CurrentId == TwinWeapon ? GetDamage(TwinGroup) : 0)));
        long total = harm.Sum(weapon => weapon.Total);
        return harm.ConvertAll(weapon => (weapon.Weapon, total < 1 ? 0 : (float)weapon.Total / total));
    }

    long GetDamage(int groupId) => _weaponGroups.TryGetValue(groupId, out var group) ? group.Ids.Sum(BattleManager.DpsMeter.GetWeaponDamage) : 0;
}
