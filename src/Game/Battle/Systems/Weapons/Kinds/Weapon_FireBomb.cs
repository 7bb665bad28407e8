/*
 * Spaces single bombs evenly from an angle that is drawn anew at each reload. Larger volleys pass
 * NaN as heading.
 */
namespace Brimwold;

/// <summary>Throws one bomb after the other into a ring round the hero.</summary>
public sealed class Weapon_FireBomb : WeaponBase
{
    float _startAngle;

    protected internal override void OnReloadFinish(int trajectory) => _startAngle = Rand.Float(0, 360);

    protected override void Fire(int trajectory)
    {
        var place = BattleManager.PlayerState!.Position;
        var volley = new Volley(place, trajectory);
        // With 6 in the stats and the clip at 2, this is the start angle plus 120. Max keeps the
        // divisor from being 0.
        float heading = trajectory == 1 ? _startAngle + 360f / Math.Max(WeaponStats.Trajectory, 1) * Clip!.Trajectory : float.NaN;
        for (int i = 0; i < trajectory; i++)
            EntityFactory.CreateBullet(BulletId, WeaponStats, place, true, Creator.GetLauncherParam(volley, i, heading), 0);
    }
}
