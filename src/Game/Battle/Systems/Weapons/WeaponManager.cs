namespace Brimwold;

/// <summary>Carries the hero's weapons.</summary>
public sealed partial class WeaponManager : MonoGlobalSingleton<WeaponManager>
{
    /// <summary>The bullets of these are taken off the field.</summary>
    public List<int> RemovedWeaponIds { get; } = [];

    public bool Enable { get; private set; }
    public int[] GetIds => [];

    /// <param name="triggerCallback">Told in each step how its clip is doing: size, shots left, seconds to reload, seconds left, and whether it reloads.</param>
    public bool AddWeapon(int id, bool isMainHand, Action<int, int, float, float, bool>? triggerCallback) => false;
    public void RemoveWeapon(int id) { }

    public void SetEnable(bool enable) => Enable = enable;
    /// <summary>Their bullets are gone.</summary>
    public void ClearWeaponRemoveIds() => RemovedWeaponIds.Clear();

    public void Clear() { }
}
