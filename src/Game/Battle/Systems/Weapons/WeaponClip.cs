/*
 * Keeps the shots, the fire interval and the reload of one weapon. WeaponBase calls Update in each
 * of its own; this either counts down the reload or counts down to the next PullTrigger, which
 * takes shots from Trajectory and passes them to WeaponBase.Shoot. An empty clip switches to
 * reloading, and the end of the reload fills it again.
 */
namespace Brimwold;

/// <summary>Fires its shots one after the other, and reloads.</summary>
public sealed class WeaponClip
{
    readonly WeaponBase _weapon;
    float _reloadCounter, _fireCounter, _shorter;
    bool _hasFired, _reloading;

    /// <summary>
    /// Reads the weapon's stats and row at once, so both must be set before; WeaponBase.Init does
    /// it in that order.
    /// </summary>
    public WeaponClip(WeaponBase weapon)
    {
        _weapon = weapon;
        Trajectory = Size;
        (_reloadCounter, _fireCounter) = (GetReloadTime(), weapon.WeaponConfig.LaunchInterval);
    }

    /// <summary>Where others read how it is doing.</summary>
    public WeaponClipState? Shown { get; init; }

    /// <summary>Somebody shows it.</summary>
    public bool AutoTriggerState => Shown != null;

    /// <summary>Shots that are left.</summary>
    public int Trajectory { get; set; }
    public int Size => _weapon.WeaponStats.Trajectory;

    /// <summary>Once for each reload, with its end.</summary>
    bool FiresOnReload => _weapon.WeaponConfig.LaunchInterval < 0;

    /// <summary>A new weapon fires at once.</summary>
    public void OnManagerEnable()
    {
        // SetEnable in WeaponManager calls this whenever the weapons go on after a rest; the first
        // volley must not be repeated then.
        if (_hasFired) return;
        _hasFired = true;
        PullTrigger();
    }

    public float GetReloadTime() => _weapon.WeaponStatsGroup.GetCdTime(_shorter);

    /// <param name="value">Seconds by which it reloads faster.</param>
    public void SetAdditionReloadTime(float value)
    {
        _shorter = value;
        // The countdown starts anew with the new time, even in the middle of a reload.
        _reloadCounter = GetReloadTime();
    }

    public void Update(float deltaTime)
    {
        if (_reloading) Reload(deltaTime);
        else if (FiresOnReload) _reloading = true;
        else if ((_fireCounter -= deltaTime) <= 0)
        {
            // Lateness is made up only within one interval: 0.2 with the counter at -0.05 gives
            // 0.15, but 0.02 gives -0.03, which becomes 0. So a long frame leaves no debt of
            // volleys.
            _fireCounter = Math.Max(_fireCounter + _weapon.WeaponConfig.LaunchInterval, 0);
            PullTrigger();
        }
        Shown?.SetClipState(Size, Trajectory, GetReloadTime(), _reloadCounter, _reloading);
    }

    void Reload(float deltaTime)
    {
        _reloadCounter -= deltaTime;
        if (_reloadCounter > 0) return;
        (_reloadCounter, _fireCounter, _reloading, Trajectory) = (GetReloadTime(), 0, false, Size);
        // The clip is already full and no longer reloading here. With _fireCounter at 0, a weapon
        // with an interval fires in the next Update.
        _weapon.OnReloadFinish(Trajectory);
        if (FiresOnReload) PullTrigger();
    }

    void PullTrigger()
    {
        int type = _weapon.WeaponConfig.LaunchType, shots = LaunchTypes.Take(type, _weapon.WeaponConfig.LaunchParam, Trajectory);
        if (shots == 0 && Trajectory > 0) GLog.LogError("Can't find launch type - {0}, make sure you already register it.", type);
        Trajectory -= shots;
        _weapon.Shoot(shots);
        // Looked at after Shoot, so a Trajectory that was changed while firing counts.
        if (Trajectory <= 0) _reloading = true;
    }
}
