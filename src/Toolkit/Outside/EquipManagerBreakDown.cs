namespace Brimwold;

/// <summary>For servers that take a piece of equipment back to where its colour begins.</summary>
public static class EquipManagerBreakDown
{
    extension(EquipManager store)
    {
        /// <summary>What the player has then: the piece, and what its levels above the new limit have cost. Nothing for a piece that is there already.</summary>
        public List<DropItemData> GetQualityBreakDownItems(EquipItemData item)
        {
            int steps = item.GetQualityAdd();
            if (steps == 0) return [];
            int id = item.EquipID - steps, limit = EquipItemDataUtils.GetLevelLimit(id);
            List<DropItemData> items = [new(id, 1)];
            if (limit >= item.Level) return items;
            items.Add(new((int)CurrencyType.Gold, store.GetLevelUpTotalCost(item.Level) - store.GetLevelUpTotalCost(limit)));
            items.Add(new(item.GetUpgradeItemId(), store.GetLevelUpTotalCostScroll(item.Level) - store.GetLevelUpTotalCostScroll(limit)));
            return items;
        }
    }
}
