using System.Numerics;

namespace Brimwold;

/// <summary>Leads a hero or monster that does more than follow. Harm, flight and knock-back stay with the systems.</summary>
public abstract partial class MonoEntityController : Component
{
    /// <summary>What others may do with it.</summary>
    [Flags]
    public enum EnumEcsState
    {
        /// <summary>Shots aim at it.</summary>
        Selectable = 1,

        /// <summary>It hurts whom it touches.</summary>
        Collision = 2,

        /// <summary>Shots hit it.</summary>
        Hittable = 4,
        CommonState = Selectable | Collision | Hittable,
    }

    protected EntityViewData GoData { get; private set; } = null!;
    protected EntityRow EntityConfig { get; private set; } = null!;
    protected EntitySpawnKind BehaviourType { get; private set; }

    /// <summary>As strong as monsters are in its wave.</summary>
    protected EntityStats EntityStats { get; private set; }

    /// <summary>The dead fall by themselves; else the controller takes them away.</summary>
    public bool UseShaderManagerDeathCollect { get; protected set; } = true;

    /// <summary>A push moves it.</summary>
    protected bool ActiveHitBack { get; set; }

    protected Vector3 Place => Node.Position;
    protected static Vector3 HeroPlace => BattleManager.PlayerState!.Position;

    public void Init(EntityRow entityConfig, EntityViewData data, EntitySpawnKind type)
    {
        (EntityConfig, GoData, BehaviourType) = (entityConfig, data, type);
        if (type != EntitySpawnKind.Player) (EntityStats, ActiveHitBack) = (data.Stats, entityConfig.Rank == EntityRank.Elite);
        OnInitBefore();
        OnInit();
        OnInitAfter();
    }

    public void EntityDead()
    {
        OnEntityDeadBefore();
        OnEntityDead();
    }

    /// <summary>Comes in each step while it is being pushed, each time less hard.</summary>
    public void HitBack(int strength, float deltaTime)
    {
        if (ActiveHitBack) Translate(DirectionTo(HeroPlace) * (-strength * deltaTime));
    }

    public void DeInit() => OnDeInit();

    public void SetEcsStateDisable(EnumEcsState value) => SetEcsState(value, false);
    public void SetEcsStateEnable(EnumEcsState value) => SetEcsState(value, true);

    protected virtual void OnInitBefore() { }
    protected virtual void OnInit() { }
    protected virtual void OnInitAfter() { }
    protected virtual void OnEntityDeadBefore() { }
    protected virtual void OnEntityDead() { }
    protected virtual void OnDeInit() { }

    void SetEcsState(EnumEcsState value, bool on)
    {
        var (world, entity) = (BattleWorld.World, GoData.Entity);
        if (!world.Exists(entity))
        {
            GLog.LogError($"Set ecs state {(on ? "enable" : "disable")} failed, Can't find Entity by id {{0}}.", GoData.Index);
            return;
        }
        if (value.HasFlag(EnumEcsState.Selectable)) Mark<CUnselectable>(ComponentFlags.CUnselectable);
        if (value.HasFlag(EnumEcsState.Hittable)) Mark<CUnHittable>(ComponentFlags.CUnHittable);
        if (value.HasFlag(EnumEcsState.Collision))
        {
            Flag(ComponentFlags.CEnemyNoCollision);
            GoData.ShowMark(on);
        }

        void Mark<T>(long flag) where T : struct
        {
            if (on) world.Remove<T>(entity);
            else world.Add<T>(entity);
            Flag(flag);
        }

        void Flag(long flag)
        {
            ref var id = ref world.Get<CId>(entity);
            id.ComponentFlags = on ? id.ComponentFlags & ~flag : id.ComponentFlags | flag;
        }
    }
}
