using System.Numerics;

namespace Brimwold;

// Drops.
public static partial class EntityFactory
{
    /// <summary>Seconds until equipment and scrolls come by themselves, and in which a drop is thrown, three times as fast as time runs.</summary>
    const float WaitTime = 1, ThrowTime = 1;

    /// <summary>A drop first shies away from the hero: four units in a quarter of a second.</summary>
    const float Recoil = -30;
    const int ChestSound = 5158;

    static readonly Vector3 ThrowArc = new(0, 0, 5);
    static int _guides;

    /// <summary>To be thrown, and how many in one frame: a chest that bursts must not hold up the battle.</summary>
    static readonly Queue<(Vector3 From, Vector3 To, BattleItemRow Row)> Pending = [];
    const int MostThrown = 5;

    /// <summary>0 is nothing.</summary>
    public static void CreateItem(Vector3 position, int battleItemId)
    {
        if (battleItemId == 0) return;
        if (CsvAssistant.GetBattleItemCsv().GetRowByKey(battleItemId) is { } row) CreateItem(position, row);
        else GLog.LogError("Create item failed, item id - {0}.", battleItemId);
    }

    public static void CreateItem(Vector3 position, BattleItemRow row) => Lay(BattleManager.ClampToMapBounds(position, NavMeshAreas.Ground), row);

    /// <summary>It is thrown from one place to another when its turn comes.</summary>
    public static void QueueFlyingItem(Vector3 from, Vector3 to, BattleItemRow row) =>
        Pending.Enqueue((from, BattleManager.ClampToMapBounds(to, NavMeshAreas.Ground), row));

    internal static void ThrowItems()
    {
        for (int i = 0; i < MostThrown && Pending.TryDequeue(out var next); i++)
        {
            if (Lay(next.From, next.Row) is not { } item) continue;
            ItemWorld.World.Add(item, new CItemFlyBezier(ThrowTime, next.From, next.To, next.From + ThrowArc));
            ItemWorld.World.Add<CItemFlyBezierParam>(item);
        }
    }

    /// <summary>Whether there is such a thing in this kind of battle: nobody is paid for a challenge by the coin.</summary>
    internal static bool Exists(BattleItemRow row) => row.Kind != BattleItemType.Gold || !BattleManager.IsChallenge;

    /// <returns>Null when it does not exist.</returns>
    static Entity? Lay(Vector3 position, BattleItemRow row)
    {
        if (!Exists(row)) return null;
        if (row.Kind is >= BattleItemType.SmallChest and <= BattleItemType.LargeChest) QevGame.Sound?.PlayUI(ChestSound, 1);
        var (world, guided) = (ItemWorld.World, row.item_GuideType != 0);
        var item = world.Create();
        world.Add(item, new CId(0, row.id, guided ? ComponentFlags.CItemGuideData : 0));
        world.Add<CDestroy>(item);
        world.Add(item, new CItemMoveData(position, row.mat_index, row.scale, Time.Now));
        world.Add(item, new CItemFly(false, Recoil));
        world.Add(item, new CItemInfoData(row.Kind, row.CreateFx != 0 ? BulletManager.Instance.GetTrail(row.CreateFx, position, 1) : -1, row.TriggerFx, row.DestroyFx));
        if (row.Kind is BattleItemType.Equipment or BattleItemType.Scroll) world.Add(item, new CItemFlyWait(WaitTime));
        if (guided) world.Add(item, new CItemGuideData(++_guides));
        return item;
    }
}
