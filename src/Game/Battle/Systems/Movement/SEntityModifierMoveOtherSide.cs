namespace Brimwold;

public sealed class SEntityModifierMoveOtherSide(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
