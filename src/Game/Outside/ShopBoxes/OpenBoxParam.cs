using Proto.Common;

namespace Brimwold;

/// <summary>What <see cref="OpenRewardBoxPanel"/> shows.</summary>
/// <param name="drops">The equipment that was drawn, in the order in which it appears.</param>
public sealed record OpenBoxParam(OpenBoxKind kind, List<DropItemData> drops)
{
    /// <summary>The equipment among the rewards of an answer.</summary>
    public static OpenBoxParam From(OpenBoxKind kind, IEnumerable<RewardDto> rewards) =>
        new(kind, [.. GameUtils.Item.ToDropItemDataList(rewards).Where(item => EquipItemDataUtils.IsEquip(item.DropId))]);
}
