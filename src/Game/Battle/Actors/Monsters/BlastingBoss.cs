namespace Brimwold;

/// <summary>Wanders about the arena, and stops again and again to set off a blast.</summary>
public abstract class BlastingBoss : MonoEntityControllerSpineBase
{
    protected const int STATE_MOVE = 1, STATE_FIRE = 2, STATE_REST = 3;

    const float WalkTime = 1.2f, FireDelay = .3f;

    readonly List<(WeaponData Weapon, float Warning)> _blasts = [];
    readonly WeightRandomCount _next = new(2);

    /// <summary>Until the next blast. The first one leaves more time to see who has come.</summary>
    float _walkTime = WalkTime + FireDelay;

    protected override int GetDefaultStateID() => STATE_MOVE;

    /// <summary>What it does after a blast.</summary>
    protected virtual int AfterBlast => STATE_MOVE;

    protected override void OnInit()
    {
        float speed = EntityConfig.ControllerParam.GetFloat("SpeedRatio");
        ChooseGoal();
        CreateState(STATE_MOVE, () => PlayAnimation("Move", true), deltaTime =>
        {
            if (Roam(deltaTime, speed)) ChooseGoal();
            ChangeStateAfter(_walkTime, STATE_FIRE);
        });
        CreateBurstState(STATE_FIRE, AfterBlast, 1, FireDelay, Fire);
    }

    /// <param name="warning">Seconds for which its circle is shown; unless given, as long as its fuse burns.</param>
    protected void AddBlast(string weaponName, float? warning = null)
    {
        var weapon = GetWeaponData(weaponName);
        _next.Add(_blasts.Count, 10);
        _blasts.Add((weapon, warning ?? FuseOf(weapon)));
    }

    /// <summary>One that is slow and wide.</summary>
    protected void AddWideBlast(string weaponName) => AddBlast(weaponName, EntityConfig.ControllerParam.GetFloat("WarningWaitTime", 2));

    void Fire()
    {
        _walkTime = WalkTime;
        var (weapon, warning) = _blasts[_next.GetRandom()];
        var place = GetBulletCreatePosition();
        weapon.Shoot(place, new BulletParam_Bezier(place, place));
        BattleManager.CreateWarningCircle(place, weapon.Reach, warning);
    }

    /// <summary>The weapon's own bullet only lights the next one, which lasts until the blast.</summary>
    static float FuseOf(WeaponData weapon)
    {
        var bullets = CsvAssistant.GetBulletCsv();
        int fuse = bullets.GetRowByKey(weapon.Row.BulletID)?.DestroyCreateBulletParams.GetInt("Id") ?? 0;
        return bullets.GetRowByKey(fuse)?.LifeTime ?? 0;
    }
}
