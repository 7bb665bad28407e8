/*
 * Shows one chapter box and sells it. SetData is called for a row of the list and joins two
 * sources: the rewards come from the box the server sent, while the name, discount and price come
 * from the shop table. A tap goes to Buy, and a completed purchase changes ShopDataManager, whose
 * event makes the list build its rows again.
 */
namespace Brimwold;

/// <summary>A box of a chapter: what is inside, and what it costs.</summary>
public sealed class ShopChapterBoxOneCtrl : Component
{
    const int Styles = 5, ChapterOfId = 1000;
    const float Hundred = 100;

    public Text ContentText = null!, DiscountText = null!, DiscountValueText = null!, OriginCostText = null!, RealCostText = null!, ContentTip = null!;
    public ButtonCtrl PurchaseBtn = null!;
    public Image TitleBG = null!, ChapterBoxBG = null!;
    public Node RewardRoot = null!;
    public RewardItemCtrl RewardCopy = null!;

    public void SetData(ChapterBoxData box)
    {
        // Repeats five looks over the chapters: id 1007 leaves 7, then (7 - 1) % 5 + 1 gives look
        // 2. Chapters 5 and 6 get looks 5 and 1.
        int style = (box.UnlockTableId % ChapterOfId - 1) % Styles + 1;
        TitleBG.Sprite = SpriteManager.GetUICommon($"UICommon_TitleSub_{style}");
        ChapterBoxBG.Sprite = SpriteManager.GetMain($"MainUI_Shop_ChapterBoxBG_{style}");
        var frame = SpriteManager.GetUICommon($"UICommon_ItemBG_{style}");
        foreach (var cell in RewardCells.Fill(RewardCopy, RewardRoot, box.RewardList)) cell.SetItemOutImage(frame);

        var row = CsvAssistant.GetShopCsv().GetRowByKey(box.UnlockTableId);
        // The server says what is sold: he sees the price of that.
        var product = row == null ? null : PurchaseManager.FindProduct(box.ProductId);
        if (product == null) GLog.LogError("ChapterBoxPurchaseData Cannot find {0} {1} in shopTable", box.UnlockTableId, box.ProductId);
        // The click handler below relies on this: it passes the product on as not null.
        PurchaseBtn.SetEnable(product != null);
        PurchaseBtn.onClick = () => Buy(box, product!);
        ShowTexts(row, product);
    }

    void ShowTexts(ShopRow? row, ShopRow? product)
    {
        string price = product == null ? "???" : PurchaseManager.PriceOf(product);
        ContentText.Value = row == null ? "" : MultiLanguageAssistant.GetLanguage(row.NameLanguageId != "" ? row.NameLanguageId : "ShopChapterBox_Content", row.ID % ChapterOfId);
        ContentTip.Value = MultiLanguageAssistant.GetLanguage("ShopChapterBox_Tip");
        DiscountText.Value = $"{row?.Discount}%";
        DiscountValueText.Value = MultiLanguageAssistant.GetLanguage("ShopChapterBox_DiscountValue");
        RealCostText.Value = price;
        // A product is looked up only when there is a row, so the row exists here. Hundred is a
        // float to keep the fraction: a discount of 80 becomes 0.8, not 0.
        OriginCostText.Value = product == null ? price : Utils.GetMutiPrice(price, row!.Discount / Hundred);
    }

    static void Buy(ChapterBoxData box, ShopRow product) => ShopTill.Buy(product, EIAPTYpe.ChapterGift, answer =>
    {
        QevGame.UI.ShowCommonRewardDtos(answer.CommonData?.Reward);
        // Comes before the request, so the box leaves the list at once and not when the answer
        // arrives.
        ShopDataManager.Instance.TakeOffSale(box.UnlockTableId);
        ShopDataManager.Instance.RequestShopGetInfo(null, null, ifForce: true);
    });
}
