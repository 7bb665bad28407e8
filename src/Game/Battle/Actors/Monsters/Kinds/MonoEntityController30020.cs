using System.Numerics;

namespace Brimwold;

/// <summary>Stands still and spits: a fan, one after the other, or a stream that stays where it was aimed.</summary>
public sealed class MonoEntityController30020 : MonoEntityControllerSpineBase
{
    const int STATE_IDLE = 1, STATE_FIRE1 = 2, STATE_FIRE2 = 3, STATE_FIRE3 = 4;
    const float Spread = 20, AimedPause = .5f, StreamPause = .15f, StreamPart = 1.5f;

    readonly WeightRandomCount _attacks = new(1);
    WeaponData _weapon = null!;
    Vector3 _stream;
    float _timer, _interval;
    int _left;

    protected override int GetDefaultStateID() => STATE_IDLE;

    protected override void OnInit()
    {
        _weapon = GetWeaponData("WeaponIndex");
        _interval = EntityConfig.ControllerParam.GetFloat("CreateBulletInterval");
        ShootFrom("mouth");
        PlayAnimation("Move", true);
        foreach (int attack in (int[])[STATE_FIRE1, STATE_FIRE2, STATE_FIRE3]) _attacks.Add(attack, 10);
        int shots = _weapon.Row.Trajectory;
        CreateState(STATE_IDLE, () => _timer = 0, deltaTime =>
        {
            FaceAlong(DirectionTo(HeroPlace));
            if ((_timer += deltaTime) > _interval) ChangeState(_attacks.GetRandom());
        });
        CreateState(STATE_FIRE1, () =>
        {
            var (from, ahead) = Aim();
            _weapon.ShootFan(from, EcsMath.GetRotatePos(ahead, default, -Spread / 2), shots, Spread);
        }, _ => ChangeState(STATE_IDLE));
        CreateState(STATE_FIRE2, () => Begin(shots), deltaTime => Spit(deltaTime, AimedPause, Aim().Ahead));
        CreateState(STATE_FIRE3, () => Begin((int)MathF.Round(shots * StreamPart)), deltaTime => Spit(deltaTime, StreamPause, _stream));
    }

    void Begin(int shots) => (_timer, _left, _stream) = (0, shots, Aim().Ahead);

    void Spit(float deltaTime, float pause, Vector3 direction)
    {
        if (_left <= 0) ChangeState(STATE_IDLE);
        else if ((_timer += deltaTime) > pause)
        {
            (_timer, _left) = (_timer - pause, _left - 1);
            FaceAlong(direction);
            _weapon.Shoot(GetBulletCreatePosition(), direction);
        }
    }
}
