namespace Brimwold;

// What the levels of equipment cost, and what comes back. A level that the table does not know costs -1.
public sealed partial class EquipManager
{
    /// <summary>To rise from this level to the next.</summary>
    public int GetLevelUpCost(int level) => FindStep(level, "Equip == GetLevelUpCost Error {0}")?.cost_coin ?? -1;
    public int GetLevelUpCostScroll(int level) => FindStep(level, "Equip == GetLevelUpCostScroll Error {0}")?.cost_item_num ?? -1;

    /// <summary>Spent to reach this level.</summary>
    public int GetLevelUpTotalCost(int level) => FindStep(level, "Equip == GetLevelUpTotalCost Error {0}")?.cost_coin_total ?? -1;
    public int GetLevelUpTotalCostScroll(int level) => FindStep(level, "EquipScroll == GetLevelUpTotalCostScroll Error {0}")?.cost_item_total ?? -1;

    public int GetScrollCount(int itemId) => ScrollInfo.EquipScrollDic.GetValueOrDefault(itemId)?.Count ?? 0;

    /// <summary>The materials that the player has, in the order of their ids.</summary>
    public List<DropItemData> GetScrollItems() => [.. ScrollInfo.EquipScrollDic.Values.OrderBy(one => one.EquipScrollID).Select(one => new DropItemData(one.EquipScrollID, one.Count))];

    /// <summary>What the player has after a reset to the first level: the piece, and all that was spent on it. Nothing for a piece at that level.</summary>
    public List<DropItemData> GetLevelResetItems(EquipItemData item) => item.Level < 2 ? [] :
        [new(item.EquipID, 1), new((int)CurrencyType.Gold, GetLevelUpTotalCost(item.Level)), new(item.GetUpgradeItemId(), GetLevelUpTotalCostScroll(item.Level))];

    static EquipUpgradeCfgRow? FindStep(int level, string error)
    {
        var row = CsvAssistant.GetEquipUpgradeCfgCsv().GetRowByKey(level);
        if (row == null) GLog.LogError(error, level);
        return row;
    }
}
