/*
 * Turns to the hero in each frame and, once per interval, tosses a coin: a fan at once, or as many
 * shots added to a queue that is emptied one by one. Without an interval above 0 it gets no weapon
 * and just keeps facing him.
 */
namespace Brimwold;

/// <summary>Stands still and spits: now a fan, now one after the other.</summary>
public sealed class MonoEntityController30015 : MonoEntityControllerSpineBase
{
    const int STATE_IDLE = 1;
    const float Spread = 20, BurstPause = .25f;

    WeaponData? _weapon;
    float _interval, _wait, _pause;
    int _left;

    protected override int GetDefaultStateID() => STATE_IDLE;

    protected override void OnInit()
    {
        // The number of its row counts twice as fast.
        _interval = EntityConfig.ControllerParam.GetFloat("CreateBulletInterval") / 2;
        if (_interval > 0) _weapon = GetWeaponData("WeaponIndex");
        CreateState(STATE_IDLE, () => _wait = _interval, Stand);
    }

    /// <summary>
    /// Stand stops early without a weapon, so shots still in the queue are dropped.
    /// </summary>
    protected override void OnEntityDead() => _weapon = null;

    void Stand(float deltaTime)
    {
        FaceAlong(DirectionTo(HeroPlace));
        if (_weapon == null) return;
        if ((_wait -= deltaTime) <= 0)
        {
            // Added and not set, so the time by which a frame overshot counts toward the next
            // turn.
            _wait += _interval;
            if (Rand.Chance(.5f)) _weapon.ShootFan(Place, EcsMath.GetRotatePos(DirectionTo(HeroPlace), default, -Spread / 2), _weapon.Row.Trajectory, Spread);
            else _left += _weapon.Row.Trajectory;
        }
        // The pause runs down only while shots are left, as the first test skips the second.
        if (_left < 1 || (_pause -= deltaTime) > 0) return;
        (_pause, _left) = (BurstPause, _left - 1);
        _weapon.Shoot(Place, DirectionTo(HeroPlace));
    }
}
