namespace Brimwold;

public sealed class SEntityModifierMoveHitBack(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
