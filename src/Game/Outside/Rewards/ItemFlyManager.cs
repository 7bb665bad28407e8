using System.Numerics;

namespace Brimwold;

/// <summary>Lets gained currencies fly to their counters.</summary>
public sealed partial class ItemFlyManager : CInstance<ItemFlyManager>
{
    /// <param name="onEveryFinish">Comes with each icon: whether it is the last one, its number, how many there are, and what flies.</param>
    public void FlyItem(DropItemData item, Vector3? startPos, Vector3? targetPos, Action<bool, int, int, DropItemData>? onEveryFinish, FlyCountType countType) { }

    public void FlyItems(List<DropItemData>? items, Vector3? startPos, Vector3? targetPos, FlyCountType countType)
    {
        foreach (var item in items ?? []) FlyItem(item, startPos, targetPos, null, countType);
    }
}
