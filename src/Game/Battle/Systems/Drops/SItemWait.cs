/*
 * Counts the Timer of waiting drops down and hands each to SItemFly.Start when it reaches 0.
 */
namespace Brimwold;

/// <summary>The best comes to the hero by itself.</summary>
public sealed class SItemWait(EntityWorld world) : BattleSystem(world)
{
    readonly Query _waiting = world.All.With<CItemFlyWait, CItemFly>();

    public override void Update(float seconds)
    {
        foreach (var item in _waiting)
        {
            // IsFly is asked first, so the timer of a drop that already flies stands still.
            if (World.Get<CItemFly>(item).IsFly || (World.Get<CItemFlyWait>(item).Timer -= seconds) > 0) continue;
            SItemFly.Start(World, item);
        }
    }
}
