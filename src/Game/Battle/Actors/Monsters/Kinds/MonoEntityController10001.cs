/*
 * Drives a monster that alternates between a walk and a run, either along a direction fixed at the
 * start or after the hero. OnInit reads the row and registers both states; they share Begin on
 * entry and Go on each update, and differ in speed, time and successor. With a Duration of zero or
 * less, Go returns before it can change state, so it keeps walking.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Rocking Horse, Bathrobe Bruiser and The Safe: walks after the hero, or straight on. Some of them run now and then.</summary>
public sealed class MonoEntityController10001 : MonoEntityControllerSpineBase
{
    const int STATE_MOVE = 2, STATE_CHARGE = 3;

    /// <summary>It rears for the last seconds before it runs, over a lane of so many units.</summary>
    const float RearTime = .5f, LaneLength = 4.5f;

    /// <summary>
    /// Null means that it follows the hero. A value is set once in OnInit, so even the kind that
    /// starts toward him does not turn later.
    /// </summary>
    Vector3? _direction;
    float _duration, _interval, _ratio = 1;
    Effect? _dust;
    bool _rears;

    protected override int GetDefaultStateID() => STATE_MOVE;

    protected override void OnInit()
    {
        _direction = BehaviourType switch
        {
            EntitySpawnKind.EnemyStraightMoveToPlayer => DirectionTo(HeroPlace),
            EntitySpawnKind.EnemyStraightMoveUp => Vector3.UnitZ,
            EntitySpawnKind.EnemyStraightMoveDown => -Vector3.UnitZ,
            EntitySpawnKind.EnemyStraightMoveLeft => -Vector3.UnitX,
            EntitySpawnKind.EnemyStraightMoveRight => Vector3.UnitX,
            _ => null,
        };
        var param = EntityConfig.ControllerParam;
        (_duration, _interval) = (param.GetFloat("Duration"), param.GetFloat("Interval"));
        if (_duration > 0)
        {
            // Capped so that the run stays within SpeedMax: a ratio of 3, a maximum of 6 and a
            // MoveSpeed of 4 give 1.5.
            _ratio = Math.Min(param.GetFloat("SpeedRatio"), param.GetFloat("SpeedMax") / EntityConfig.MoveSpeed);
            // At its feet: the effects of its row hang over its head.
            if (param.GetFloat("ShowFx") > 0) _dust = new Node("Dust", GoData.Model) { LocalScale = new(param.GetFloat("Scale", 1)) }.Add(new Effect { Series = "Charge", Order = (int)BattleLayer.Below });
            _dust?.Stop(clear: true);
        }
        CreateState(STATE_MOVE, () => Begin(1), deltaTime => Go(deltaTime, 1, _interval, STATE_CHARGE));
        CreateState(STATE_CHARGE, () => Begin(_ratio), deltaTime => Go(deltaTime, _ratio, _duration, STATE_MOVE));
    }

    void Begin(float speed)
    {
        RecycleLane();
        _rears = false;
        SetAnimationSpeed(speed);
        PlayAnimation(speed > 1 && HasAnimation("MoveFast") ? "MoveFast" : "Move", true);
        // A capped ratio can be 1 or less; then the run has neither dust nor the fast animation.
        if (speed > 1) _dust?.Play();
        else _dust?.Stop();
        if (_direction is { } way) FaceAlong(way);
    }

    void Go(float deltaTime, float speed, float time, int next)
    {
        if (BehaviourType == EntitySpawnKind.EnemyStone) return;
        if (_direction is { } way) DOMoveDirection(way, deltaTime, speed);
        else FollowHero(deltaTime, speed);
        if (_duration <= 0) return;
        // With an interval of 4 this holds from 3.5 seconds on. Rear then runs on each update:
        // _rears lets lane and animation start once, while the aim keeps up with the hero.
        if (next == STATE_CHARGE && StateTime >= time - RearTime) Rear();
        ChangeStateAfter(time, next);
    }

    void Rear()
    {
        if (!_rears)
        {
            _rears = true;
            ShowLane(LaneLength, RearTime);
            PlayAnimation("Rear", false);
        }
        AimRush(_direction ?? WayToHero);
    }
}
