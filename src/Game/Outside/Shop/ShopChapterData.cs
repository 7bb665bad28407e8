using Proto.Shop;

namespace Brimwold;

/// <summary>A box that is sold for money, once.</summary>
public sealed class ChapterBoxData
{
    /// <summary>Its row in the table of the shop.</summary>
    public int UnlockTableId { get; set; }
    public string ProductId { get; set; } = "";

    /// <summary>Small ones come first; a box without a row is the last.</summary>
    public int Priority { get; set; } = 99999;
    public List<DropItemData> RewardList { get; set; } = [];
}

/// <summary>The boxes that are on sale for the player now.</summary>
public sealed class ShopChapterData : JsonRecord<ShopChapterData>
{
    public List<ChapterBoxData> ChapterBoxDataList { get; set; } = [];

    /// <summary>In the order in which they are shown.</summary>
    public static ShopChapterData Create(IEnumerable<ShopChapterGift> gifts) => new()
    {
        ChapterBoxDataList = [.. gifts.Select(ToBox).OrderBy(box => box.Priority).ThenBy(box => box.UnlockTableId)],
    };

    public override string ToJson() => ChapterBoxDataList.Count == 0 ? "" : base.ToJson();

    static ChapterBoxData ToBox(ShopChapterGift gift)
    {
        var box = new ChapterBoxData { UnlockTableId = (int)gift.Id, ProductId = gift.ProductId, RewardList = GameUtils.Item.ToDropItemDataList(gift.Rewards) };
        if (CsvAssistant.GetShopCsv().GetRowByKey(box.UnlockTableId) is { } row) box.Priority = row.Order;
        return box;
    }
}
