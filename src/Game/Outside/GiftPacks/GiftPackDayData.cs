using Proto.Common;

namespace Brimwold;

/// <summary>A gift pack as the player finds it today.</summary>
/// <param name="iapId">Empty: it costs nothing.</param>
/// <param name="bought">The packs that he has had already.</param>
public sealed class GiftPackDayData(ShopRow row, IReadOnlyList<RewardDto> rewards, string iapId, IEnumerable<uint> bought)
{
    const int FromChapter = 1;

    public readonly ShopRow tableRow = row;
    public readonly bool isBuy = bought.Any(id => id == row.ID);
    public readonly IReadOnlyList<RewardDto> rewardList = rewards;
    public readonly string iapId = iapId;

    public uint ShopID => (uint)tableRow.ID;

    public bool IsUnlocked() => tableRow.UnlockLevel is not [FromChapter, var chapter] || GameDataHub.User.Chapter.GetCurrentChapterId() >= chapter;
}
