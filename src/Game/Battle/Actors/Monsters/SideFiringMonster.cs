using System.Numerics;

namespace Brimwold;

/// <summary>Chases the hero, dashes past him, and fires to the side on which he is then.</summary>
public abstract class SideFiringMonster : MonoEntityControllerSpineBase
{
    protected const int STATE_MOVE = 1, STATE_SPIRIT = 2, STATE_SPIRIT_ATTACK_CHECK = 3, STATE_SPIRIT_ATTACK_START = 4,
        STATE_SPIRIT_ATTACKBIG_START = 6, STATE_SPIRIT_AIM = 20;

    /// <summary>In seconds, and times its speed.</summary>
    const float ChaseTime = 2, AimTime = .5f, DashTime = 1.2f, DashSpeed = 4;

    /// <summary>Three fans, one soon after the other; and a big shot of three.</summary>
    const int Fans = 3, BigShots = 3;
    const float FanDelay = .7f, FanPause = .15f, BigDelay = .45f, BigSpread = 30;

    protected WeightRandomCount Attacks { get; } = new(2);

    protected override int GetDefaultStateID() => STATE_MOVE;

    /// <summary>What it does after it has chased him for a while.</summary>
    protected virtual int AfterChase() => STATE_SPIRIT_AIM;

    /// <param name="sideAngle">Degrees from the level at which the hero still is to its side.</param>
    protected void CreateDash(float sideAngle)
    {
        CreateFollowState(STATE_MOVE, ChaseTime, AfterChase, animation: "Move01");
        CreateAimState(STATE_SPIRIT_AIM, STATE_SPIRIT, EntityConfig.MoveSpeed * DashSpeed * DashTime, AimTime);
        CreateState(STATE_SPIRIT, () =>
        {
            BeginRush();
            SetAnimationSpeed(2);
        }, deltaTime =>
        {
            Rush(deltaTime, DashSpeed);
            if (StateTime < DashTime) return;
            SetAnimationSpeed(1);
            ChangeState(STATE_SPIRIT_ATTACK_CHECK);
        });
        float level = MathF.Cos(sideAngle * MathF.PI / 180);
        CreateState(STATE_SPIRIT_ATTACK_CHECK, () => ChangeState(MathF.Abs(DirectionTo(HeroPlace).X) > level ? Attack() : STATE_MOVE));
    }

    /// <summary>Turns to his side.</summary>
    protected int Attack()
    {
        Course = HeroPlace.X > Place.X ? Vector3.UnitX : -Vector3.UnitX;
        FaceAlong(Course);
        return Attacks.GetRandom();
    }

    /// <param name="weapons">Any of them for all three fans.</param>
    protected void CreateFans(int state, int shots, float spread, params WeaponData[] weapons)
    {
        var weapon = weapons[0];
        CreateBurstState(state, STATE_MOVE, Fans, FanPause, () => weapon.ShootFan(GetBulletCreatePosition(), Course, shots, spread), () =>
        {
            weapon = weapons[Rand.Int(0, weapons.Length)];
            PlayAnimation("Skill01", false);
        }, FanDelay, GetAnimationTime("Skill01"));
    }

    /// <param name="weapons">Any of them each time.</param>
    protected void CreateBigShot(params WeaponData[] weapons) => CreateBurstState(STATE_SPIRIT_ATTACKBIG_START, STATE_MOVE, 1, BigDelay,
        () => weapons[Rand.Int(0, weapons.Length)].ShootFan(GetBulletCreatePosition(), Course, BigShots, BigSpread),
        () => PlayAnimation("Skill02", false), length: GetAnimationTime("Skill02"));
}
