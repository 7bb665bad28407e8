using System.Numerics;

namespace Brimwold;

/// <summary>Throws its head, which hunts on its own. Meanwhile the rest of it runs about without seeing anything.</summary>
public abstract class HeadThrowingBoss : StompingBoss
{
    protected const int ACTION_TOHEAD = 2, ACTION_THROWHEAD = 3, ACTION_IDLE = 4, ACTION_CHARGE = 5;

    /// <summary>In seconds; and what is left of the swing when the head flies.</summary>
    const float DashTime = 1, SwingRest = .4f;

    static readonly Vector3 NeckRight = new(.22f, 0, 1.45f), NeckLeft = new(-.22f, 0, 1.45f);

    ThrownHead? _head;

    /// <summary>Where its head belongs.</summary>
    internal Vector3 GetHeadPos() => Place + (GoData.FacingRight ? NeckRight : NeckLeft) * EntityConfig.Scale;

    /// <summary>Seconds between two dashes.</summary>
    protected virtual float RestTime => 1;

    /// <summary>Times its speed.</summary>
    protected virtual float DashSpeed => 4;

    protected override void OnInit()
    {
        base.OnInit();
        CreateState(ACTION_CHARGE, EnterDash, deltaTime =>
        {
            Rush(deltaTime, DashSpeed);
            ChangeStateAfter(DashTime, ACTION_IDLE);
        });
        CreatePause(ACTION_IDLE, RestTime, ACTION_CHARGE, () =>
        {
            SetAnimationSpeed(1);
            ChooseDash(RestTime);
        });
        CreateState(ACTION_TOHEAD, () =>
        {
            RecycleLane();
            SetAnimationSpeed(1);
        }, deltaTime =>
        {
            if (_head != null) FaceAlong(DoMoveToPosition(_head.Node.Position, deltaTime));
            else ChangeState(ACTION_IDLE);
        });
    }

    protected void CreateThrowState(int state, int headId) => CreateState(state, () =>
    {
        PlayThen("Atk02", ACTION_CHARGE);
        if (Figure?.Playing() is { Name: "Atk02" } swing) swing.Happened += _ => Throw(headId);
    });

    /// <summary>It comes back.</summary>
    internal void OnHeadReturns() => ChangeState(ACTION_TOHEAD);

    /// <summary>Somebody killed it. The rest goes on without it.</summary>
    internal void OnHeadLost(ThrownHead head)
    {
        if (_head == head) Release();
    }

    /// <summary>It is on its neck again.</summary>
    internal void OnHeadCollect()
    {
        Release();
        RecycleLane();
        SetDeadAnimationName("Death");
        SetAnimationSpeed(1);
        ChangeState(ACTION_FOLLOW);
    }

    protected override void OnEntityDeadBefore()
    {
        if (_head is { } head)
        {
            Release();
            head.OnZombieKingDead();
        }
        base.OnEntityDeadBefore();
    }

    protected override void OnDeInit()
    {
        base.OnDeInit();
        Release();
    }

    void Throw(int headId)
    {
        ChooseDash(SwingRest);
        if (EntityFactory.CreateEntity(headId, Place, EntitySpawnKind.EnemyMonoControl) is not { Controller: ThrownHead head } view) return;
        _head = head;
        SetDeadAnimationName("Death_NoHead");
        // Who hits the head hits the rest of it, too.
        Go2Ecs.LinkEntity2EntityHp(view.Index, GoData.Index);
        head.Fly(WayToHero, this);
    }

    void Release()
    {
        if (_head != null) Go2Ecs.UnLinkEntity2EntityHp(_head.Index, GoData.Index);
        _head = null;
    }

    /// <summary>It will run somewhere in front of it, since it sees nothing. It turns there only when it does.</summary>
    /// <param name="seconds">Until then.</param>
    void ChooseDash(float seconds)
    {
        bool right = GoData.FacingRight;
        ShowLane(EntityConfig.MoveSpeed * DashSpeed * DashTime, seconds);
        AimRush(Rand.Float(-90, 90));
        GoData.SetFaceRight(right);
    }

    void EnterDash()
    {
        RecycleLane();
        FaceAlong(Course);
        PlayAnimation("Move_NoHead", true);
        SetAnimationSpeed(DashSpeed);
    }
}
