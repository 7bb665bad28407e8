namespace Brimwold;

/// <summary>A rule of the battle, asked in every step of its world.</summary>
public abstract class BattleSystem(EntityWorld world) : IEntitySystem
{
    protected EntityWorld World { get; } = world;

    public abstract void Update(float seconds);
}
