namespace Brimwold;

public sealed class SSummon(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
