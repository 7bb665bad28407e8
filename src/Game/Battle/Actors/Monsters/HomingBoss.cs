/*
 * Offers the parts from which a subclass builds its round: a walk with balls, a ring and a dash,
 * each leading to the state it is given as next. Given STATE_RANDOM, the choice falls to Actions,
 * which must by then hold states that exist. It starts in STATE_MOVE, so that one has to be
 * created too.
 */
namespace Brimwold;

/// <summary>Wanders about with balls that turn after the hero, and spits rings. Some dash, and leave puddles behind.</summary>
public abstract class HomingBoss : MonoEntityControllerSpineBase
{
    protected const int STATE_MOVE = 1, STATE_SPIRIT_START = 2, STATE_SPIRITING = 3, STATE_SPIRIT_END = 4, STATE_ROUNDFIRE = 11, STATE_RANDOM = 12;

    /// <summary>In seconds.</summary>
    const float BallPause = .5f, RingWait = .5f, RingTime = 1, AimTime = .5f, DashRest = 1;

    /// <summary>In degrees, and how fast a ball turns.</summary>
    const float BallSpread = 45, BallTurn = 45, BallTurnAll = 90;

    const float DashSpeed = 5, PuddleDistance = 9;
    const int Ring = 12;

    /// <summary>What follows when there is a choice.</summary>
    protected WeightRandomCount Actions { get; } = new(2);

    protected override int GetDefaultStateID() => STATE_MOVE;

    protected override void OnInit()
    {
        PlayAnimation("Move", true);
        CreateState(STATE_RANDOM, () => ChangeState(Actions.GetRandom()));
    }

    protected void CreateWalk(int next)
    {
        var balls = GetWeaponData("WeaponId1");
        CreateRoamState(STATE_MOVE, next, onWay: () =>
        {
            // What is left until the next ball: 1.3 seconds into the walk, .3 of the pause are
            // gone and .2 remain.
            WindUp(BallPause - StateTime % BallPause);
            if (!IsDue(BallPause)) return;
            var (from, ahead) = Aim();
            balls.Shoot(from, new BulletParam_TrackPlayer(BallPause, BallTurn, BallTurnAll, EcsMath.GetRotatePos(ahead, default, Rand.Float(-BallSpread, BallSpread))));
        });
    }

    protected void CreateRing(int next)
    {
        var darts = GetWeaponData("WeaponId2");
        CreateBurstState(STATE_ROUNDFIRE, next, 1, RingWait, () => darts.ShootRing(GetBulletCreatePosition(), Ring), length: RingTime);
    }

    /// <summary>
    /// Three states in a row: aim, rush, rest. Aim and rush share one distance, so the lane that is
    /// aimed along is as long as the run.
    /// </summary>
    protected void CreateDash(int next)
    {
        var puddles = GetWeaponData("WeaponId3");
        float distance = EntityConfig.ControllerParam.GetFloat("SpiritDistance"), speed = EntityConfig.MoveSpeed * DashSpeed;
        CreateAimState(STATE_SPIRIT_START, STATE_SPIRITING, distance, AimTime);
        CreateState(STATE_SPIRITING, () => BeginRush(), deltaTime =>
        {
            // Turns a distance into time: at a speed of 18, 9 units take .5 seconds, and half of
            // that is .25.
            if (IsDue(PuddleDistance / speed, early: PuddleDistance / speed / 2)) puddles.Shoot(Place, null);
            Rush(deltaTime, DashSpeed);
            // The way is reckoned from time, so 27 units at a speed of 18 end after 1.5 seconds.
            // Looking one step ahead ends the rush before it would pass a wall.
            if (StateTime * speed > distance || IsBeyondWall(Place + Course * (speed * deltaTime))) ChangeState(STATE_SPIRIT_END);
        });
        CreatePause(STATE_SPIRIT_END, DashRest, next);
    }
}
