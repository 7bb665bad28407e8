using System.Numerics;

namespace Brimwold;

/// <summary>Sock Drawer: stands still and spits: now a fan, now one after the other.</summary>
public sealed class MonoEntityController30015 : MonoEntityControllerSpineBase
{
    const int STATE_IDLE = 1;
    const float Spread = 20, BurstPause = .25f;

    static readonly Vector3 Mouth = new(0, 0, 1.2f);

    WeaponData? _weapon;
    float _interval, _wait, _pause;
    int _left;

    protected override int GetDefaultStateID() => STATE_IDLE;

    protected override void OnInit()
    {
        // The number of its row counts twice as fast.
        _interval = EntityConfig.ControllerParam.GetFloat("CreateBulletInterval") / 2;
        if (_interval > 0) _weapon = GetWeaponData("WeaponIndex");
        SetBulletOffsetRight(Mouth);
        CreateState(STATE_IDLE, () => _wait = _interval, Stand);
    }

    protected override void OnEntityDead() => _weapon = null;

    void Stand(float deltaTime)
    {
        FaceAlong(DirectionTo(HeroPlace));
        if (_weapon == null) return;
        if ((_wait -= deltaTime) <= 0)
        {
            _wait += _interval;
            if (Rand.Chance(.5f)) ShootFan(_weapon);
            else _left += _weapon.Row.Trajectory;
        }
        if (_left < 1 || (_pause -= deltaTime) > 0) return;
        (_pause, _left) = (BurstPause, _left - 1);
        var (from, ahead) = Aim();
        _weapon.Shoot(from, ahead);
    }

    /// <summary>Who stands still slips through between two of them.</summary>
    void ShootFan(WeaponData weapon)
    {
        var (from, ahead) = Aim();
        weapon.ShootFan(from, EcsMath.GetRotatePos(ahead, default, -Spread / 2), weapon.Row.Trajectory, Spread);
    }
}
