/*
 * Draws one offer of the day and keeps it in _offer, from which the properties below derive kind,
 * currency and sold-out state. The grid's owner calls Init for pictures and price,
 * OnLanguageChange for texts, and Refresh again and again for what the clock and the adverts
 * change. Init has to come first, as the others read the offer it stores.
 */
using Brimwold.UI;
using Proto.Shop;

namespace Brimwold;

/// <summary>An offer of the day: for gold, for diamonds, or free, at first for nothing and then for adverts.</summary>
public sealed partial class ShopDailyStoreOneCtrl : Component
{
    /// <summary>
    /// Discount counts the tenths of the price that are left: 7 means seven tenths, while 0 and 10
    /// get no badge.
    /// </summary>
    const int FullPrice = 10;

    public ButtonCtrl ChildButton = null!;

    /// <summary>What it takes, or that it is gone.</summary>
    public Node CostRoot = null!, FinishRoot = null!;

    /// <summary>The three ways to pay.</summary>
    public Node PriceRoot = null!, FreeRoot = null!, AdsRoot = null!;
    public Text Text_Name = null!, Text_Free = null!, AdsFreeText = null!, Text_AdsTime = null!, Text_Discount = null!;
    public GoldTextCtrl CostText = null!;
    public Image Image_Bg = null!, m_disCountNode = null!;
    public RewardItemCtrl RewardItem = null!;
    public RedNodeCtrl RedDotCtrl = null!;

    internal DailyStoreDto _offer = new();

    static ShopDataManager Shop => ShopDataManager.Instance;

    bool IsGift => _offer.PriceType == (uint)DailyStorePriceType.eAd;
    bool IsReduced => !IsGift && _offer.Discount is > 0 and < FullPrice;
    /// <summary>
    /// The &amp;&amp; binds first: a bought offer is gone whatever its kind, and a gift is also
    /// gone once its free turn is used and IfAdsShowOff holds for its adverts.
    /// </summary>
    bool IsSoldOut => _offer.IsBuy || IsGift && !Shop.IsDailyStoreFreeAvailable() && AdsPlatformHelper.IfAdsShowOff(AdPlacement.eDailyStore1);
    CurrencyType Currency => _offer.PriceType == (uint)DailyStorePriceType.eGold ? CurrencyType.Gold : CurrencyType.Diamond;

    public void Init(DailyStoreDto offer)
    {
        // Must be set before the rest, since IsGift, IsReduced and Currency read it.
        _offer = offer;
        int look = IsGift ? 1 : 0;
        Image_Bg.Sprite = SpriteManager.GetUICommon($"UICommon_CubeBG_{look}");
        RewardItem.SetData(GameUtils.Item.ToDropItemData(offer.RewardDto));
        RewardItem.SetItemOutImage(SpriteManager.GetUICommon($"UICommon_ItemBG_{look}"));
        PriceRoot.Active = !IsGift;
        if (!IsGift)
        {
            CostText.SetCurrencyType(Currency);
            CostText.SetValue((int)offer.Price);
        }
        // The badge picture follows the tenths left: 1 to 3 take picture 3, 4 to 6 take picture 2,
        // and 7 to 9 take picture 1.
        m_disCountNode.Node.Active = IsReduced;
        // The less is left of the price, the warmer the badge.
        if (IsReduced) m_disCountNode.Sprite = SpriteManager.GetUICommon($"DailyStore_Discount_{(offer.Discount <= 3 ? 3 : offer.Discount <= 6 ? 2 : 1)}");
    }

    public void OnLanguageChange()
    {
        Text_Name.Value = ItemText.GetItemName((int)_offer.RewardDto.ConfigId);
        Text_Free.Value = MultiLanguageAssistant.GetLanguage("ShopUI_DailyStoreFree");
        if (IsReduced) Text_Discount.Value = MultiLanguageAssistant.GetLanguage($"ShopUI_DailyStoreDiscount{_offer.Discount}");
    }

    /// <summary>What changes with the clock and with the adverts of the day.</summary>
    public void Refresh()
    {
        bool isSoldOut = IsSoldOut;
        CostRoot.Active = !isSoldOut;
        FinishRoot.Active = isSoldOut;
        FreeRoot.Active = IsGift && Shop.IsDailyStoreFreeAvailable();
        // Reads the line above, so a gift shows either the free button or the advert one. For a
        // paid offer both are off, and PriceRoot was switched on by Init.
        AdsRoot.Active = IsGift && !FreeRoot.Active;
        RedDotCtrl.Value = IsGift && Shop.HasFreeDailyStoreItem() ? 1 : 0;
        if (AdsRoot.Active) UpdateAds();
    }

    protected override void Wake()
    {
        RedDotCtrl.SetType(RedNodeType.eWarning);
        ChildButton.onClick = OnBuyButtonClick;
        RewardItem.OnClickAction = OnRewardItemClick;
    }

    void UpdateAds()
    {
        int left = AdsPlatformHelper.GetRestAdShowTimes(AdPlacement.eDailyStore1);
        // The number is told from two adverts up; with one or none left the text just says that it
        // is free.
        AdsFreeText.Value = left < 2
            ? MultiLanguageAssistant.GetLanguage("ShopUI_DailyStoreFree")
            : MultiLanguageAssistant.GetLanguage("DailyShop_Free_Diamond_Times", left);
        Text_AdsTime.Node.Active = !Shop.IsDailyStoreAdReady();
        Text_AdsTime.Value = TimeToAdvert;
    }

    /// <summary>
    /// Stops at zero, because the advert time may be long past. At the very second it names, this
    /// shows zero while IsDailyStoreAdReady, which compares strictly, still says no.
    /// </summary>
    static string TimeToAdvert =>
        LanguageManager.Instance.FormatTimeSpan(TimeSpan.FromSeconds(Math.Max((long)Shop.GetDailyStoreAdTime() - GameUtils.TimeMgr.FakeServeUTC, 0)));
}
