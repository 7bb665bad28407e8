/*
 * Sets up two equally weighted attacks in OnInit. The spray is a chain of three states, in which a
 * wind-up and a wind-down last as long as their animations and enclose the burst, and it ends in
 * moving again. The fans come from one inherited helper.
 */
namespace Brimwold;

/// <summary>Fan Bearer: sprays single shots, or three quick fans.</summary>
public sealed class MonoEntityController30033 : SideFiringMonster
{
    const int STATE_SPIRIT_ATTACKING = 5, STATE_SPIRIT_ATTACK_END = 6, STATE_SPIRIT_ATTACK_FAST_START = 7;

    const int Shots = 15, FanShots = 10;
    const float SideAngle = 60, ShotPause = .1f, ShotSpread = 45, FanSpread = 15;

    protected override void OnInit()
    {
        ShootFrom("fan_front");
        Attacks.Add(STATE_SPIRIT_ATTACK_START, 10);
        Attacks.Add(STATE_SPIRIT_ATTACK_FAST_START, 10);
        CreateDash(SideAngle);
        var spray = GetWeaponData("WeaponId1");
        CreatePause(STATE_SPIRIT_ATTACK_START, GetAnimationTime("Skill01_1"), STATE_SPIRIT_ATTACKING, () => PlayAnimation("Skill01_1", false));
        // Shot n leaves after n * 0.1 s, so the 15 shots take 1.5 s. Each draws its own stray.
        CreateBurstState(STATE_SPIRIT_ATTACKING, STATE_SPIRIT_ATTACK_END, Shots, ShotPause,
            () => spray.Shoot(GetBulletCreatePosition(), EcsMath.GetRotatePos(Course, default, Rand.Float(-ShotSpread, ShotSpread))),
            () => PlayAnimation("Skill01_2", true));
        CreatePause(STATE_SPIRIT_ATTACK_END, GetAnimationTime("Skill01_3"), STATE_MOVE, () => PlayAnimation("Skill01_3", false));
        CreateFans(STATE_SPIRIT_ATTACK_FAST_START, FanShots, FanSpread, GetWeaponData("WeaponId2"));
    }
}
