/*
 * Follows the hero and then draws a leap at him, a jump on the spot or a gallop. Both jumps are
 * built by CreateLeaps and differ in animation, target and what happens on landing. Each attack
 * ends in a CreateRepeat state, which starts it once more before it follows again.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Sleepless Bull: leaps at the hero, gallops through the arena and throws to both sides on the way, or jumps on the spot with a ring of darts. Always twice.</summary>
public sealed class MonoEntityController30022 : GallopingBoss
{
    const int STATE_JUMP = 3, STATE_JUMP_WAIT = 4, STATE_SPIRIT_PRE = 12, STATE_SPIRIT_ING = 13, STATE_SPIRIT_END = 14,
        STATE_STANDJUMP = 22, STATE_STANDJUMP_WAIT = 23;

    const int Times = 2, LeapCurve = 2, Ring = 16, LandSound = 42;

    /// <summary>In seconds and units, and times its speed.</summary>
    const float FollowTime = 1.5f, Crouch = .3f, LeapTime = .7f, LeapHeight = 4, LandTime = .3f, GallopSpeed = 5, LaneLength = 18, WallDistance = 1;

    /// <summary>Seconds between two throws to the sides, and how far they stray in degrees.</summary>
    const float ThrowPause = .3f, ThrowSpread = 20;

    readonly WeightRandomCount _attacks = new(2);
    WeaponData _blast = null!, _darts = null!;

    protected override void OnInit()
    {
        (_blast, _darts) = (GetWeaponData("WeaponId1"), GetWeaponData("WeaponId2"));
        foreach (int attack in (int[])[STATE_JUMP, STATE_SPIRIT_PRE, STATE_STANDJUMP]) _attacks.Add(attack, 10);
        CreateFollowState(STATE_FOLLOW, FollowTime, _attacks.GetRandom);
        CreateLeaps(STATE_JUMP, STATE_JUMP_WAIT, "Jump", static () => HeroPlace, Land);
        CreateLeaps(STATE_STANDJUMP, STATE_STANDJUMP_WAIT, "JumpStand", () => Place, () =>
        {
            _darts.ShootRing(Place, Ring);
            Land();
        });
        CreateGallop();
    }

    /// <summary>
    /// The target is a delegate because it is asked at the start of each leap; a plain value would
    /// send the second leap to the old place. Mark and landing use the same answer, so the hero can
    /// step out of the mark.
    /// </summary>
    void CreateLeaps(int leap, int wait, string animation, Func<Vector3> target, Action land)
    {
        CreateLeapState(leap, new(LeapCurve, LeapTime, Crouch, LeapHeight), () =>
        {
            var place = target();
            Mark(place, _blast.Reach, Crouch + LeapTime);
            return place;
        }, () =>
        {
            land();
            return wait;
        }, animation);
        CreateRepeat(wait, LandTime, leap, Times, STATE_FOLLOW);
    }

    void Land()
    {
        _blast.Shoot(Place, Vector3.Zero);
        QevGame.Sound?.PlayUI(LandSound, 1);
    }

    void CreateGallop()
    {
        // LaneLength sizes only the warning. The run has no time limit and ends at the wall.
        CreateGallopStates(STATE_SPIRIT_PRE, STATE_SPIRIT_ING, LaneLength, deltaTime =>
        {
            Rush(deltaTime, GallopSpeed);
            if (IsDue(ThrowPause))
            {
                ThrowAside(-90);
                ThrowAside(90);
            }
            // Looks one unit ahead along its course, so it stops before it reaches the wall
            // itself.
            if (IsBeyondWall(Place + Course * WallDistance)) ChangeState(STATE_SPIRIT_END);
        });
        // The rest lasts exactly as long as the animation that it plays.
        CreateRepeat(STATE_SPIRIT_END, GetAnimationTime("Attack1_3"), STATE_SPIRIT_PRE, Times, STATE_FOLLOW, () => PlayAnimation("Attack1_3", false));
    }

    /// <summary>
    /// Strays by up to 20 degrees, so a throw to the right or left leaves at 70 to 110 degrees from
    /// the course.
    /// </summary>
    void ThrowAside(float angle) => _darts.Shoot(Place, EcsMath.GetRotatePos(Course, default, angle + Rand.Float(-ThrowSpread, ThrowSpread)));
}
