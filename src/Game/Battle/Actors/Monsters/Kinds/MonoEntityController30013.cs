namespace Brimwold;

/// <summary>Leaky Bottle: leaves a trail behind it that hurts, and lobs shots around the hero.</summary>
public sealed class MonoEntityController30013 : MonoEntityControllerSpineBase
{
    const int ACTION_FOLLOW = 1, TrailEffect = 1043;

    WeaponData _path = null!, _shots = null!;
    FxBase? _trail;
    float _pathDistance, _walked, _interval, _wait, _radius;

    protected override int GetDefaultStateID() => ACTION_FOLLOW;

    protected override void OnInit()
    {
        var param = EntityConfig.ControllerParam;
        (_path, _shots) = (GetWeaponData("PathWeaponIndex"), GetWeaponData("ShootWeaponIndex"));
        (_pathDistance, _interval, _radius) = (param.GetFloat("PathDistance"), param.GetFloat("ShootInterval"), param.GetFloat("ShootRadius"));
        _wait = _interval;
        ShootFrom("mouth");
        _trail = FxManager.Get(TrailEffect, Place, Node, _path.Row.ShapeRate);
        CreateState(ACTION_FOLLOW, () => PlayAnimation("Move", true), Follow);
    }

    protected override void OnEntityDead() => RecycleTrail();

    protected override void OnDeInit()
    {
        base.OnDeInit();
        RecycleTrail();
    }

    void Follow(float deltaTime)
    {
        // Its row tells the square root of what the squares of its steps come to from one puddle to the next.
        if ((_walked += FollowHero(deltaTime).LengthSquared()) >= _pathDistance * _pathDistance)
        {
            _walked = 0;
            _path.Shoot(Place, null);
        }
        WindUp(_wait -= deltaTime);
        if (_wait > 0) return;
        _wait += _interval;
        for (int i = 0; i < _shots.Row.Trajectory; i++) LobNearHero(_shots, _radius);
    }

    void RecycleTrail()
    {
        _trail?.Recycle();
        _trail = null;
    }
}
