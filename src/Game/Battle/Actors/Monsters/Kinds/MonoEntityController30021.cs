/*
 * Follows the hero for FollowTime and then draws one of three attacks with equal weight. Leaps and
 * jabs are loops of states, closed by CreateRepeat, which leads back to the first state until the
 * attack was made three times and then to following. The long punch is made once.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Bell Lad: leaps at the hero three times, rushes at him with a long punch, or jabs three times.</summary>
public sealed class MonoEntityController30021 : MonoEntityControllerSpineBase
{
    const int ACTION_FOLLOW = 1, ACTION_JUMP = 3, ACTION_JUMP_ONE_FINISH = 4, ACTION_PUNCH_PRE = 7, ACTION_PUNCH_ING = 8, ACTION_PUNCH_END = 9,
        ACTION_PUNCH_QUICK_PRE = 11, ACTION_PUNCH_QUICK_ING = 12, ACTION_PUNCH_QUICK_END = 13;

    const int Times = 3, Ring = 8, LeapCurve = 2, LandSound = 42;

    /// <summary>In seconds. Its figure leaps by itself.</summary>
    const float FollowTime = 1.5f, Crouch = .4f, LeapTime = .8f, LandTime = .2f;

    /// <summary>In seconds, and times its speed.</summary>
    const float PunchAimTime = 2, PunchSureTime = .3f, PunchTime = 1, PunchSpeed = 7;
    const float JabAimTime = .57f, JabTime = .6f, JabRest = .3f, JabSpeed = 6;

    readonly WeightRandomCount _attacks = new(2);

    protected override int GetDefaultStateID() => ACTION_FOLLOW;

    protected override void OnInit()
    {
        var (darts, blast) = (GetWeaponData("WeaponId1"), GetWeaponData("WeaponId2"));
        foreach (int attack in (int[])[ACTION_JUMP, ACTION_PUNCH_PRE, ACTION_PUNCH_QUICK_PRE]) _attacks.Add(attack, 10);
        CreateFollowState(ACTION_FOLLOW, FollowTime, _attacks.GetRandom);
        // The first delegate runs as the leap starts and returns where it lands; the second runs
        // on landing and returns the next state.
        CreateLeapState(ACTION_JUMP, new(LeapCurve, LeapTime, Crouch), () =>
        {
            PlayAnimation("Jump", false);
            // The mark covers crouch and flight, .4 + .8 = 1.2 seconds, so it ends as the blast
            // goes off.
            Mark(HeroPlace, blast.Reach, Crouch + LeapTime);
            return HeroPlace;
        }, () =>
        {
            darts.ShootRing(Place, Ring);
            blast.Shoot(Place, Vector3.Zero);
            QevGame.Sound?.PlayUI(LandSound, 1);
            return ACTION_JUMP_ONE_FINISH;
        });
        // Three leaps with their rests take 3 * (.4 + .8 + .2) = 4.2 seconds.
        CreateRepeat(ACTION_JUMP_ONE_FINISH, LandTime, ACTION_JUMP, Times, ACTION_FOLLOW);
        CreatePunchStates(ACTION_PUNCH_PRE, ACTION_PUNCH_ING, ACTION_PUNCH_END, ACTION_FOLLOW, new(PunchAimTime, PunchTime, PunchSpeed, PunchSureTime));
        CreateJabs();
    }

    void CreateJabs()
    {
        CreatePause(ACTION_PUNCH_QUICK_PRE, JabAimTime, ACTION_PUNCH_QUICK_ING, () =>
        {
            // The lane shows the whole way of the jab: at a MoveSpeed of 2 it is 2 * 6 * .6 = 7.2
            // units.
            ShowLane(EntityConfig.MoveSpeed * JabSpeed * JabTime, JabAimTime);
            PlayAnimation("Atk01", false);
        });
        // It must not aim anew here, or the jab could leave the lane that announced it.
        CreateState(ACTION_PUNCH_QUICK_ING, () => BeginRush(aimsAnew: false), deltaTime =>
        {
            Rush(deltaTime, JabSpeed);
            ChangeStateAfter(JabTime, ACTION_PUNCH_QUICK_END);
        });
        CreateRepeat(ACTION_PUNCH_QUICK_END, JabRest, ACTION_PUNCH_QUICK_PRE, Times, ACTION_FOLLOW);
    }
}
