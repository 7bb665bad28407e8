/*
 * Fires sweeps beside the hero that change sides with each bullet, along with an optional second
 * bullet that flies straight and an optional heal. OnStatsChanged works out the distance and the
 * second bullet's stats, which Fire reads. OnReloadFinish tops up the clip, takes the starting
 * side from where the hero faces and arms the heal, which OnHitEnemy spends on the first hit by
 * one of the listed bullets.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Sweeps to the left and to the right. Some heal the hero, and some send a wave after each sweep.</summary>
public sealed class Weapon_KnifeLight : WeaponBase
{
    const float Gap = .5f;

    /// <summary>Its bullets, and what they leave.</summary>
    readonly List<int> _bullets = [];
    AttributeSet? _deputyStats;
    float _side;
    bool _toRight, _canHeal;

    int DeputyId => WeaponConfig.Params.GetInt("DeputyBulletId");
    float Heal => WeaponConfig.Params.GetFloat("ExtraLeechPercent") + WeaponConfig.Params.GetFloat("UpgradeLeech");

    protected override void OnInit()
    {
        _bullets.AddRange(BulletManager.WithHeirs(BulletId));
        if (DeputyId != 0) _bullets.Add(DeputyId);
        if (Heal > 0) BattleManager.OnBulletHit += OnHitEnemy;
    }

    protected override void OnDeInit()
    {
        // Taking off a handler that was not added does nothing, so there is no need to ask for the
        // heal again.
        BattleManager.OnBulletHit -= OnHitEnemy;
        _deputyStats?.Recycle();
    }

    protected override void OnStatsChanged()
    {
        float width = CsvAssistant.GetBulletCsv().GetRowByKey(BulletId)?.ShapeParam.FirstOrDefault() ?? 0;
        // Half the scaled width plus the gap: width 4 at rate 1.5 gives 4 * 1.5 / 2 + 0.5 = 3.5.
        // Without a row or a shape, the gap alone is left.
        _side = width * WeaponStatsGroup.GetBulletShapeRate() / 2 + Gap;
        if (DeputyId == 0) return;
        _deputyStats ??= AttributeSet.Create();
        // The same set serves each change, so the old numbers must go before the new ones are
        // added.
        _deputyStats.Clear();
        _deputyStats.Add(WeaponStatsGroup).Set(Stat.ApRate, WeaponStatsGroup.GetApRate() * WeaponConfig.Params.GetFloat("DeputyBulletApRate"));
    }

    protected internal override void OnReloadFinish(int trajectory)
    {
        _canHeal = true;
        Clip!.Trajectory += WeaponConfig.Params.GetInt("ExtraTrajectory");
        _toRight = BattleManager.PlayerState!.FacingRight;
    }

    protected override void Fire(int trajectory)
    {
        var hero = BattleManager.PlayerState!.Position;
        for (int i = 0; i < trajectory; i++)
        {
            var way = _toRight ? Vector3.UnitX : -Vector3.UnitX;
            var place = hero + way * _side;
            EntityFactory.CreateBullet(BulletId, WeaponStatsGroup, place, true, new BulletParam_OffsetWithPlayer(), 0, copyStats: true);
            if (_deputyStats != null) EntityFactory.CreateBullet(DeputyId, _deputyStats, place, true, new BulletParam_Straight(way), 0, copyStats: true);
            // It is drawn to the right.
            var sweep = FxManager.Get(WeaponConfig.Params.GetInt("FxId"), hero, GoManager.PlayerData!.Root, WeaponStatsGroup.GetBulletShapeRate());
            sweep.Node.LocalTurn = _toRight ? 0 : 180;
            // This outlasts the call: three sweeps that begin right go right, left, right, and the
            // next call begins left unless a reload sets the side anew.
            _toRight = !_toRight;
        }
    }


    /// <summary>Once for each reload.</summary>
    void OnHitEnemy(List<HitEventData> hits)
    {
        if (!_canHeal || !hits.Exists(hit => _bullets.Contains(hit.BulletEntityId))) return;
        _canHeal = false;
        BattleManager.PlayerState!.RecoverHp(Heal, HealSource.Skill);
    }
}
