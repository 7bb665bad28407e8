namespace Brimwold;

/// <summary>Leads a hero or monster that does more than follow.</summary>
public abstract partial class MonoEntityController : Component
{
    /// <summary>The dead fall by themselves; else the controller takes them away.</summary>
    public bool UseShaderManagerDeathCollect { get; protected set; } = true;

    public void Init(EntityRow entityConfig, EntityViewData data, EntitySpawnKind type) { }
    public void EntityDead() { }
    public void TakeDamage(EShaderChangeType type) { }
    public void HitBack(int strength, float deltaTime) { }
    public void DeInit() { }
}
