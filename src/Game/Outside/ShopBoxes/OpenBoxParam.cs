using Proto.Common;

namespace Brimwold;

/// <summary>What <see cref="OpenRewardBoxPanel"/> shows.</summary>
/// <param name="drops">The equipment that was drawn, in the order in which it appears.</param>
/// <param name="again">What can be drawn once more; null: nothing.</param>
public sealed record OpenBoxParam(OpenBoxKind kind, List<DropItemData> drops, ShopBoxType? again)
{
    public static readonly OpenBoxParam Empty = new(OpenBoxKind.eLargeBox, [], null);

    /// <summary>The equipment among the rewards of an answer.</summary>
    public static OpenBoxParam From(ShopBoxType box, IEnumerable<RewardDto> rewards) => new(box == ShopBoxType.eSmallBox ? OpenBoxKind.eSmallBox : OpenBoxKind.eLargeBox,
        [.. GameUtils.Item.ToDropItemDataList(rewards).Where(item => EquipItemDataUtils.IsEquip(item.DropId))], box);
}
