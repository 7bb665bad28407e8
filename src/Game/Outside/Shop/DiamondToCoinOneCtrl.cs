/*
 * Offers gold in one of three ways: free, for an advert, or for diamonds. Init stores the offer,
 * and RefreshOne chooses the way, keeps it in _way and shows the part that belongs to it. A tap
 * acts on that stored way, so it does what the button shows. All three ways end in Request, and
 * its success makes the rewards fly and chooses the way anew.
 */
using Brimwold.UI;
using Proto.Shop;

namespace Brimwold;

/// <summary>Some gold for diamonds. The first offer is sometimes free, or costs an advert.</summary>
public sealed class DiamondToCoinOneCtrl : Component
{
    enum Way { Diamonds, Advert, Free }

    public Image IconImage = null!;
    public Text CountText = null!, TextDesc = null!, FreeAdText = null!, FreeText = null!;
    public GoldTextCtrl CostText = null!;
    public ButtonCtrl ExchangeBtn = null!;
    public Node DiamondRoot = null!, AdRoot = null!, FreeRoot = null!;
    public RedNodeCtrl RedDotCtrl_Ad = null!;

    int _index, _coins, _price;
    Way _way;

    /// <summary>
    /// Counts from 1, while _index counts from 0: the first offer has level 1 in its picture, its
    /// text and its request.
    /// </summary>
    int Level => _index + 1;

    public void Init(int index, int coins, int price)
    {
        (_index, _coins, _price) = (index, coins, price);
        CountText.Value = $"{coins}";
        CostText.SetValue($"{price}");
        IconImage.Sprite = SpriteManager.GetMain($"MainUI_Shop_Gold_{Level}");
        RefreshOne();
    }

    public void OnLanguageChange()
    {
        TextDesc.Value = MultiLanguageAssistant.GetLanguage($"DiamondToCoin_Desc_{Level}");
        FreeText.Value = FreeAdText.Value = MultiLanguageAssistant.GetLanguage("ShopUI_DailyStoreFree");
    }

    /// <summary>Shows the cheapest way to get it now.</summary>
    public void RefreshOne()
    {
        // The order decides: any offer but the first costs diamonds, even while free gold is open.
        // For the first, free goes before an advert, and diamonds are left when neither can be
        // had.
        _way = _index > 0 ? Way.Diamonds
            : ShopDataManager.Instance.LocalDiamondToCoinData.m_isBuyCoinFree ? Way.Free
            : AdsPlatformHelper.TryGetAdStatus(AdPlacement.eDiamondToCoin, out _) ? Way.Advert : Way.Diamonds;
        DiamondRoot.Active = _way == Way.Diamonds;
        AdRoot.Active = _way == Way.Advert;
        FreeRoot.Active = _way == Way.Free;
        // The dot marks what can be had without diamonds, so an advert lights it as well as a free
        // offer.
        RedDotCtrl_Ad.Value = _way == Way.Diamonds ? 0 : 1;
    }

    protected override void Wake()
    {
        RedDotCtrl_Ad.SetType(RedNodeType.eWarning);
        ExchangeBtn.onClick = OnExchangeBtnClick;
    }

    void OnExchangeBtnClick()
    {
        switch (_way)
        {
            case Way.Free:
                QevGame.Sdk.Analytics?.SetUseDiamond(0);
                Request(isFree: true);
                break;
            case Way.Advert:
                // The request waits in the callback, so that merely tapping the button does not
                // ask for the gold.
                AdsPlatformHelper.Watch(AdPlacement.eDiamondToCoin, () => Request(isAd: true));
                break;
            case Way.Diamonds:
                ShopTill.Ask(TextDesc.Value, new((int)CurrencyType.Gold, _coins), CurrencyType.Diamond, _price, () =>
                {
                    // Whether the player can pay is checked when this callback runs, not when the
                    // question is put.
                    if (ShopTill.CanPay(CurrencyType.Diamond, _price)) Request();
                });
                break;
        }
    }

    /// <summary>
    /// With neither flag set it is the purchase for diamonds.
    /// </summary>
    void Request(bool isFree = false, bool isAd = false) => NetworkManager.RequestShopBuyCoins(Level, isFree, isAd, OnBuyCoinsSuccess, null);

    void OnBuyCoinsSuccess(ShopBuyCoinsResponse answer)
    {
        // What flies is taken from the answer, not from _coins.
        foreach (var reward in GameUtils.Item.ToDropItemDataList(answer.CommonData?.Reward)) GameUtils.Item.Fly(reward, null, null, null, (FlyCountType)Level);
        // The free offer may be used up by now, so the way is chosen again.
        RefreshOne();
    }
}
