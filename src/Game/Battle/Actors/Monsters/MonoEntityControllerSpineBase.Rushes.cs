using System.Numerics;

namespace Brimwold;

// How it rushes along a lane that is shown before.
public abstract partial class MonoEntityControllerSpineBase
{
    const int RushSound = 40, RushDust = 3032;

    /// <summary>Seconds between two clouds of dust behind it.</summary>
    const float DustPause = .1f;

    /// <summary>How far it leans in a punch, and how high its belly is, before its scale.</summary>
    const float MostLean = .8f, Belly = 1.5f;

    /// <summary>Of a lunge, in seconds: when it throws itself forward.</summary>
    const float LungeMoment = .5f;

    MonoWarningIndicatorBox? _lane;

    /// <summary>Where it rushes, of length 1.</summary>
    protected Vector3 Course { get; set; }

    /// <summary>Shows where it will rush along, as wide as it is. A figure with a lunge draws back for it.</summary>
    /// <param name="seconds">Until the lane has grown, flashed and faded.</param>
    protected void ShowLane(float length, float seconds)
    {
        RecycleLane();
        _lane = BattleManager.CreateWarningBox(Place, 2 * EntityConfig.Scale * EntityConfig.ColliderRadius, length, seconds, true);
        _lane?.SetTime(-1);
        if (Figure?.Play("Lunge", false, ThrowTrack) is { } lunge) lunge.Speed = LungeMoment / seconds;
        AimRush();
    }

    /// <summary>Turns to the hero, and its lane with it.</summary>
    /// <param name="stray">Degrees by which it misses him.</param>
    protected void AimRush(float stray = 0) => AimRush(EcsMath.GetRotatePos(WayToHero, default, stray));

    /// <param name="course">Of length 1.</param>
    protected void AimRush(Vector3 course)
    {
        Course = course;
        FaceAlong(Course);
        if (_lane == null) return;
        _lane.Node.Position = Place;
        _lane.SetRotation(Course);
    }

    /// <summary>Stands and aims along its lane, until it rushes.</summary>
    protected void CreateAimState(int state, int next, float length, float seconds, Action? onEnter = null) => CreateState(state, () =>
    {
        onEnter?.Invoke();
        ShowLane(length, seconds);
    }, _ =>
    {
        AimRush();
        ChangeStateAfter(seconds, next);
    });

    /// <param name="aimsAnew">Off to where the hero is now, and not along the lane as it lies there.</param>
    protected void BeginRush(bool aimsAnew = true)
    {
        if (aimsAnew) AimRush();
        RecycleLane();
        if (Figure?.Playing(ThrowTrack) is { Name: "Lunge" } lunge) lunge.Speed = 1;
        QevGame.Sound?.PlayUI(RushSound, 1);
    }

    /// <summary>Through everybody who stands in its way: he would stop it, or be carried along.</summary>
    protected void Rush(float deltaTime, float speedRatio)
    {
        const int first = 1, clouds = 4;
        if (IsDue(DustPause)) FxManager.Show(RushDust, Place, EntityConfig.Scale, clouds);
        var (agent, usual) = (GoData.NavAgent, GoData.NavAgent.Priority);
        agent.Priority = first;
        DOMoveDirection(Course, deltaTime, speedRatio);
        agent.Priority = usual;
    }

    /// <param name="Speed">Times its speed.</param>
    /// <param name="Sure">In seconds: so long before its lane is gone it does not turn any more, and rushes there. 0 for one who aims to the last.</param>
    protected readonly record struct Punch(float AimTime, float RushTime, float Speed, float Sure = 0);

    /// <summary>Winds up for a long punch, and rushes along its lane with it.</summary>
    protected void CreatePunchStates(int aim, int rush, int end, int next, Punch punch)
    {
        float swing = GetAnimationTime("Atk01_3"), full = punch.AimTime - swing;
        CreateState(aim, () =>
        {
            PlayAnimation("Atk01_1", false);
            AddAnimation("Atk01_2", true, 0);
            ShowLane(EntityConfig.MoveSpeed * punch.Speed * punch.RushTime, full);
        }, _ =>
        {
            if (punch.Sure == 0 || StateTime < full - punch.Sure) AimRush();
            if (IsDue(full)) PlayAnimation("Atk01_3", false);
            ChangeStateAfter(punch.AimTime, rush);
        });
        CreateState(rush, () =>
        {
            BeginRush(aimsAnew: punch.Sure == 0);
            LeanAlong(Course);
            PlayAnimation("Atk01_4", true);
        }, deltaTime =>
        {
            Rush(deltaTime, punch.Speed);
            ChangeStateAfter(punch.RushTime, end);
        });
        CreateState(end, () =>
        {
            LeanAlong(default);
            PlayThen("Atk01_5", next);
        });
    }

    /// <summary>Its fist points where it flies, as far as a body can lean. Level again for no way at all.</summary>
    void LeanAlong(Vector3 way)
    {
        if (Figure == null) return;
        float turn = Math.Clamp(MathF.Atan2(way.Z, MathF.Abs(way.X)), -MostLean, MostLean);
        var (sin, cos) = MathF.SinCos(turn);
        // Round its belly, not round its feet.
        Figure.Node.LocalPosition = new Vector3(sin, 0, 1 - cos) * Belly;
        Figure.Node.GroundTurn = turn * (180 / MathF.PI);
    }

    /// <summary>Rushes at the hero three times, and shows each time where.</summary>
    /// <param name="creepSpeed">Times its speed, while it aims.</param>
    protected void CreateChargeStates(int aim, int rush, int next, float creepSpeed, string aimAnimation = "Move", string rushAnimation = "Move")
    {
        const int rushes = 3;
        const float rushTime = 1.3f, rushSpeed = 3;
        float aimTime = 0;
        int done = 0;
        CreateState(aim, () =>
        {
            aimTime = Rand.Float(.5f, 1);
            ShowLane(EntityConfig.MoveSpeed * rushTime * rushSpeed, aimTime);
            PlayAnimation(aimAnimation, aimAnimation == "Move");
        }, deltaTime =>
        {
            DOMoveFollowPlayer(deltaTime, creepSpeed);
            AimRush();
            ChangeStateAfter(aimTime, rush);
        });
        CreateState(rush, () =>
        {
            done = (done + 1) % rushes;
            BeginRush();
            PlayAnimation(rushAnimation, true);
        }, deltaTime =>
        {
            Rush(deltaTime, rushSpeed);
            ChangeStateAfter(rushTime, done == 0 ? next : aim);
        });
    }

    protected void RecycleLane()
    {
        _lane?.Recycle();
        _lane = null;
    }
}
