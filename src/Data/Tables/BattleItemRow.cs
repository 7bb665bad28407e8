namespace Brimwold;

/// <summary>What picking up a row of <see cref="BattleItemCsv"/> does.</summary>
public enum BattleItemType
{
    Experience = 1, Meat = 2, Gold = 3, Magnet = 4, ScreenBomb = 5, SmallChest = 6, MiddleChest = 7, LargeChest = 8,

    /// <summary>Equipment and scrolls. The last two kinds come to the hero by themselves.</summary>
    FirstFind = 9, Equipment = 11, Scroll = 12,
}

public partial class BattleItemRow
{
    public BattleItemType Kind => (BattleItemType)item_type;
}
