namespace Brimwold;

public sealed class SEntityMoveCalculateFollow(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
