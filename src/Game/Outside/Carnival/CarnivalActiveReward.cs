namespace Brimwold;

/// <summary>A prize that the points of the tasks open.</summary>
public sealed class CarnivalActiveReward(SevenDayActiveRewardRow row)
{
    public int Id { get; } = row.ID;

    /// <summary>Points.</summary>
    public int NeedActive { get; } = row.NeedActive;

    /// <summary>Items with their counts.</summary>
    public List<int[]> RewardConfig { get; } = row.Reward;
    public IReadOnlyList<DropItemData> Items { get; } = GameUtils.Item.ToDropItemDataList(row.Reward);

    /// <summary>It is shown as it is; others are in a chest.</summary>
    public bool IfEquip { get; } = row.IfEquip == 1;

    /// <summary>The player takes one of several.</summary>
    public bool IsChooseReward => Items is [{ PropType: ItemType.ePackChoose }, ..];
}
