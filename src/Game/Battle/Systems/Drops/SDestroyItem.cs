/*
 * Turns each drop that SItemFly has marked into a number in ItemManager.WaitCollect, which
 * SItemCollect empties, and then deletes the entity.
 */
namespace Brimwold;

/// <summary>What the hero has taken is gone, and acts.</summary>
public sealed class SDestroyItem(EntityWorld world) : BattleSystem(world)
{
    readonly Query _items = world.All.With<CItemMoveData, CDestroy>();

    public override void Update(float seconds)
    {
        foreach (var item in _items)
        {
            if (!World.Get<CDestroy>(item).Destroy) continue;
            ItemManager.WaitCollect.Enqueue(World.Get<CId>(item).EntityId);
            // The number of the arrow is read from the item, so this has to come before the
            // delete.
            if (World.Has<CItemGuideData>(item)) BattleManager.DestroyDropItemIndicator(World.Get<CItemGuideData>(item).GuideSingleId);
            World.Delete(item);
        }
    }
}
