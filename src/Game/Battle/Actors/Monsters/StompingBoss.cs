using System.Numerics;

namespace Brimwold;

/// <summary>Walks after the hero, stomps when he is near, and does something else when he is not: most rush at him with a punch.</summary>
public abstract class StompingBoss : MonoEntityControllerSpineBase
{
    protected const int ACTION_FOLLOW = 1, ACTION_WARSTOMP = 6, ACTION_PUNCH_PRE = 7, ACTION_PUNCH_ING = 8, ACTION_PUNCH_END = 9;

    const int StompSound = 42;

    /// <summary>In seconds, and times its speed.</summary>
    const float FollowTime = 1.5f, AimTime = 1.2f, RushTime = 1, RushSpeed = 4.5f;

    float _nearby;

    protected WeaponData Stomp { get; private set; } = null!;

    /// <summary>1 = as it was drawn.</summary>
    protected virtual float JumpSpeed => 1;

    protected override int GetDefaultStateID() => ACTION_FOLLOW;

    /// <summary>What it does after it has walked for a while.</summary>
    protected virtual int NextAttack() => ACTION_PUNCH_PRE;

    protected override void OnInit()
    {
        _nearby = EntityConfig.ControllerParam.GetFloat("TriggerWarStompRange");
        Stomp = GetWeaponData("WeaponId");
        CreateState(ACTION_FOLLOW, () => PlayAnimation("Move", true), Follow);
        CreateState(ACTION_WARSTOMP, EnterStomp);
        if (HasAnimation("Atk01_3")) CreatePunchStates(ACTION_PUNCH_PRE, ACTION_PUNCH_ING, ACTION_PUNCH_END, ACTION_FOLLOW, new(AimTime, RushTime, RushSpeed));
    }

    void Follow(float deltaTime)
    {
        if (Vector3.Distance(HeroPlace, Place) < _nearby)
        {
            ChangeState(ACTION_WARSTOMP);
            return;
        }
        FollowHero(deltaTime);
        if (StateTime >= FollowTime) ChangeState(NextAttack());
    }

    /// <summary>It jumps, and whoever stands where it lands is hurt.</summary>
    void EnterStomp()
    {
        const float untilItLands = -1;
        var mark = Mark(Place, Stomp.Reach, untilItLands);
        PlayThen("Jump", ACTION_FOLLOW);
        if (Figure?.Playing() is not { Name: "Jump" } jump) return;
        jump.Speed = JumpSpeed;
        jump.Happened += _ =>
        {
            mark?.Recycle();
            Stomp.Shoot(Place, Vector3.Zero);
            ShowLanding(.8f, 4);
            QevGame.Sound?.PlayUI(StompSound, 1);
        };
    }
}
