namespace Brimwold;

/// <summary>Throws what the dead leave, a few in each step.</summary>
public sealed class SItemThrow(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) => EntityFactory.ThrowItems();
}
