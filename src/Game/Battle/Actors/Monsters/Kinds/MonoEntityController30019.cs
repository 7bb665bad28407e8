namespace Brimwold;

/// <summary>Walks up to the hero, spits two fans at him, and then calls others.</summary>
public sealed class MonoEntityController30019 : CallingBoss
{
    const int STATE_FOLLOW = 1, STATE_FIRE = 2, STATE_CALL = 3, Fans = 2;
    const float FireTime = .5f, CallTime = 1, Spread = 12;

    WeaponData _weapon = null!;
    float _timer, _moveTime;
    int _fired;
    bool _less;

    protected override int GetDefaultStateID() => STATE_FOLLOW;

    protected override void OnInit()
    {
        base.OnInit();
        _weapon = GetWeaponData("WeaponIndex");
        ShootFrom("beak");
        _moveTime = EntityConfig.ControllerParam.GetFloat("MoveTime");
        PlayAnimation("Move", true);
        CreateState(STATE_FOLLOW, () => _timer = 0, deltaTime =>
        {
            FaceAlong(MoveToHero(deltaTime));
            if ((_timer += deltaTime) > _moveTime) ChangeState(Next());
        });
        CreateState(STATE_FIRE, Fire, deltaTime =>
        {
            if ((_timer += deltaTime) > FireTime) ChangeState(STATE_FOLLOW);
        });
        CreateCallState(STATE_CALL, CallTime, STATE_FOLLOW);
    }

    int Next()
    {
        if (_fired++ < Fans) return STATE_FIRE;
        _fired = 0;
        return STATE_CALL;
    }

    /// <summary>Every other fan has a gap where the hero stands.</summary>
    void Fire()
    {
        _timer = 0;
        var (from, ahead) = Aim();
        _weapon.ShootFan(from, ahead, _weapon.Row.Trajectory - (_less ? 1 : 0), Spread);
        _less = !_less;
    }
}
