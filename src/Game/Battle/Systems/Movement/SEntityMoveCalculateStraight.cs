namespace Brimwold;

public sealed class SEntityMoveCalculateStraight(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
