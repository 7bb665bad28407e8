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
        int style = (box.UnlockTableId % ChapterOfId - 1) % Styles + 1;
        TitleBG.Sprite = SpriteManager.GetUICommon($"UICommon_TitleSub_{style}");
        ChapterBoxBG.Sprite = SpriteManager.GetMain($"MainUI_Shop_ChapterBoxBG_{style}");
        var frame = SpriteManager.GetUICommon($"UICommon_ItemBG_{style}");
        foreach (var cell in RewardCells.Fill(RewardCopy, RewardRoot, box.RewardList)) cell.SetItemOutImage(frame);

        var row = CsvAssistant.GetShopCsv().GetRowByKey(box.UnlockTableId);
        if (row == null) GLog.LogError("ChapterBoxPurchaseData Cannot find {0} in shopTable", box.UnlockTableId);
        PurchaseBtn.SetEnable(row != null);
        PurchaseBtn.onClick = () => Buy(row!, box.ProductId);
        ShowTexts(row);
    }

    void ShowTexts(ShopRow? row)
    {
        string price = row == null ? "???" : PurchaseManager.PriceOf(row);
        ContentText.Value = row == null ? "" : MultiLanguageAssistant.GetLanguage(row.NameLanguageId != "" ? row.NameLanguageId : "ShopChapterBox_Content", row.ID % ChapterOfId);
        ContentTip.Value = MultiLanguageAssistant.GetLanguage("ShopChapterBox_Tip");
        DiscountText.Value = $"{row?.Discount}%";
        DiscountValueText.Value = MultiLanguageAssistant.GetLanguage("ShopChapterBox_DiscountValue");
        RealCostText.Value = price;
        OriginCostText.Value = row == null ? price : Utils.GetMutiPrice(price, row.Discount / Hundred);
    }

    static void Buy(ShopRow row, string productId) => ShopTill.Buy(row, EIAPTYpe.ChapterGift, answer =>
    {
        QevGame.UI.ShowCommonRewardDtos(answer.CommonData?.Reward);
        ShopDataManager.Instance.TakeOffSale(row.ID);
        ShopDataManager.Instance.RequestShopGetInfo(null, null, ifForce: true);
    }, productId: productId);
}
