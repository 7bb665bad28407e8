/*
 * Compares the gold and scrolls at hand with the costs that EquipManager gives for each level.
 * GetLevelUpState judges the next level only, while GetQuickUpgradeCount adds up level after
 * level; neither changes Level.
 */
namespace Brimwold;

// How far it can rise with what the player has.
public sealed partial class EquipItemData
{
    /// <summary>The item that raises it.</summary>
    public int GetUpgradeItemId() => Cfg?.upgrade_item ?? 0;

    public bool CanLevelUp() => GetLevelUpState() == EquipLevelUpState.eCanLevelUp;
    public bool CanMerge() => EquipManager.Instance.CanEquipMerge(EquipID);

    public EquipLevelUpState GetLevelUpState()
    {
        // A piece that the table does not know has a limit of -1, so it ends here too, as if fully
        // risen.
        if (Level >= GetMaxLevel()) return EquipLevelUpState.eMaxLevel;
        var store = EquipManager.Instance;
        var state = EquipLevelUpState.eCanLevelUp;
        // Both shortages are tested, so one state can carry the two together.
        if (Currency.GetGold() < store.GetLevelUpCost(Level)) state |= EquipLevelUpState.eNotEnoughCoin;
        if (store.GetScrollCount(GetUpgradeItemId()) < store.GetLevelUpCostScroll(Level)) state |= EquipLevelUpState.eNotEnoughScroll;
        return state;
    }

    /// <summary>By how many levels it can rise at once.</summary>
    public int GetQuickUpgradeCount(out int coinSum, out int scrollSum)
    {
        var store = EquipManager.Instance;
        int count = 0, coins = Currency.GetGold(), scrolls = store.GetScrollCount(GetUpgradeItemId());
        (coinSum, scrollSum) = (0, 0);
        for (int level = Level; level < GetMaxLevel(); level++, count++)
        {
            int coin = store.GetLevelUpCost(level), scroll = store.GetLevelUpCostScroll(level);
            // Tested before adding, so the sums cover only the counted levels: with 250 gold,
            // enough scrolls and costs of 100, 120 and 140, it stops at 2 levels and 220 gold.
            if (coinSum + coin > coins || scrollSum + scroll > scrolls) break;
            coinSum += coin;
            scrollSum += scroll;
        }
        return count;
    }
}
