using System.Numerics;

namespace Brimwold;

/// <summary>The weapon of a monster or of a bullet.</summary>
/// <param name="LaunchType">0 the whole clip, 1 so many shots, 2 such a share of it.</param>
/// <param name="LaunchTriggerInterval">Below 0 it fires only when it has reloaded.</param>
/// <param name="EntityCorrectOffset">Its muzzle, for one who faces right.</param>
public record struct CWeaponData(
    int LaunchType, int LaunchParam, float LaunchTriggerInterval, int BulletId, WeaponStats WeaponStats, Vector3 EntityCorrectOffset);

/// <param name="Ready">It fires next.</param>
public record struct CWeaponTriggerState(bool Ready);
public record struct CWeaponTriggerIntervalTimer(float Counter);
public record struct CWeaponClipReloadTimer(float Counter);

/// <summary>Shots that are left.</summary>
public record struct CWeaponClipTrajectory(int Value);
