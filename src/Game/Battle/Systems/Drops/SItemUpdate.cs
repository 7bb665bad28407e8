/*
 * A battle system whose update is empty and changes nothing.
 */
namespace Brimwold;

public sealed class SItemUpdate(EntityWorld world) : BattleSystem(world)
{
    public override void Update(float seconds) { }
}
