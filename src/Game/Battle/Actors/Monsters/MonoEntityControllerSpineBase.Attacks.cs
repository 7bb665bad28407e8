using System.Numerics;

namespace Brimwold;

// What several of them do.
public abstract partial class MonoEntityControllerSpineBase
{
    /// <summary>In units: how far it goes at least, and how near is there.</summary>
    const float RoamDistance = 10, Arrived = .1f;
    const int RoamTries = 30;

    /// <summary>Of a throw, in seconds: when the shot leaves, and all of it.</summary>
    const float ThrowMoment = .2f, ThrowTime = .5f;

    /// <summary>It throws over its walk, which never stops.</summary>
    const int ThrowTrack = 1;

    /// <summary>In units: a smaller mark is overlooked.</summary>
    const float SmallestMark = 1;

    static readonly Vector3 LobHeight = new(0, 0, 2);

    Vector3 _goal;

    /// <summary>How high its picture is over its shadow.</summary>
    protected float Lift
    {
        get => GoData.Model.LocalPosition.Z;
        private set => GoData.Model.LocalPosition = new(0, 0, value);
    }

    /// <summary>Plays it once, and goes on with the next step.</summary>
    protected void PlayThen(string animation, int next)
    {
        if (Figure?.Play(animation, false) is { } entry) entry.Ended += () => ChangeState(next);
        else ChangeState(next);
    }

    /// <summary>Draws back in time for a shot. Has to be told in each frame until then. Nothing happens when its figure has no throw.</summary>
    /// <param name="left">Seconds until the shot leaves.</param>
    /// <param name="pause">Seconds until the one after it: quick shots are thrown quickly.</param>
    protected void WindUp(float left, float pause = ThrowTime)
    {
        float speed = Math.Max(ThrowTime / pause, 1), ahead = ThrowMoment / speed;
        if (left > ahead || left <= ahead - Time.Delta) return;
        if (Figure?.Play("Throw", false, ThrowTrack) is { } entry) entry.Speed = speed;
    }

    /// <summary>One of the crowd turns up again ahead of a hero who has left it far behind, as all others there do.</summary>
    protected Vector3 FollowHero(float deltaTime, float speedRatio = 1)
    {
        if (EntityConfig.Rank == EntityRank.Plain && SEntityModifierMoveOtherSide.FindPlaceAhead(Place, HeroPlace) is { } ahead) Node.Position = ahead;
        FaceHero();
        return DOMoveFollowPlayer(deltaTime, speedRatio);
    }

    /// <summary>Goes after the hero for a while.</summary>
    /// <param name="next">Asked when the time is over.</param>
    /// <param name="mostSeconds">Unless given, it is always as long.</param>
    /// <param name="throws">What follows begins with a shot or a call. It draws back for it on the way.</param>
    protected void CreateFollowState(int state, float seconds, Func<int> next, float? mostSeconds = null, string animation = "Move", bool throws = false)
    {
        float time = seconds;
        CreateState(state, () =>
        {
            if (mostSeconds is { } most) time = Rand.Float(seconds, most);
            PlayAnimation(animation, true);
        }, deltaTime =>
        {
            FollowHero(deltaTime);
            if (throws) WindUp(time - StateTime);
            if (StateTime >= time) ChangeState(next());
        });
    }

    /// <summary>Shows where it will strike, as long as it lives to do so.</summary>
    /// <param name="seconds">Below 0 until it is given back.</param>
    protected MonoWarningIndicatorCircle? Mark(Vector3 place, float radius, float seconds)
    {
        var mark = BattleManager.CreateWarningCircle(place, radius, seconds);
        mark?.KeepWhile(() => IsAwake);
        return mark;
    }

    /// <summary>One ball that rises and then flies fast, to a place that is marked until it falls there.</summary>
    protected void Lob(WeaponData weapon, Vector3 target)
    {
        var from = GetBulletCreatePosition();
        Mark(target, Math.Max(weapon.Reach, SmallestMark), Vector3.Distance(from, target) / weapon.Speed);
        weapon.Shoot(from, new BulletParam_Bezier(target, from + LobHeight));
    }

    protected void LobNearHero(WeaponData weapon, float radius)
    {
        var away = Rand.Disc() * radius;
        Lob(weapon, HeroPlace + new Vector3(away.X, 0, away.Y));
    }

    /// <summary>Walks to some other place in the arena, and on to the next step from there.</summary>
    /// <param name="onWay">In each frame before it walks.</param>
    protected void CreateRoamState(int state, int next, float speedRatio = 1, Action? onWay = null, bool near = false) => CreateState(state, () =>
    {
        PlayAnimation("Move", true);
        _goal = ChoosePlace(near);
    }, deltaTime =>
    {
        onWay?.Invoke();
        if (Roam(deltaTime, speedRatio)) ChangeState(next);
    });

    protected void ChooseGoal() => _goal = ChoosePlace();

    /// <param name="near">Within <see cref="RoamDistance"/>, and not beyond.</param>
    protected Vector3 ChoosePlace(bool near = false)
    {
        Vector3 place = default;
        for (int i = 0; i < RoamTries; i++)
        {
            place = BattleManager.PlayerState!.GetRandomPosInArena(0, .9f) with { Y = Place.Y };
            if (Vector3.Distance(place, Place) < RoamDistance == near) break;
        }
        return place;
    }

    /// <returns>It has arrived, or cannot go on.</returns>
    protected bool Roam(float deltaTime, float speedRatio)
    {
        var from = Place;
        var step = DoMoveToPosition(_goal, deltaTime, speedRatio);
        FaceAlong(step);
        return Vector3.Distance(_goal, Place) < Arrived || Vector3.Distance(from, Place) < step.Length() / 10;
    }

    /// <summary>Does something again and again, and goes on after the last time.</summary>
    /// <param name="delay">Seconds before the first pause.</param>
    /// <param name="length">In seconds: it does not go on before.</param>
    protected void CreateBurstState(int state, int next, int count, float pause, Action shoot, Action? onEnter = null, float delay = 0, float length = 0)
    {
        int done = 0;
        CreateState(state, () =>
        {
            done = 0;
            onEnter?.Invoke();
        }, _ =>
        {
            if (done < count) WindUp(delay + (done + 1) * pause - StateTime, pause);
            if (done < count && StateTime >= delay + (done + 1) * pause)
            {
                done++;
                shoot();
            }
            if (done >= count) ChangeStateAfter(length, next);
        });
    }

    /// <param name="Curve">Of the table of curves.</param>
    /// <param name="Seconds">In the air.</param>
    /// <param name="Crouch">Seconds before it leaves the ground.</param>
    /// <param name="Height">0 for a figure that leaps by itself.</param>
    protected readonly record struct Leap(int Curve, float Seconds, float Crouch = 0, float Height = 0);

    /// <summary>Leaps in a high arc. On its way it touches nobody.</summary>
    /// <param name="target">Asked at the start; who hurts where he lands marks the place.</param>
    /// <param name="land">Gives the next step.</param>
    /// <param name="animation">Begins with the flight.</param>
    protected void CreateLeapState(int state, Leap leap, Func<Vector3> target, Func<int> land, string? animation = null)
    {
        var arc = CsvAssistant.GetCurve(leap.Curve);
        Vector3 from = default, to = default;
        bool flies = false;
        CreateState(state, () =>
        {
            (from, to, flies) = (Place, target(), false);
            FaceAlong(to == from ? DirectionTo(HeroPlace) : to - from);
        }, _ =>
        {
            float part = Math.Min((StateTime - leap.Crouch) / leap.Seconds, 1);
            if (part < 0) return;
            if (!flies)
            {
                flies = true;
                if (animation != null) PlayAnimation(animation, false);
                SetEcsStateDisable(EnumEcsState.Collision);
            }
            Node.Position = Vector3.Lerp(from, to, part);
            Lift = part < 1 ? leap.Height * arc.At(part) : 0;
            if (part < 1) return;
            SetEcsStateEnable(EnumEcsState.Collision);
            ChangeState(land());
        });
    }

    /// <summary>Calls others into the arena, as long as there are not too many of them. Their places are marked before they come, at its next wave of the hand.</summary>
    /// <param name="nearest">Part of the way from the middle of the arena to its edge: nobody comes nearer to the middle.</param>
    protected void CreateCallState(int state, float seconds, int next, Action? onEnter = null, float nearest = .5f)
    {
        var param = EntityConfig.ControllerParam;
        int count = param.GetInt("CallCount"), most = param.GetInt("CallMaxCount");
        var summons = new Summons(param.GetInt("CallId"));
        CreateState(state, () =>
        {
            onEnter?.Invoke();
            if (summons.Living + count > most)
            {
                ChangeState(next);
                return;
            }
            Figure?.Play("Call", false, ThrowTrack);
            summons.Announce(count, () => BattleManager.PlayerState!.GetRandomPosInArena(nearest, 1), place => Mark(place, 1, seconds));
        }, _ =>
        {
            WindUp(seconds - StateTime);
            if (StateTime < seconds) return;
            summons.Come();
            ChangeState(next);
        });
    }
}
