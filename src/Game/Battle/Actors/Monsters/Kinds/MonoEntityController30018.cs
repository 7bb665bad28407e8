namespace Brimwold;

/// <summary>Walks up to the hero, and spits a fan, a star or a cross.</summary>
public sealed class MonoEntityController30018 : MonoEntityControllerSpineBase
{
    const int STATE_FOLLOW = 1, STATE_FIRE = 2;
    const float RestTime = 2, Spread = 25;

    WeaponData _weapon = null!;
    float _timer, _moveTime;

    protected override int GetDefaultStateID() => STATE_FOLLOW;

    protected override void OnInit()
    {
        _weapon = GetWeaponData("WeaponIndex");
        ShootFrom("mouth");
        _moveTime = EntityConfig.ControllerParam.GetFloat("MoveTime");
        PlayAnimation("Move", true);
        CreateState(STATE_FOLLOW, () => _timer = 0, deltaTime =>
        {
            FaceAlong(MoveToHero(deltaTime));
            if ((_timer += deltaTime) > _moveTime) ChangeState(STATE_FIRE);
        });
        CreateState(STATE_FIRE, Fire, deltaTime =>
        {
            if ((_timer += deltaTime) > RestTime) ChangeState(STATE_FOLLOW);
        });
    }

    void Fire()
    {
        _timer = 0;
        int kind = Rand.Int(0, 3);
        var (from, ahead) = Aim();
        if (kind == 0) _weapon.ShootFan(from, ahead, _weapon.Row.Trajectory, Spread);
        else _weapon.ShootFan(from, EcsMath.GetDirection(Rand.Float(0, 360)), kind == 1 ? 6 : 4, kind == 1 ? 60 : 90);
    }
}
