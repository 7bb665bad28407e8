namespace Brimwold;

/// <summary>Arrows that hunt by themselves for as long as he has it. New numbers mean new arrows.</summary>
public sealed class Weapon_WhistleArrow : WeaponBase
{
    /// <summary>Smaller changes are left alone.</summary>
    const float Least = .001f;

    (float Harm, float Size, float Speed, int Count) _made;
    bool _isDue;

    protected override void OnInit()
    {
        _made = Now;
        _isDue = true;
    }

    protected override void OnStatsChanged()
    {
        var now = Now;
        if (now.Count == _made.Count && !Differs(now.Harm, _made.Harm) && !Differs(now.Size, _made.Size) && !Differs(now.Speed, _made.Speed)) return;
        _made = now;
        // The new ones come when the old ones are gone.
        WeaponManager.Instance.RemovedWeaponIds.Add(WeaponId);
        WeaponManager.Instance.OnWeaponRemoveIdsQueue.Enqueue(() => _isDue = true);
    }

    protected override void OnUpdate(float deltaTime)
    {
        if (!_isDue) return;
        _isDue = false;
        var path = new BulletParam_WhistleArrow(WeaponConfig.Params.GetFloat("AngleSpeed"));
        for (int i = 0; i < _made.Count; i++)
            EntityFactory.CreateBullet(BulletId, WeaponStatsGroup, BattleManager.PlayerState!.Position, true, path, WeaponId, copyStats: true);
    }

    (float Harm, float Size, float Speed, int Count) Now => (
        WeaponStatsGroup.GetApRate(), WeaponStatsGroup.GetBulletShapeRate(), WeaponStatsGroup.GetBulletSpeedRate(), (int)WeaponStatsGroup.GetBulletTrajectory());

    static bool Differs(float a, float b) => Math.Abs(a - b) > Least;
}
