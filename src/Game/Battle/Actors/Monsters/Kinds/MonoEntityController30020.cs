/*
 * Waits in STATE_IDLE for the interval of its row, makes one of three attacks and returns there.
 * The attack is drawn when the wait begins and kept in next. The captured locals next and stream
 * carry these choices from one delegate to another.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Drooling Fountain: stands still and spits: a fan, one after the other, or a stream that stays where it was aimed.</summary>
public sealed class MonoEntityController30020 : MonoEntityControllerSpineBase
{
    const int STATE_IDLE = 1, STATE_FIRE1 = 2, STATE_FIRE2 = 3, STATE_FIRE3 = 4;
    const float Spread = 20, AimedPause = .5f, StreamPause = .15f, StreamPart = 1.5f;

    readonly WeightRandomCount _attacks = new(1);
    WeaponData _weapon = null!;

    protected override int GetDefaultStateID() => STATE_IDLE;

    protected override void OnInit()
    {
        _weapon = GetWeaponData("WeaponIndex");
        float interval = EntityConfig.ControllerParam.GetFloat("CreateBulletInterval");
        ShootFrom("mouth");
        PlayAnimation("Move", true);
        foreach (int attack in (int[])[STATE_FIRE1, STATE_FIRE2, STATE_FIRE3]) _attacks.Add(attack, 10);
        int shots = _weapon.Row.Trajectory;
        Vector3 stream = default;
        int next = 0;
        CreateState(STATE_IDLE, () => next = _attacks.GetRandom(), _ =>
        {
            FaceHero();
            // As the attack is known beforehand, the fan alone can be announced while it waits.
            if (next == STATE_FIRE1) WindUp(interval - StateTime);
            ChangeStateAfter(interval, next);
        });
        CreateState(STATE_FIRE1, () =>
        {
            var (from, ahead) = Aim();
            _weapon.ShootFan(from, EcsMath.GetRotatePos(ahead, default, -Spread / 2), shots, Spread);
        }, _ => ChangeState(STATE_IDLE));
        CreateBurstState(STATE_FIRE2, STATE_IDLE, shots, AimedPause, () =>
        {
            FaceHero();
            var (from, ahead) = Aim();
            _weapon.Shoot(from, ahead);
        });
        // The direction is taken once as the burst starts, but the muzzle is read for each shot.
        // Halves round to the even number: 3 shots give 4.5 and so 4, while 5 give 7.5 and so 8.
        CreateBurstState(STATE_FIRE3, STATE_IDLE, (int)MathF.Round(shots * StreamPart), StreamPause, () => _weapon.Shoot(GetBulletCreatePosition(), stream), () => stream = Aim().Ahead);
    }
}
