using System.Numerics;

namespace Brimwold;

/// <summary>What is seen of a hero or monster. It is lent to one after the other.</summary>
public sealed partial class EntityViewData
{
    /// <summary>Room that a monster keeps round its body: a crowd in which everybody can be seen, and still touches the hero.</summary>
    const float Elbows = .3f, HeroRoom = .1f;

    /// <summary>Who is fought for long is hit all the time, and must not be a white patch all the time.</summary>
    const float WeakFlash = .45f;

    /// <summary>A part of its whole health that makes a hit felt.</summary>
    const float GreatHit = .08f;

    readonly SheetFigure _crowd;

    internal EntityViewData(int index, Node field)
    {
        Index = index;
        Root = new($"{index}", field) { Active = false };
        NavAgent = Root.Add(new NavAgent { Enabled = false });
        Model = new("Model", Root);
        _crowd = Model.Add<SheetFigure>();
        Figure = _crowd;
    }

    /// <summary>Its place in the pool: the <see cref="CId.Index"/> of its entity.</summary>
    public int Index { get; }

    public bool InUse { get; private set; }
    public Node Root { get; }

    /// <summary>The part that is turned, scaled and squashed.</summary>
    public Node Model { get; }
    public NavAgent NavAgent { get; }

    /// <summary>One of the crowd until its controller brings another.</summary>
    public FigureView Figure { get; private set; }

    public EntityRow Config { get; private set; } = null!;
    public EntitySpawnKind SpawnKind { get; private set; }
    public Vector3 SpawnPoint { get; private set; }
    public Entity Entity { get; internal set; }
    public EntityStats Stats { get; private set; }
    public MonoEntityController? Controller { get; internal set; }
    public bool FacingRight { get; private set; }

    /// <summary>Which count of living monsters it belongs to: 1, 2, or 0 for none.</summary>
    public int EnemyCounterType { get; private set; }

    /// <summary>Areas on which it may walk.</summary>
    public int NavAreaMask { get; private set; }

    internal bool IsThing => Config.Rank is EntityRank.Wall or EntityRank.ItemBox;

    internal void Enter(EntityRow config, Vector3 pos)
    {
        (InUse, Config, SpawnPoint, FacingRight) = (true, config, pos, true);
        Model.ResetPlace();
        // Who had it before may have gone while he was hidden.
        Model.Active = true;
        Root.Position = pos;
        SetNavArea(config.ThroughWall);
    }

    /// <summary>Appears as one of its kind.</summary>
    internal void Show(in EntityStats stats, EntitySpawnKind kind, int counterKind)
    {
        (Stats, SpawnKind, EnemyCounterType) = (stats, kind, counterKind);
        // The crowd touches the hero, and he goes through it.
        (NavAgent.Priority, NavAgent.Radius) = (Config.NavmeshPriority, kind == EntitySpawnKind.Player ? HeroRoom : Elbows + stats.ShapeRadius * stats.ShapeRate);
        NavAgent.Warp(SpawnPoint);
        Model.LocalScale = new(stats.ShapeRate);
        ShowCrowd();
        NavAgent.Enabled = true;
        Root.Active = true;
        // It comes from outside of the view, and is drawn before it gets there.
        if (_crowd.Enabled) _crowd.Prepare();
        SetupAttachedFx();
        ShowArrival();
    }

    /// <summary>Its controller draws it.</summary>
    public void UseFigure(FigureView figure)
    {
        _crowd.Enabled = false;
        Figure = figure;
        Rise(0);
    }

    public void SetFaceRight(bool right)
    {
        FacingRight = right;
        Model.LocalTurn = right ? 0 : 180;
    }

    public void FaceTowards(Vector3 target)
    {
        if (Controller != null && target.X != Root.Position.X) SetFaceRight(target.X > Root.Position.X);
    }

    public void SetNavArea(bool throughWall) => NavAgent.Areas = NavAreaMask = NavMeshAreas.GetArea(throughWall);

    /// <summary>Flash, wobble, sound and number of a hit. Nothing of it for the hero.</summary>
    public void PlayHitFeedback(int value, int flashType, int soundId, int fxId, FloatingTextType textType)
    {
        if (this == GoManager.PlayerData) return;
        var place = Root.Position;
        if (!IsThing)
        {
            if (fxId != 0) ShowHit(fxId, textType >= FloatingTextType.DamageCrit);
            BattleManager.ApplyJelly(Model, Config.ID);
        }
        if (soundId != 0) QevGame.Sound?.Play3D(SoundOf(soundId), place, 1);
        if (Config.Rank is EntityRank.Elite or EntityRank.Boss && value >= Stats.MaxHp * GreatHit) Impact.Instance.Hit();
        var flash = (EShaderChangeType)flashType;
        ShaderManager.Instance.Add(Figure, flash, Config.Rank is EntityRank.Elite or EntityRank.Boss or EntityRank.Wall ? WeakFlash : 1);
        // Nothing harms a wall.
        if (Config.Rank != EntityRank.Wall) BattleManager.CreateFloatingText(place, value, textType);
    }

    /// <summary>Its entity is dead: it falls, and goes back to the pool when it has faded.</summary>
    public void OnDead()
    {
        NavAgent.Enabled = false;
        Rise(RiseTime);
        ShowEnd();
        ClearEffects();
        if (Controller != null) Controller.EntityDead();
        else if (Config.DeathSoundId > 0) QevGame.Sound?.Play3D(Config.DeathSoundId, Root.Position, 1);
        if (Controller is not { UseShaderManagerDeathCollect: false }) Fall(ReturnToPool);
    }

    public void ReturnToPool() => GoManager.Push(Index);

    internal void ResetForPool()
    {
        InUse = false;
        if (Controller is { } controller)
        {
            Controller = null;
            controller.DeInit();
            controller.DestroyNow();
        }
        ClearEffects();
        Model.DestroyChildren();
        (NavAgent.Enabled, Root.Active, Figure) = (false, false, _crowd);
    }
}
