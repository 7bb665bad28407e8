using System.Numerics;

namespace Brimwold;

/// <summary>Walks after the hero, stomps when he is near, and does something else when he is not: most rush at him with a punch.</summary>
public abstract class StompingBoss : MonoEntityControllerSpineBase
{
    protected const int ACTION_FOLLOW = 1, ACTION_WARSTOMP = 6, ACTION_PUNCH_PRE = 7, ACTION_PUNCH_ING = 8, ACTION_PUNCH_END = 9;

    const int RushSound = 40, StompSound = 42;

    /// <summary>In seconds, and times its speed.</summary>
    const float FollowTime = 1.5f, AimTime = 1.2f, RushTime = 1, RushSpeed = 4.5f;

    Vector3 _rush;
    float _timer, _nearby, _swing;
    FxBase? _mark;
    MonoWarningIndicatorBox? _lane;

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
        CreateState(ACTION_FOLLOW, EnterFollow, Follow);
        CreateState(ACTION_WARSTOMP, EnterStomp);
        if (!HasAnimation("Atk01_3")) return;
        _swing = GetAnimationTime("Atk01_3");
        CreateState(ACTION_PUNCH_PRE, EnterAim, Aim);
        CreateState(ACTION_PUNCH_ING, EnterRush, Rush);
        CreateState(ACTION_PUNCH_END, () => PlayThen("Atk01_5", ACTION_FOLLOW));
    }

    protected override void OnEntityDead() => RecycleMarks();

    protected override void OnDeInit()
    {
        base.OnDeInit();
        RecycleMarks();
    }

    /// <summary>Plays it once, and goes on with the next step.</summary>
    protected void PlayThen(string animation, int next)
    {
        if (Figure?.Play(animation, false) is { } entry) entry.Ended += () => ChangeState(next);
        else ChangeState(next);
    }

    void EnterFollow()
    {
        _timer = FollowTime;
        PlayAnimation("Move", true);
    }

    void Follow(float deltaTime)
    {
        if (Vector3.Distance(HeroPlace, Place) < _nearby)
        {
            ChangeState(ACTION_WARSTOMP);
            return;
        }
        FaceAlong(MoveToHero(deltaTime));
        if ((_timer -= deltaTime) <= 0) ChangeState(NextAttack());
    }

    /// <summary>It jumps, and whoever stands where it lands is hurt.</summary>
    void EnterStomp()
    {
        const float untilItLands = -1;
        _mark = BattleManager.CreateWarningCircle(Place, Stomp.Reach, untilItLands);
        PlayThen("Jump", ACTION_FOLLOW);
        if (Figure?.Playing() is not { Name: "Jump" } jump) return;
        jump.Speed = JumpSpeed;
        jump.Happened += _ =>
        {
            RecycleMarks();
            Stomp.Shoot(Place, Vector3.Zero);
            QevGame.Sound?.PlayUI(StompSound, 1);
        };
    }

    void EnterAim()
    {
        _timer = 0;
        PlayAnimation("Atk01_1", false);
        AddAnimation("Atk01_2", true, 0);
        _lane = ShowLane(EntityConfig.MoveSpeed * RushSpeed * RushTime, AimTime - _swing);
    }

    void Aim(float deltaTime)
    {
        bool aimed = _timer >= AimTime - _swing;
        _timer += deltaTime;
        var ahead = DirectionTo(HeroPlace);
        FaceAlong(ahead);
        _lane?.SetRotation(ahead);
        if (!aimed && _timer >= AimTime - _swing) PlayAnimation("Atk01_3", false);
        if (_timer >= AimTime) ChangeState(ACTION_PUNCH_ING);
    }

    void EnterRush()
    {
        RecycleMarks();
        PlayAnimation("Atk01_4", true);
        _rush = DirectionTo(HeroPlace);
        FaceAlong(_rush);
        _timer = RushTime;
        QevGame.Sound?.PlayUI(RushSound, 1);
    }

    void Rush(float deltaTime)
    {
        MoveAlong(_rush, deltaTime, RushSpeed);
        if ((_timer -= deltaTime) <= 0) ChangeState(ACTION_PUNCH_END);
    }

    void RecycleMarks()
    {
        _mark?.Recycle();
        _lane?.Recycle();
        (_mark, _lane) = (null, null);
    }
}
