/*
 * Keeps two separate tallies of harm: by weapon and by tracked enemy. Init creates the weapon
 * records, and adding or removing a weapon stamps the times that decide whether its harm counts.
 * BossFightController starts and stops the tracking of bosses and reads their harm to work out the
 * health left.
 */
namespace Brimwold;

/// <summary>Counts how much harm each weapon of the hero does while he has it, and what single enemies suffer.</summary>
public sealed class DpsMeter
{
    readonly Dictionary<int, WeaponDamageRecord> _weapons = [];
    readonly Dictionary<int, int> _targets = [];

    public void Init()
    {
        foreach (var row in CsvAssistant.GetWeaponCsv().GetTable()) _weapons[row.ID] = new();
    }

    public void Reset()
    {
        // Clears the weapon records but leaves the tracked targets alone.
        foreach (var record in _weapons.Values) (record.TotalDamage, record.StartTime, record.StopTime) = (0, -1, -1);
    }

    public void PlayerAddWeapon(int weaponId)
    {
        if (Find(weaponId, nameof(PlayerAddWeapon)) is { } record) record.StartTime = Time.NowExact;
    }

    public void PlayerRemoveWeapon(int weaponId)
    {
        if (Find(weaponId, nameof(PlayerRemoveWeapon)) is { } record) record.StopTime = Time.NowExact;
    }

    public void AddDamage(int weaponId, int damage, int targetId)
    {
        // Harm done after the weapon was removed is left out of its total, yet still counts for
        // the target.
        if (_weapons.TryGetValue(weaponId, out var record) && record.IsRunning) record.TotalDamage += damage;
        AddEntityDamage(targetId, damage);
    }

    /// <summary>Harm that no weapon did.</summary>
    public void AddEntityDamage(int targetId, int damage)
    {
        // Targets that are not tracked are skipped, so no entries pile up for ordinary enemies.
        if (_targets.TryGetValue(targetId, out int total)) _targets[targetId] = total + damage;
    }

    public long GetWeaponDamage(int weaponId) => _weapons.GetValueOrDefault(weaponId)?.TotalDamage ?? 0;

    public void StartTrackTarget(int targetId) => _targets[targetId] = 0;
    public void StopTrackTarget(int targetId) => _targets.Remove(targetId);
    public int GetTargetDamage(int targetId) => _targets.GetValueOrDefault(targetId);

    WeaponDamageRecord? Find(int weaponId, string operation)
    {
        if (weaponId <= 0) return null;
        var record = _weapons.GetValueOrDefault(weaponId);
        if (record == null) GLog.LogError($"DpsMeter:{operation} Error-{weaponId}");
        return record;
    }

    sealed class WeaponDamageRecord
    {
        public long TotalDamage;

        /// <summary>−1 for never.</summary>
        public double StartTime = -1, StopTime = -1;

        /// <summary>
        /// Added at 5 and removed at 9, a weapon is stopped; added again at 12, it runs and its old
        /// total grows on.
        /// </summary>
        public bool IsRunning => StartTime >= 0 && StartTime > StopTime;
    }
}
