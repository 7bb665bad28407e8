using System.Numerics;

namespace Brimwold;

/// <summary>A monster with a figure of its own: how it enters, moves, is hurt and dies.</summary>
public abstract partial class MonoEntityControllerSpineBase : MonoEntityControllerCommon
{
    /// <summary>Steps that all of them know. Their own have small numbers.</summary>
    protected const int STATE_SPAWN = 99997, STATE_DEAD = 99998, STATE_DEAD_FADE = 99999;

    /// <summary>In seconds: the dead turn grey, and fade when they have fallen. Before a boss appears its place is marked.</summary>
    const float GrayTime = .3f, FadeTime = 1, EntranceTime = 1.8f, EntranceMark = 3;
    const int EntranceEffect = 1073, LandingEffect = 3036;

    /// <summary>The mark opens when the banner has gone, and its boss drops into it.</summary>
    const float MarkDelay = .2f, MarkTime = .3f, DropTime = .2f, DropHeight = 14;

    /// <summary>Units a second, for one who dies in the air.</summary>
    const float DropSpeed = 12;

    /// <summary>The ring of an elite runs a little outside of its shadow.</summary>
    const float RingMargin = .3f;

    /// <summary>Of its legs, times what was drawn.</summary>
    const float SlowestPace = .25f, FastestPace = 3;

    static readonly Color DeadGray = new(.5f, .5f, .5f), EliteRing = Color.Parse("#4FD8DC");
    static readonly List<int> DeadStates = [STATE_DEAD, STATE_DEAD_FADE];

    string _deadAnimation = "Death";
    string? _muzzle;
    float _fall;
    Vector3 _bulletOffset, _stood;
    Node? _ring;

    /// <summary>Null for one of the crowd.</summary>
    protected Rig? Figure { get; private set; }

    /// <summary>It has appeared, and lives.</summary>
    protected bool IsAwake => CurrentState < STATE_SPAWN;

    /// <summary>What it does first.</summary>
    protected virtual int GetDefaultStateID() => STATE_DEAD;

    protected void SetDeadAnimationName(string name) => _deadAnimation = name;

    /// <summary>Where its shots leave, when it faces right.</summary>
    protected void SetBulletOffsetRight(Vector3 offsetRight) => _bulletOffset = offsetRight;

    /// <summary>Its shots leave where its figure has this bone at that moment.</summary>
    protected void ShootFrom(string bone) => _muzzle = bone;

    protected Vector3 GetBulletCreatePosition() => Figure != null && _muzzle != null
        ? (Figure.PlaceOf(_muzzle) - Vector3.UnitZ * BulletView.Height) with { Y = Place.Y }
        : Place + new Vector3(GoData.FacingRight ? _bulletOffset.X : -_bulletOffset.X, 0, _bulletOffset.Z);

    /// <summary>Of length 1. In a corner it may stand right where he is: then it is the way it looks.</summary>
    protected Vector3 WayToHero => DirectionTo(HeroPlace) is var way && way != default ? way : GoData.FacingRight ? Vector3.UnitX : -Vector3.UnitX;

    /// <summary>Where its shots leave, and the way from there to the hero.</summary>
    protected (Vector3 From, Vector3 Ahead) Aim()
    {
        var from = GetBulletCreatePosition();
        var way = (HeroPlace - from) with { Y = 0 };
        return (from, way == default ? Vector3.UnitX : Vector3.Normalize(way));
    }

    /// <summary>The weapon that its row names. Its shots go with the monster.</summary>
    /// <param name="usual">For a row that names none.</param>
    protected WeaponData GetWeaponData(string paramName, int usual = 0)
    {
        int id = EntityConfig.ControllerParam.GetInt(paramName, usual);
        AddDeathRemoveWeaponId(id);
        var weapon = new WeaponData(id, EntityStats);
        FxManager.PreloadShot(weapon.Row.BulletID);
        return weapon;
    }

    /// <summary>What loops already goes on. Nothing happens when the figure has no such animation.</summary>
    protected void PlayAnimation(string name, bool loop)
    {
        if (!loop || Figure?.Playing()?.Name != name) Figure?.Play(name, loop);
    }

    /// <param name="delay">Seconds after the start of the one before.</param>
    protected void AddAnimation(string name, bool loop, float delay) => Figure?.Queue(name, loop, delay);
    protected bool HasAnimation(string name) => Figure?.Has(name) == true;

    protected float GetAnimationTime(string name)
    {
        if (HasAnimation(name)) return Figure!.Length(name);
        GLog.LogError("{0}.GetAnimationTime[{1}] dont has animation.", GetType().Name, name);
        return 0;
    }

    /// <summary>1 = as it was drawn.</summary>
    protected void SetAnimationSpeed(float value)
    {
        if (Figure != null) Figure.Speed = value;
    }

    /// <summary>Neither seen nor met by anybody.</summary>
    protected void Hide(bool value)
    {
        GoData.Model.Active = GoData.NavAgent.Enabled = !value;
        if (value) SetEcsStateDisable(EnumEcsState.CommonState);
        else SetEcsStateEnable(EnumEcsState.CommonState);
    }

    /// <summary>Somebody heavy comes down.</summary>
    /// <param name="pixels">By which the picture shakes.</param>
    protected void ShowLanding(float scale, float pixels)
    {
        FxManager.Show(LandingEffect, Place, scale, most: 2);
        Impact.Instance.Shake(pixels);
    }

    /// <summary>Looks where it is going.</summary>
    protected void FaceAlong(Vector3 step) => GoData.SetFaceRight(step.X > 0);

    protected void FaceHero() => GoData.SetFaceRight(HeroPlace.X > Place.X);

    /// <summary>One of the crowd just falls: whatever it was about to do is over.</summary>
    protected void ChangeStateToDeath()
    {
        if (HasState(STATE_DEAD)) ChangeState(STATE_DEAD);
        else RemoveStates();
    }

    protected override void OnInitBefore()
    {
        base.OnInitBefore();
        if (MonsterFigures.GetOwn(EntityConfig) != null) Draw();
        if (EntityConfig.Rank == EntityRank.Boss) CreateSpawnState();
    }

    protected override void OnInitAfter() => ChangeState(EntityConfig.Rank == EntityRank.Boss ? STATE_SPAWN : GetDefaultStateID());

    protected override void OnEntityDeadBefore()
    {
        base.OnEntityDeadBefore();
        RecycleLane();
        if (_ring != null) _ring.Active = false;
        ChangeStateToDeath();
    }

    protected override void OnDeInit()
    {
        base.OnDeInit();
        RecycleLane();
    }

    /// <summary>Its legs go as fast as it does, unless somebody has set their speed.</summary>
    protected override void LateUpdate()
    {
        if (Time.Delta == 0 || Figure?.Playing() is not { } walk || !walk.Name.StartsWith("Move", StringComparison.Ordinal)) return;
        float way = Vector3.Distance(Place, _stood), usual = EntityConfig.MoveSpeed * Time.Delta;
        _stood = Place;
        float pace = usual == 0 || Lift > 0 || Figure.Speed != 1 ? 1 : Math.Clamp(way / usual, SlowestPace, FastestPace);
        // Somebody in the crowd stops it for a frame now and then.
        walk.Speed = float.Lerp(walk.Speed, pace, .2f);
    }

    void Draw()
    {
        UseShaderManagerDeathCollect = false;
        Figure = new Node("Figure", GoData.Model).Add(new Rig { Order = (int)BattleLayer.Figures });
        MonsterFigures.Show(Figure, EntityConfig);
        GoData.UseFigure(Figure);
        if (EntityConfig.Rank == EntityRank.Elite)
        {
            _ring = new("Ring", GoData.Model) { LocalScale = new(EntityStats.ShapeRadius * ShadowView.HalfWidth + RingMargin) };
            _ring.Add(new Effect { Series = "EliteRing", Order = (int)BattleLayer.Crowd, Color = EliteRing });
        }
        CreateState(STATE_DEAD, EnterDead, Fall);
        CreateState(STATE_DEAD_FADE, null, Fade);
    }

    void CreateSpawnState()
    {
        FxBase? mark = null;
        CreateState(STATE_SPAWN, () =>
        {
            Hide(true);
            mark = FxManager.Get(EntranceEffect, Place with { Y = 0 }, EntityConfig.FxSpawnAlertScale > 0 ? EntityConfig.FxSpawnAlertScale : 1, EntranceMark);
            Enter();
        }, _ =>
        {
            if (StateTime <= EntranceTime)
            {
                Enter();
                return;
            }
            Hide(false);
            Lift = 0;
            ShowLanding(1, 5);
            ChangeState(GetDefaultStateID());
        });

        void Enter()
        {
            mark!.Node.LocalScale = new(Ease.BackOut(Math.Clamp((StateTime - MarkDelay) / MarkTime, 0, 1)));
            float left = (EntranceTime - StateTime) / DropTime;
            if (left >= 1) return;
            // Seen, and yet met by nobody.
            GoData.Model.Active = true;
            Lift = DropHeight * left;
        }
    }

    void EnterDead()
    {
        RemoveStatesWithout(DeadStates);
        // Somebody may have bled to death where nobody saw him.
        GoData.Model.Active = true;
        SetAnimationSpeed(1);
        Figure!.Clear(ThrowTrack);
        LeanAlong(default);
        Figure.Order = (int)BattleLayer.Fallen;
        _fall = Figure.Length(_deadAnimation);
        if (Figure.Play(_deadAnimation, loop: false) != null) return;
        GLog.LogError("{0}.deadState dont has animation:[{1}]", GetType().Name, _deadAnimation);
        Remove();
    }

    void Fall(float deltaTime)
    {
        Figure!.Color = Color.Lerp(Color.White, DeadGray, Math.Min(StateTime / GrayTime, 1));
        Lift = Math.Max(Lift - DropSpeed * deltaTime, 0);
        ChangeStateAfter(_fall, STATE_DEAD_FADE);
    }

    void Fade(float deltaTime)
    {
        Figure!.Color = DeadGray.WithAlpha(Math.Max(1 - StateTime / FadeTime, 0));
        if (StateTime >= FadeTime) Remove();
    }
}
