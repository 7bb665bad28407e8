using System.Numerics;

namespace Brimwold;

// What the dead leave.
public static partial class BattleManager
{
    /// <summary>How far several things roll.</summary>
    const float DropSpread = 3;

    /// <summary>A gift that turns out to be something else.</summary>
    const int RandomGift = 1;

    static readonly Dictionary<int, int> PickupCounts = [];
    static Dictionary<int, List<int[]>> _dropGroups = [];

    /// <summary>What may come of a group of the drop table: item, weight and count.</summary>
    public static List<int[]> GetDrops(int dropGroupId) => _dropGroups.GetValueOrDefault(dropGroupId) ?? [];

    public static void SpawnEntityDrops(int entityId, Vector3 position, bool isBoss)
    {
        if (CsvAssistant.GetEntityCsv().GetRowByKey(entityId) is not { } row) return;
        List<int> items = [];
        var mode = GameDataHub.Mode.GameMode;
        if (mode == GameMode.MainMission && isBoss)
        {
            // The first prize is for whoever has yet to win the chapter, or it would be won again and again.
            int[] equipment = row.Special_Drop_id_equip is [var first, var later] ? [IsReplay ? later : first] : row.Special_Drop_id_equip;
            RollSpecial(equipment, Mission.DropTimesEquip, items);
            RollSpecial(row.Special_Drop_id_scroll, Mission.DropTimesScroll, items);
            foreach (int id in items) RewardState!.AddSpecialDrop(id);
        }
        if (mode == GameMode.Daily || WaveManager is not { IsLastWave: true })
            foreach (int group in row.drop_id)
                if (Pick(GetDrops(group)) is [not 0 and var id, _, var count, ..]) items.AddRange(Enumerable.Repeat(id, count));
        Scatter(items, position);
    }

    public static void CountPickup(int itemId) => PickupCounts[itemId] = PickupCounts.GetValueOrDefault(itemId) + 1;
    public static List<DropItemData> GetDropItemData() => [.. PickupCounts.Select(pair => new DropItemData(pair.Key, pair.Value))];

    /// <summary>One entry by its weight; null when there is none.</summary>
    internal static int[]? Pick(List<int[]> entries) =>
        Weights.Find(entries, static entry => entry[1], Rand.Int(0, entries.Sum(entry => entry[1]))) is >= 0 and var i ? entries[i] : null;

    static void ResetDrops()
    {
        PickupCounts.Clear();
        _dropGroups = ((DropCsvPlus)CsvAssistant.GetDropCsv()).GetDrops(Constant.DefaultDropRowName);
    }

    /// <param name="times">The fraction is the chance of one more.</param>
    static void RollSpecial(int[] drops, float times, List<int> items)
    {
        if (drops.Length == 0) return;
        int count = (int)times;
        if (Rand.Unit() < times - count) count++;
        for (; count > 0; count--)
            foreach (int drop in drops) Roll(drop, items);
    }

    static void Roll(int drop, List<int> items)
    {
        if (CsvAssistant.GetDropCsv().GetRowByKey(drop) is not { } row || Pick(row.DropId) is not [not 0 and var id, _, var count, ..]) return;
        var gift = CsvAssistant.GetItemCsv().GetRowByKey(id)?.useable == RandomGift ? CsvAssistant.GetRandomGiftCsv().GetRowByKey(id) : null;
        for (; count > 0; count--)
            if (gift != null) Roll(gift.reward, items);
            else items.Add(id);
    }

    /// <summary>The first lies where it fell, the others are thrown.</summary>
    static void Scatter(List<int> items, Vector3 position)
    {
        foreach (int id in items)
            if (CsvAssistant.GetBattleItemCsv().GetRowByKey(id)?.Kind is >= BattleItemType.SmallChest and <= BattleItemType.LargeChest) Unopened.Add(id);
        if (items.Count == 1) EntityFactory.CreateItem(position, items[0]);
        else for (int i = 0; i < items.Count; i++)
        {
            if (CsvAssistant.GetBattleItemCsv().GetRowByKey(items[i]) is not { } row)
            {
                GLog.LogError("Create item failed, item id - {0}.", items[i]);
                return;
            }
            var roll = i == 0 ? Vector2.Zero : Rand.Disc() * DropSpread;
            EntityFactory.QueueFlyingItem(position, position + new Vector3(roll.X, 0, roll.Y), row);
        }
    }
}
