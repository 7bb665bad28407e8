namespace Brimwold;

/// <summary>Carries the hero's weapons.</summary>
public sealed class WeaponManager : MonoGlobalSingleton<WeaponManager>
{
    readonly OrderedDictionary<int, WeaponBase> _weapons = [];
    readonly List<WeaponBase> _now = [];

    /// <summary>The bullets of these are taken off the field.</summary>
    public List<int> RemovedWeaponIds { get; } = [];

    /// <summary>To be done when they are gone.</summary>
    public Queue<Action> OnWeaponRemoveIdsQueue { get; } = [];

    public bool Enable { get; private set; } = true;
    public int[] GetIds => [.. _weapons.Keys];
    public IEnumerable<Gear> Gear => _weapons.Values.OfType<Gear>();

    /// <param name="shown">Kept up to date with how its clip is doing; null when nobody shows it.</param>
    /// <returns>False for one that is unknown or that he has already.</returns>
    public bool AddWeapon(int id, bool isMainHand, WeaponClipState? shown)
    {
        if (_weapons.ContainsKey(id)) return false;
        if (CsvAssistant.GetWeaponCsv().GetRowByKey(id) is not { } row)
        {
            GLog.LogError("Can't find weapon by id - {0}.", id);
            return false;
        }
        if (WeaponKinds.Create(row.weapon_class_id) is not { } weapon)
        {
            GLog.LogError("Can't find weapon control script by id - {0}.", id);
            return false;
        }
        _weapons.Add(id, weapon);
        weapon.Init(row, isMainHand, shown, Enable);
        return true;
    }

    public void RemoveWeapon(int id)
    {
        if (_weapons.Remove(id, out var weapon))
        {
            weapon.DeInit();
            RemovedWeaponIds.Add(id);
        }
        else GLog.LogWarning($"Can't find weapon - {id}, make sure id is correct.");
    }

    /// <summary>They rest, or go on.</summary>
    public void SetEnable(bool enable)
    {
        if (Enable == enable) return;
        Enable = enable;
        if (!enable) return;
        foreach (var weapon in _weapons.Values.ToArray()) weapon.OnManagerEnable();
    }

    /// <summary>Their bullets are gone.</summary>
    public void ClearWeaponRemoveIds()
    {
        RemovedWeaponIds.Clear();
        while (OnWeaponRemoveIdsQueue.TryDequeue(out var action)) action();
    }

    public void Clear()
    {
        // A weapon may take others with it.
        foreach (int id in GetIds)
            if (_weapons.ContainsKey(id)) RemoveWeapon(id);
    }

    protected override void Update()
    {
        if (!Enable || Time.Delta == 0) return;
        _now.Clear();
        _now.AddRange(_weapons.Values);
        foreach (var weapon in _now)
            if (_weapons.ContainsKey(weapon.WeaponId)) weapon.Update(Time.Delta);
    }
}
