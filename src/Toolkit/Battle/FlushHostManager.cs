/*
 * Holds volleys in a first-in, first-out queue and fires at most 15 of them per frame, so a burst
 * of 40 leaves in three frames as 15, 15 and 10. Both AddHostBullet overloads only enqueue; Update
 * does the firing. Whatever still waits when the battle ends is dropped.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Spreads a burst of volleys over some frames.</summary>
public sealed class FlushHostManager : MonoGlobalSingleton<FlushHostManager>
{
    /// <summary>Volleys in one frame.</summary>
    const int SINGLE_FRAME_FLUSH_HOST_COUNT_BULLET = 15;

    readonly Queue<HostBulletParam> _hostBullets = [];

    public void AddHostBullet(int trajectory, int bulletId, Vector3 pos, WeaponStats weaponStats, bool isPlayerFire) =>
        AddHostBullet(new(weaponStats, bulletId, pos, trajectory, isPlayerFire));

    public void AddHostBullet(HostBulletParam param) => _hostBullets.Enqueue(param);

    public void OnGameFinish() => _hostBullets.Clear();

    protected override void Update()
    {
        // Stands before the pause check, so the queue is emptied outside a battle even while time
        // stands still.
        if (!GameModules.IsInBattle) OnGameFinish();
        // During a pause nothing is fired and the queue is kept for later.
        if (Time.Delta == 0) return;
        for (int i = 0; i < SINGLE_FRAME_FLUSH_HOST_COUNT_BULLET && _hostBullets.TryDequeue(out var shot); i++)
            EntityFactory.GetLauncherCreator(shot.WeaponStats.WeaponId).FireBullet(shot.Trajectory, shot.BulletId, shot.WeaponStats, shot.Pos, shot.IsPlayerFire);
    }

    public readonly record struct HostBulletParam(WeaponStats WeaponStats, int BulletId, Vector3 Pos, int Trajectory, bool IsPlayerFire);
}
