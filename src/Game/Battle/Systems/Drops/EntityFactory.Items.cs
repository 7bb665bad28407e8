using System.Numerics;

namespace Brimwold;

// Drops.
public static partial class EntityFactory
{
    public static void CreateItem(Vector3 position, int battleItemId) { }
    public static void CreateItem(Vector3 position, BattleItemRow row) { }

    /// <summary>It is thrown; a few of many in each frame.</summary>
    public static void QueueFlyingItem(Vector3 from, Vector3 to, BattleItemRow row) { }
}
