/*
 * Builds its states in OnInit: a walk after the hero ends in a weighted draw between a charge, a
 * spit and a call, and each of these leads back to the walk. The charge is a loop of aiming,
 * rushing and counting that ends in a short rest.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Rollrug, Stitched: rushes three times and turns after the hero on the way, spits threes at him, or calls others.</summary>
public sealed class MonoEntityController30029 : CrawlingBoss
{
    const int STATE_MELEE_CHARGE_START = 31, STATE_MELEE_CHARGE = 32, STATE_MELEE_CHARGE_ONE_FINISH = 33, STATE_MELEE_CHARGE_FINISH = 34, STATE_MELEE_CHARGE_AIM = 35,
        STATE_CALL = 7, Rushes = 3, Shots = 3;

    /// <summary>In seconds.</summary>
    const float AngryTime = 1.5f, RushTime = 1.5f, AimTime = .4f, RestTime = .5f, SpitTime = 1.6f, CallTime = 1;

    /// <summary>Times what is usual; and degrees a second by which a rush turns.</summary>
    const float RushSpeed = 8, RushAnimationSpeed = 4, SpitSpeed = 1.5f, RushTurn = 7;

    const float Spread = 30, Stray = 10;

    readonly WeightRandomCount _attacks = new(2);

    protected override void OnInit()
    {
        base.OnInit();
        foreach (int attack in (int[])[STATE_MELEE_CHARGE_START, STATE_SPLIT, STATE_CALL]) _attacks.Add(attack, 10);
        // Shared by both callbacks below: drawn anew on entry and compared in each update, so
        // every walk has its own length.
        float followTime = 0;
        CreateState(STATE_MOVE, () =>
        {
            followTime = Rand.Float(1.2f, 1.7f);
            Play("Move");
        }, deltaTime =>
        {
            FollowHero(deltaTime);
            if (StateTime >= followTime) ChangeState(_attacks.GetRandom());
        });
        CreateAim(STATE_MELEE_CHARGE_START, AngryTime, "Angry");
        CreateState(STATE_MELEE_CHARGE, () =>
        {
            BeginRush();
            Play("Move", RushAnimationSpeed);
        }, deltaTime =>
        {
            // Over a rush of 1.5 s this allows 10.5 degrees in all, so the course bends after the
            // hero but cannot follow a sharp sidestep.
            EcsMath.LimitRotateToDirection_XZ(Course, DirectionTo(HeroPlace), RushTurn * deltaTime, out var course);
            Course = course;
            Rush(deltaTime, RushSpeed);
            ChangeStateAfter(RushTime, STATE_MELEE_CHARGE_ONE_FINISH);
        });
        // Rushes one and two lead back to the short aim, the third to the rest. With 0 seconds the
        // choice falls in the first update.
        CreateRepeat(STATE_MELEE_CHARGE_ONE_FINISH, 0, STATE_MELEE_CHARGE_AIM, Rushes, STATE_MELEE_CHARGE_FINISH);
        CreateAim(STATE_MELEE_CHARGE_AIM, AimTime, "Move");
        CreatePause(STATE_MELEE_CHARGE_FINISH, RestTime, STATE_MOVE, () => Play("Move"));
        CreatePause(STATE_SPLIT, SpitTime, STATE_MOVE, () => Play("Spit", SpitSpeed));
        CreateCallState(STATE_CALL, CallTime, STATE_MOVE, nearest: 0);
    }

    /// <summary>
    /// One angle is drawn for the whole fan, so its three shots stray together and keep their
    /// spacing.
    /// </summary>
    protected override void Spit(WeaponData weapon, Vector3 from, Vector3 ahead) =>
        weapon.ShootFan(from, EcsMath.GetRotatePos(ahead, default, Rand.Float(-Stray, Stray)), Shots, Spread);

    /// <summary>
    /// Hands over the length of a whole rush, 8 * 1.5 = 12 times MoveSpeed, from the constants the
    /// rush itself uses, so the two stay in step.
    /// </summary>
    void CreateAim(int state, float seconds, string animation) =>
        CreateAimState(state, STATE_MELEE_CHARGE, EntityConfig.MoveSpeed * RushSpeed * RushTime, seconds, () => Play(animation));
}
