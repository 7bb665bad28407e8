using System.Numerics;

namespace Brimwold;

/// <summary>Rushes at the hero and throws to both sides on the way, lobs one ball after the other at him, or many in a ring.</summary>
public sealed class MonoEntityController30014 : MonoEntityControllerSpineBase
{
    const int STATE_FOLLOW = 1, STATE_CHARGE_PRE = 21, STATE_CHARGE_ING = 22, STATE_CHARGE_EXIT = 23, STATE_ATTACK_COMBO = 3, STATE_ATTACK_CIRCLE = 4;

    /// <summary>In seconds, times its speed, and in units.</summary>
    const float FollowTime = 1.5f, AimTime = 2, RushTime = 1.5f, RushSpeed = 3, ThrowDistance = 5;

    static readonly Vector3 LobHeight = new(0, 0, 2);

    WeaponData _combo = null!, _circle = null!;
    MonoWarningIndicatorBox? _lane;
    Vector3 _rush;
    float _timer, _throwWait, _lobWait, _lobPause, _comboRadius, _circleRadius;
    int _lobsLeft, _side = 1;

    protected override string? FigureName => "bull";
    protected override int GetDefaultStateID() => STATE_FOLLOW;

    protected override void OnInit()
    {
        var param = EntityConfig.ControllerParam;
        (_combo, _circle) = (GetWeaponData("ShootComboWeaponIndex"), GetWeaponData("ShootCircleWeaponIndex"));
        (_lobPause, _comboRadius, _circleRadius) = (param.GetFloat("ShootComboInterval"), param.GetFloat("ShootComboRadius"), param.GetFloat("ShootCircleRadius"));
        ShootFrom("BulletMark");
        CreateState(STATE_FOLLOW, () => Begin("Move", FollowTime), Follow);
        CreateState(STATE_CHARGE_PRE, EnterAim, Aim);
        CreateState(STATE_CHARGE_ING, EnterRush, Rush);
        CreateState(STATE_CHARGE_EXIT, () => Begin("Attack1_3"));
        CreateState(STATE_ATTACK_COMBO, () => Begin("Attack2"), _ => FaceAlong(DirectionTo(HeroPlace)));
        CreateState(STATE_ATTACK_CIRCLE, () => Begin("Attack2"), _ => FaceAlong(DirectionTo(HeroPlace)));
        if (Figure != null) Figure.Happened += (_, name) => OnAnimationEvent(name);
    }

    protected override void OnUpdate(float deltaTime)
    {
        if (_lobsLeft < 1 || (_lobWait -= deltaTime) > 0) return;
        _lobWait += _lobPause;
        var away = Rand.Disc() * _comboRadius;
        Lob(_combo, HeroPlace + new Vector3(away.X, 0, away.Y));
        if (--_lobsLeft == 0) SetAnimationSpeed(1);
    }

    protected override void OnEntityDead()
    {
        _lobsLeft = 0;
        SetAnimationSpeed(1);
        RecycleLane();
    }

    protected override void OnDeInit()
    {
        base.OnDeInit();
        RecycleLane();
    }

    void Begin(string animation, float seconds = 0)
    {
        _timer = seconds;
        PlayAnimation(animation, animation is "Move" or "Attack1_2");
    }

    void OnAnimationEvent(string name)
    {
        switch (name)
        {
            case "ChargeStart":
                ChangeState(STATE_CHARGE_ING);
                break;
            case "ChargeExit" or "FireFinish":
                ChangeState(STATE_FOLLOW);
                break;
            case "Fire" when CurrentState == STATE_ATTACK_CIRCLE:
                for (int i = 0, count = _circle.Row.Trajectory; i < count; i++) Lob(_circle, HeroPlace + EcsMath.GetDirection(360 / count * i) * _circleRadius);
                break;
            case "Fire":
                // It stays like this until it has thrown them all.
                _lobsLeft += _combo.Row.Trajectory;
                if (_lobsLeft > 0) SetAnimationSpeed(0);
                break;
        }
    }

    void Follow(float deltaTime)
    {
        FaceAlong(MoveToHero(deltaTime));
        if ((_timer -= deltaTime) <= 0) ChangeState(Rand.Int(0, 3) switch { 0 => STATE_CHARGE_PRE, 1 => STATE_ATTACK_COMBO, _ => STATE_ATTACK_CIRCLE });
    }

    void EnterAim()
    {
        Begin("Attack1_1");
        _lane = ShowLane(EntityConfig.MoveSpeed * RushSpeed * RushTime, AimTime);
    }

    void Aim(float deltaTime)
    {
        _rush = DirectionTo(HeroPlace);
        FaceAlong(_rush);
        _lane?.SetRotation(_rush);
    }

    void EnterRush()
    {
        RecycleLane();
        Begin("Attack1_2", RushTime);
        _throwWait = ThrowPause;
    }

    float ThrowPause => RushTime / (_circle.Row.Trajectory + 1);

    void Rush(float deltaTime)
    {
        MoveAlong(_rush, deltaTime, RushSpeed);
        if ((_throwWait -= deltaTime) <= 0)
        {
            _throwWait += ThrowPause;
            var from = GetBulletCreatePosition();
            _circle.Shoot(from, new BulletParam_Bezier(Place + EcsMath.GetRotatePos(_rush, default, 90 * _side) * ThrowDistance, from));
            _side = -_side;
        }
        if ((_timer -= deltaTime) <= 0) ChangeState(STATE_CHARGE_EXIT);
    }

    void Lob(WeaponData weapon, Vector3 target)
    {
        var from = GetBulletCreatePosition();
        BattleManager.CreateWarningCircle(target, weapon.Reach, 1);
        weapon.Shoot(from, new BulletParam_Bezier(target, from + LobHeight));
    }

    void RecycleLane()
    {
        _lane?.Recycle();
        _lane = null;
    }
}
