namespace Brimwold;

public sealed class SBulletReflectScreen(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
