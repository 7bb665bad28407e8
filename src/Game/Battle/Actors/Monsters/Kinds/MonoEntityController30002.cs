using System.Numerics;

namespace Brimwold;

/// <summary>Follows the hero, grows angry, and then either rushes at him or spits in all directions.</summary>
public sealed class MonoEntityController30002 : MonoEntityControllerSpineBase
{
    const int STATE_MOVE = 1, STATE_ANGRY = 2, STATE_MELEE_CHARGE = 31, STATE_MELEE = 32, STATE_SPLIT = 4, RushSound = 40, SpitSound = 44;
    const float FollowTime = 3, AngryTime = 1.5f, RushTime = 1, RushSpeed = 5, BiteTime = 3, SpitTime = 1.5f, SpitSpeed = 3;

    /// <summary>Bullets of a ring, and degrees by which the next ring is turned.</summary>
    const int Ring = 18;
    const float RingTurn = 10;

    readonly WeightRandomCount _attacks = new(2);
    WeaponData _weapon = null!;
    Vector3 _rush;
    float _timer, _turn;

    protected override string? FigureName => "crawler";
    protected override int GetDefaultStateID() => STATE_MOVE;

    protected override void OnInit()
    {
        _weapon = GetWeaponData("WeaponId");
        ShootFrom("SpitHolder");
        SetDeadAnimationName("Dead");
        _attacks.Add(STATE_MELEE_CHARGE, 10);
        _attacks.Add(STATE_SPLIT, 10);
        CreateState(STATE_MOVE, () => Begin("Move"), deltaTime =>
        {
            FaceAlong(MoveToHero(deltaTime));
            GoOn(deltaTime, FollowTime, STATE_ANGRY);
        });
        CreateState(STATE_ANGRY, () => Begin("Angry"), deltaTime => GoOn(deltaTime, AngryTime, 0));
        CreateState(STATE_MELEE_CHARGE, EnterRush, deltaTime =>
        {
            MoveAlong(_rush, deltaTime, RushSpeed);
            GoOn(deltaTime, RushTime, STATE_MELEE);
        });
        CreateState(STATE_MELEE, () => Begin("Melee"), deltaTime => GoOn(deltaTime, BiteTime, STATE_MOVE));
        CreateState(STATE_SPLIT, EnterSpit, deltaTime => GoOn(deltaTime, SpitTime, STATE_MOVE));
        if (Figure != null) Figure.Happened += OnAnimationEvent;
    }

    void Begin(string animation, float speed = 1)
    {
        _timer = 0;
        SetAnimationSpeed(speed);
        PlayAnimation(animation, true);
    }

    /// <param name="next">0 for one of its attacks.</param>
    void GoOn(float deltaTime, float seconds, int next)
    {
        if ((_timer += deltaTime) >= seconds) ChangeState(next == 0 ? _attacks.GetRandom() : next);
    }

    void EnterRush()
    {
        Begin("Move", RushSpeed);
        _rush = DirectionTo(HeroPlace);
        FaceAlong(_rush);
        QevGame.Sound?.PlayUI(RushSound, 1);
    }

    void EnterSpit()
    {
        Begin("Spit", SpitSpeed);
        _turn = Rand.Float(0, 60);
    }

    void OnAnimationEvent(RigEntry entry, string name)
    {
        if (name != "Spit") return;
        QevGame.Sound?.PlayUI(SpitSound, 1);
        _turn += RingTurn;
        var (from, ahead) = Aim();
        _weapon.ShootFan(from, EcsMath.GetRotatePos(ahead, default, _turn), Ring, 360f / Ring);
    }
}
