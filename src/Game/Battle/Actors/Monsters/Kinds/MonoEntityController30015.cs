/*
 * Stands in a single state and attacks by two timers. _wait runs to the next choice, a fan or a
 * burst, and _pause spaces the single shots of a burst. Without a weapon, which is so when the
 * interval is not above zero or after its death, Stand does no more than face the hero.
 */
namespace Brimwold;

/// <summary>Sock Drawer: stands still and spits: now a fan, now one after the other.</summary>
public sealed class MonoEntityController30015 : MonoEntityControllerSpineBase
{
    const int STATE_IDLE = 1;
    const float Spread = 20, BurstPause = .25f;

    WeaponData? _weapon;
    float _interval, _wait, _pause = BurstPause;
    int _left;
    bool _fan;

    protected override int GetDefaultStateID() => STATE_IDLE;

    protected override void OnInit()
    {
        // The number of its row counts twice as fast.
        _interval = EntityConfig.ControllerParam.GetFloat("CreateBulletInterval") / 2;
        if (_interval > 0) _weapon = GetWeaponData("WeaponIndex");
        ShootFrom("tongue");
        CreateState(STATE_IDLE, () =>
        {
            PlayAnimation("Move", true);
            ChooseNext();
        }, Stand);
    }

    protected override void OnEntityDead() => _weapon = null;

    void Stand(float deltaTime)
    {
        FaceHero();
        if (_weapon == null) return;
        _wait -= deltaTime;
        if (_fan) WindUp(_wait);
        if (_wait <= 0)
        {
            // A fan leaves at once, but a burst is only added to _left and shot below while the
            // next wait already runs. Shots still left over are kept and add up.
            if (_fan) ShootFan(_weapon);
            else _left += _weapon.Row.Trajectory;
            ChooseNext();
        }
        if (_left < 1) return;
        _pause -= deltaTime;
        WindUp(_pause, BurstPause);
        // The first shot waits for a pause too, so 5 shots take about 1.25 seconds.
        if (_pause > 0) return;
        (_pause, _left) = (BurstPause, _left - 1);
        var (from, ahead) = Aim();
        _weapon.Shoot(from, ahead);
    }

    void ChooseNext()
    {
        _wait += _interval;
        _fan = Rand.Chance(.5f);
    }

    /// <summary>Who stands still slips through between two of them.</summary>
    void ShootFan(WeaponData weapon)
    {
        var (from, ahead) = Aim();
        weapon.ShootFan(from, EcsMath.GetRotatePos(ahead, default, -Spread / 2), weapon.Row.Trajectory, Spread);
    }
}
