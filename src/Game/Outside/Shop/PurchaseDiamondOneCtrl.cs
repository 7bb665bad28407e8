/*
 * Shows a row of the shop that sells diamonds, and starts its purchase. Init binds the row and its
 * place and must come before Refresh, which reads them for the texts, the price and the bonus. A
 * purchase ends in OnBought, which stores the new discounts, lets the rewards fly and tells the
 * rest of the game through two events.
 */
namespace Brimwold;

/// <summary>A pack of diamonds. The first purchases may bring more than it says.</summary>
public sealed class PurchaseDiamondOneCtrl : Component
{
    public Text TextDesc = null!, CountText = null!, CostText = null!, Text_ExtraDiamondCount = null!, Text_ExtraDesc = null!;
    public Image IconImage = null!;
    public Node FirstBG = null!;
    public ButtonCtrl ExchangeBtn = null!;

    ShopRow _row = null!;
    int _index;

    /// <summary>
    /// The second number of the first reward, if that entry has exactly two; otherwise 0.
    /// </summary>
    int Diamonds => _row.Reward is [[_, var count], ..] ? count : 0;

    public void Init(ShopRow row, int index)
    {
        (_row, _index) = (row, index);
        IconImage.Sprite = SpriteManager.GetMain($"MainUI_Shop_Gem_{index + 1}");
        ExchangeBtn.onClick = () => ShopTill.Buy(row, EIAPTYpe.Diamond, OnBought);
    }

    public void Refresh()
    {
        TextDesc.Value = MultiLanguageAssistant.GetLanguage(_row.NameLanguageId);
        CountText.Value = $"{Diamonds}";
        CostText.Value = PurchaseManager.PriceOf(_row);
        int rate = ShopDataManager.Instance.GetDiscountRate(_row.ID), left = ShopDataManager.Instance.GetDiscountCount(_row.ID);
        // The bonus needs both a rate above 1 and purchases left to use it on.
        FirstBG.Active = rate > 1 && left > 0;
        // Just the part on top: 80 diamonds at a rate of 2 read +80, at 3 they read +160.
        Text_ExtraDiamondCount.Value = $"+{Diamonds * (rate - 1)}";
        Text_ExtraDesc.Value = MultiLanguageAssistant.GetLanguage(left < 2 ? "ShopPurchaseDiamond_DoubleReward" : "ShopPurchaseDiamond_DoubleRewardDesc", left);
    }

    /// <summary>The larger the pack, the more flies.</summary>
    void OnBought(PurchaseResponse answer)
    {
        // Comes before the events, so that whoever redraws the shop on them reads the new rates
        // and counts.
        ShopDataManager.Instance.RefreshDiamondsConfig(answer.DiamondsConfig);
        foreach (var reward in GameUtils.Item.ToDropItemDataList(answer.CommonData?.Reward)) GameUtils.Item.Fly(reward, null, null, null, (FlyCountType)_index);
        QevGame.Event.PushEvent(EventType.UIMain_UpdateShopUI);
        QevGame.Event.PushEvent(EventType.PurchaseSuccess, this);
    }
}
