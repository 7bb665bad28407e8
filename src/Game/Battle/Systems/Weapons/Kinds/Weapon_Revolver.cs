/*
 * Fires volleys from the hero or from one of two hand points, and may win shots back by kills or
 * bring a second weapon along. OnInit reads these extras from the parameters, subscribes to kills
 * and adds the second weapon; OnDeInit takes both back.
 */
namespace Brimwold;

/// <summary>A revolver, or one in each hand. Some reload with each kill.</summary>
public sealed class Weapon_Revolver : WeaponBase
{
    const int Group = 35;

    int _shotsForKill, _second, _leftBullet;

    protected override void OnInit()
    {
        var param = WeaponConfig.Params;
        if (param?.ContainsKey("MinusReloadTime") == true) Clip!.SetAdditionReloadTime(param.GetFloat("MinusReloadTime"));
        _shotsForKill = param.GetInt("KillEnemyReload");
        _leftBullet = CsvAssistant.GetBulletCsv().GetRowByKey(BulletId)?.DestroyCreateBulletParams.GetInt("Id") ?? 0;
        if (_shotsForKill > 0) BattleManager.OnEnemyKilled += OnKillEnemyEvent;
        _second = param.GetInt("SecondWeaponId");
        if (_second == 0) return;
        var clip = BattleManager.PlayerState!.SecondWeaponClip;
        (clip.WeaponId, clip.WeaponSkillId) = (_second, Group);
        WeaponManager.Instance.AddWeapon(_second, false, clip);
        BattleManager.DpsMeter.PlayerAddWeapon(_second);
    }

    protected override void OnDeInit()
    {
        BattleManager.OnEnemyKilled -= OnKillEnemyEvent;
        if (_second != 0) WeaponManager.Instance.RemoveWeapon(_second);
    }

    protected override void Fire(int trajectory)
    {
        var hero = BattleManager.PlayerState!;
        bool isInHand = IsCustomizedWeapon(Group);
        Creator.FireBullet(trajectory, BulletId, WeaponStatsGroup, !isInHand ? hero.Position : IsMainHand ? hero.FirePoint4 : hero.FirePoint5, true);
    }

    void OnKillEnemyEvent(List<HitEventData> kills)
    {
        // A left bullet of 0 means that there is none, so an id of 0 must not match it.
        int own = kills.Count(kill => kill.BulletEntityId == BulletId || kill.BulletEntityId == _leftBullet && _leftBullet != 0);
        // The clip is not filled beyond its size: with 5 of 6 left, two kills worth 1 shot each
        // give min(7, 6) = 6.
        Clip!.Trajectory = Math.Min(Clip.Trajectory + own * _shotsForKill, Clip.Size);
    }
}
