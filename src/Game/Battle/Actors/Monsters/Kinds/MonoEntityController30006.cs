using System.Numerics;

namespace Brimwold;

/// <summary>Follows the hero, and then rushes at him three times. Each time it shows where.</summary>
public sealed class MonoEntityController30006 : MonoEntityControllerSpineBase
{
    const int ACTION_FOLLOW = 1, ACTION_CHARGE = 2, ACTION_IDLE = 3, Rushes = 3, RushSound = 40;
    const float RushTime = 1.3f, RushSpeed = 3, CreepSpeed = .2f;

    Vector3 _rush;
    float _timer;
    int _left;
    MonoWarningIndicatorBox? _lane;

    protected override int GetDefaultStateID() => ACTION_FOLLOW;

    protected override void OnInit()
    {
        CreateState(ACTION_FOLLOW, () =>
        {
            (_timer, _left) = (Rand.Float(3, 5), Rushes);
            PlayAnimation("Move", true);
        }, deltaTime =>
        {
            FaceAlong(MoveToHero(deltaTime));
            GoOn(deltaTime, ACTION_IDLE);
        });
        CreateState(ACTION_IDLE, EnterAim, Aim);
        CreateState(ACTION_CHARGE, EnterRush, deltaTime =>
        {
            MoveAlong(_rush, deltaTime, RushSpeed);
            GoOn(deltaTime, _left > 0 ? ACTION_IDLE : ACTION_FOLLOW);
        });
    }

    protected override void OnEntityDead() => RecycleLane();

    protected override void OnDeInit()
    {
        base.OnDeInit();
        RecycleLane();
    }

    void EnterAim()
    {
        _timer = Rand.Float(.5f, 1);
        _lane = ShowLane(EntityConfig.MoveSpeed * RushTime * RushSpeed, _timer);
    }

    void Aim(float deltaTime)
    {
        FaceAlong(MoveToHero(deltaTime, CreepSpeed));
        if (_lane != null)
        {
            _lane.Node.Position = Place;
            _lane.SetRotation(DirectionTo(HeroPlace));
        }
        GoOn(deltaTime, ACTION_CHARGE);
    }

    void EnterRush()
    {
        RecycleLane();
        (_left, _timer, _rush) = (_left - 1, RushTime, DirectionTo(HeroPlace));
        FaceAlong(_rush);
        QevGame.Sound?.PlayUI(RushSound, 1);
    }

    void GoOn(float deltaTime, int next)
    {
        if ((_timer -= deltaTime) <= 0) ChangeState(next);
    }

    void RecycleLane()
    {
        _lane?.Recycle();
        _lane = null;
    }
}
