/*
 * Runs a loop of following, growing angry and attacking. The attack is drawn on entering the angry
 * state and kept in _next, so that a rush can be announced before it comes. A rush ends in a bite,
 * while the other attack turns ring after ring through Spit; both lead back to following.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Rollrug: follows the hero, grows angry, and then either rushes at him or spits in all directions.</summary>
public sealed class MonoEntityController30002 : CrawlingBoss
{
    const int STATE_ANGRY = 2, STATE_MELEE_CHARGE = 31, STATE_MELEE = 32;
    const float FollowTime = 3, AngryTime = 1.5f, RushTime = 1, RushSpeed = 5, BiteTime = 3, SpitTime = 1.5f, SpitSpeed = 3;

    /// <summary>Bullets of a ring, and degrees by which the next ring is turned.</summary>
    const int Ring = 18;
    const float RingTurn = 10;

    readonly WeightRandomCount _attacks = new(2);
    float _turn;
    int _next;

    protected override void OnInit()
    {
        base.OnInit();
        _attacks.Add(STATE_MELEE_CHARGE, 10);
        _attacks.Add(STATE_SPLIT, 10);
        CreateState(STATE_MOVE, () => Play("Move"), deltaTime =>
        {
            FollowHero(deltaTime);
            ChangeStateAfter(FollowTime, STATE_ANGRY);
        });
        CreateState(STATE_ANGRY, EnterAngry, _ =>
        {
            // Aims anew on each update, so the lane follows the hero until the rush begins.
            if (_next == STATE_MELEE_CHARGE) AimRush();
            ChangeStateAfter(AngryTime, _next);
        });
        CreateState(STATE_MELEE_CHARGE, () =>
        {
            BeginRush();
            Play("Move", RushSpeed);
        }, deltaTime =>
        {
            Rush(deltaTime, RushSpeed);
            ChangeStateAfter(RushTime, STATE_MELEE);
        });
        CreatePause(STATE_MELEE, BiteTime, STATE_MOVE, () =>
        {
            FaceHero();
            Play("Melee");
        });
        CreatePause(STATE_SPLIT, SpitTime, STATE_MOVE, () =>
        {
            FaceHero();
            Play("Spit", SpitSpeed);
            _turn = Rand.Float(0, 60);
        });
    }

    protected override void Spit(WeaponData weapon, Vector3 from, Vector3 ahead)
    {
        // Bullets of a ring are 360 / 18 = 20 degrees apart, so 10 degrees more sends each ring
        // through the gaps of the last. The start is drawn anew on entering STATE_SPLIT.
        _turn += RingTurn;
        weapon.ShootFan(from, EcsMath.GetRotatePos(ahead, default, _turn), Ring, 360f / Ring);
    }

    /// <summary>A lane tells that it will rush.</summary>
    void EnterAngry()
    {
        Play("Angry");
        _next = _attacks.GetRandom();
        // The lane is as long as the rush: at a MoveSpeed of 2 it is 2 * 5 * 1 = 10 units.
        if (_next == STATE_MELEE_CHARGE) ShowLane(EntityConfig.MoveSpeed * RushSpeed * RushTime, AngryTime);
    }
}
