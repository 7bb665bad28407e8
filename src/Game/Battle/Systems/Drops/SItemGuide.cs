namespace Brimwold;

public sealed class SItemGuide(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
