using System.Numerics;

namespace Brimwold;

/// <summary>Sir Blink: spits a ring, vanishes, and comes back where the hero has been.</summary>
public sealed class MonoEntityController30016 : MonoEntityControllerSpineBase
{
    const int STATE_FOLLOW = 0, STATE_BLINK = 1, STATE_BLINK_WAIT = 2, Ring = 18, SpitSound = 44, SmokeEffect = 3032;
    const float FollowTime = 3, GoneTime = 1.5f, RestTime = .5f, MarkSize = 3, SmokeSize = 2.5f;

    WeaponData _weapon = null!;

    protected override int GetDefaultStateID() => STATE_FOLLOW;

    protected override void OnInit()
    {
        _weapon = GetWeaponData("WeaponId");
        ShootFrom("mouth");
        Vector3 target = default;
        CreateFollowState(STATE_FOLLOW, FollowTime, static () => STATE_BLINK, throws: true);
        CreateState(STATE_BLINK, () =>
        {
            target = HeroPlace;
            Spit();
            ShowSmoke();
            Hide(true);
            Mark(target, MarkSize, GoneTime);
        }, _ =>
        {
            if (StateTime < GoneTime) return;
            Node.Position = target;
            Hide(false);
            ShowSmoke();
            Spit();
            ChangeState(STATE_BLINK_WAIT);
        });
        CreatePause(STATE_BLINK_WAIT, RestTime, STATE_FOLLOW);
    }

    /// <summary>He does not just go out like a lamp.</summary>
    void ShowSmoke() => FxManager.Show(SmokeEffect, Place + Vector3.UnitZ * BulletView.Height, SmokeSize, most: 2);

    /// <summary>Half a step further, so that one of them flies at the hero.</summary>
    void Spit()
    {
        QevGame.Sound?.PlayUI(SpitSound, 1);
        var (from, ahead) = Aim();
        _weapon.ShootFan(from, EcsMath.GetRotatePos(ahead, default, 180f / Ring), Ring, 360f / Ring);
    }
}
