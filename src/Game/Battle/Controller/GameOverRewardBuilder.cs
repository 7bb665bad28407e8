using Proto.Common;

namespace Brimwold;

/// <summary>Rewards between the game's lists and those of the server.</summary>
public static class GameOverRewardBuilder
{
    /// <summary>One stack for each item: first those that cannot lie in a battle, each part by its id.</summary>
    public static List<ItemData> CombineGameOverItemRepeatId(List<ItemData> items)
    {
        List<ItemData> result = [], stacks = [];
        foreach (var item in items)
            if (Find(item)?.Kind == BattleItemType.Equipment) result.Add(new(item.ItemId, 1));
            else if (stacks.Find(stack => stack.ItemId == item.ItemId) is { } known) known.Count += item.Count;
            else stacks.Add(new(item.ItemId, item.Count) { RowId = item.RowId });
        return [.. result.Concat(stacks).OrderBy(item => Find(item) != null).ThenBy(item => item.ItemId)];
    }

    public static RewardDto ToRewardDto(ItemData item) => ToRewardDto(item.ItemId, item.Count);
    public static IEnumerable<RewardDto> ToRewardDtos(IEnumerable<ItemData> items) => items.Select(ToRewardDto);
    public static EquipItemData ToEquipItemData(EquipmentDto equipment) => new(new EquipOneInfo(equipment));
    public static List<EquipItemData> ToEquipItemList(IEnumerable<EquipmentDto> equipment) => [.. equipment.Select(ToEquipItemData)];

    static BattleItemRow? Find(ItemData item) => CsvAssistant.GetBattleItemCsv().GetRowByKey(item.ItemId);
    static RewardDto ToRewardDto(int id, int count) => new() { ConfigId = (uint)id, Count = (uint)Math.Max(count, 0) };
}
