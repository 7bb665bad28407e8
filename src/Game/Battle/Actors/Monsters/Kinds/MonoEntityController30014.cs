/*
 * Follows the hero, then picks a rush, a combo or a circle. The two throwing attacks play the same
 * animation, and its "Fire" event decides by the current state what is thrown. A combo only fills
 * _lobsLeft there; OnUpdate then lobs the balls one by one while the animation stands still.
 */
namespace Brimwold;

/// <summary>Patchwork Bull: rushes at the hero and throws to both sides on the way, lobs one ball after the other at him, or many in a ring.</summary>
public sealed class MonoEntityController30014 : GallopingBoss
{
    const int STATE_CHARGE_PRE = 21, STATE_CHARGE_ING = 22, STATE_CHARGE_EXIT = 23, STATE_ATTACK_COMBO = 3, STATE_ATTACK_CIRCLE = 4;

    /// <summary>In seconds, times its speed, and in units.</summary>
    const float FollowTime = 1.5f, RushTime = 1.5f, RushSpeed = 3, ThrowDistance = 5;

    WeaponData _combo = null!, _circle = null!;
    float _lobWait, _lobPause, _comboRadius, _circleRadius;
    int _lobsLeft, _side = 1;

    protected override void OnInit()
    {
        var param = EntityConfig.ControllerParam;
        (_combo, _circle) = (GetWeaponData("ShootComboWeaponIndex"), GetWeaponData("ShootCircleWeaponIndex"));
        (_lobPause, _comboRadius, _circleRadius) = (param.GetFloat("ShootComboInterval"), param.GetFloat("ShootComboRadius"), param.GetFloat("ShootCircleRadius"));
        ShootFrom("BulletMark");
        CreateFollowState(STATE_FOLLOW, FollowTime, static () => Rand.Int(0, 3) switch { 0 => STATE_CHARGE_PRE, 1 => STATE_ATTACK_COMBO, _ => STATE_ATTACK_CIRCLE });
        CreateGallopStates(STATE_CHARGE_PRE, STATE_CHARGE_ING, EntityConfig.MoveSpeed * RushSpeed * RushTime, Gallop);
        CreateState(STATE_CHARGE_EXIT, () => PlayThen("Attack1_3", STATE_FOLLOW));
        foreach (int attack in (int[])[STATE_ATTACK_COMBO, STATE_ATTACK_CIRCLE])
            CreateState(attack, () => PlayThen("Attack2", STATE_FOLLOW), _ => FaceHero());
        if (Figure != null) Figure.Happened += (_, name) => OnAnimationEvent(name);
    }

    protected override void OnUpdate(float deltaTime)
    {
        // The wait counts down only while balls are left, so the order of the two tests matters.
        if (_lobsLeft < 1 || (_lobWait -= deltaTime) > 0) return;
        // Adding keeps the pace when an update comes late: a pause of .2 after an overshoot of .05
        // leaves .15.
        _lobWait += _lobPause;
        LobNearHero(_combo, _comboRadius);
        if (--_lobsLeft == 0) SetAnimationSpeed(1);
    }

    /// <summary>
    /// Drops the balls still owed, so none is lobbed after its death.
    /// </summary>
    protected override void OnEntityDead() => _lobsLeft = 0;

    void OnAnimationEvent(string name)
    {
        if (name != "Fire") return;
        if (CurrentState == STATE_ATTACK_CIRCLE)
        {
            // The places are spread evenly around the hero: 8 shots land 45 degrees apart.
            for (int i = 0, count = _circle.Row.Trajectory; i < count; i++) Lob(_circle, HeroPlace + EcsMath.GetDirection(360f / count * i) * _circleRadius);
            return;
        }
        // It stays like this until it has thrown them all.
        _lobsLeft += _combo.Row.Trajectory;
        // With no balls to throw it must not freeze, as only the last lob sets the speed back to
        // 1.
        if (_lobsLeft > 0) SetAnimationSpeed(0);
    }

    void Gallop(float deltaTime)
    {
        Rush(deltaTime, RushSpeed);
        // One part more than there are throws spaces them inside the rush: 4 throws come 1.5 / 5 =
        // .3 seconds apart.
        if (IsDue(RushTime / (_circle.Row.Trajectory + 1)))
        {
            var from = GetBulletCreatePosition();
            _circle.Shoot(from, new BulletParam_Bezier(from + EcsMath.GetRotatePos(Course, default, 90 * _side) * ThrowDistance, from));
            _side = -_side;
        }
        ChangeStateAfter(RushTime, STATE_CHARGE_EXIT);
    }
}
