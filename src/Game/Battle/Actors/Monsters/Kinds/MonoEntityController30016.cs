using System.Numerics;

namespace Brimwold;

/// <summary>Spits a ring, vanishes, and comes back where the hero has been.</summary>
public sealed class MonoEntityController30016 : MonoEntityControllerSpineBase
{
    const int STATE_FOLLOW = 0, STATE_BLINK = 1, STATE_BLINK_WAIT = 2, Ring = 18, SpitSound = 44;
    const float FollowTime = 3, GoneTime = 1.5f, RestTime = .5f, MarkSize = 3;

    WeaponData _weapon = null!;
    Vector3 _target;
    float _timer;

    protected override int GetDefaultStateID() => STATE_FOLLOW;

    protected override void OnInit()
    {
        _weapon = GetWeaponData("WeaponId");
        ShootFrom("mouth");
        PlayAnimation("Move", true);
        CreateState(STATE_FOLLOW, () => _timer = 0, deltaTime =>
        {
            FaceAlong(MoveToHero(deltaTime));
            if ((_timer += deltaTime) >= FollowTime) ChangeState(STATE_BLINK);
        });
        CreateState(STATE_BLINK, Vanish, deltaTime =>
        {
            if ((_timer += deltaTime) > GoneTime) Appear();
        });
        CreateState(STATE_BLINK_WAIT, () => _timer = 0, deltaTime =>
        {
            if ((_timer += deltaTime) > RestTime) ChangeState(STATE_FOLLOW);
        });
    }

    void Vanish()
    {
        (_timer, _target) = (0, HeroPlace);
        Spit();
        Hide(true);
        BattleManager.CreateWarningCircle(_target, MarkSize, GoneTime);
    }

    void Appear()
    {
        Node.Position = _target;
        Hide(false);
        Spit();
        ChangeState(STATE_BLINK_WAIT);
    }

    void Spit()
    {
        QevGame.Sound?.PlayUI(SpitSound, 1);
        var (from, ahead) = Aim();
        _weapon.ShootFan(from, ahead, Ring, 360f / Ring);
    }
}
