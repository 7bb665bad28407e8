/*
 * Decides what a tap on an offer leads to: a tip, a gift, the panel for equipment or a question
 * before paying. Buy and TakeGift both call AskForNewOffers first, so an offer whose day is over
 * leads to a refresh and not to a purchase. What passes ends in RequestBuyItem, which hands out
 * the goods and asks for the state of the shop again.
 */
using Proto.Shop;

namespace Brimwold;

// What a tap does. The offer is remembered from then on: the cell may show another one before the player has agreed.
public sealed partial class ShopDailyStoreOneCtrl
{
    void OnBuyButtonClick()
    {
        var offer = _offer;
        if (IsSoldOut) QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_DailyStoreBought);
        else if (IsGift) TakeGift(offer);
        else if (RewardItem.RewardData!.PropType == ItemType.eEquip) ShowEquipDetail(offer);
        else ShopTill.Ask(Text_Name.Value, RewardItem.RewardData, Currency, (int)offer.Price, () => Buy(offer));
    }

    void OnRewardItemClick(RewardItemCtrl cell, System.Numerics.Vector3 position)
    {
        // Equipment that is a gift has no price to show, so it gets the plain info like other
        // items.
        if (!IsGift && cell.RewardData!.PropType == ItemType.eEquip) ShowEquipDetail(_offer);
        else RewardItemCtrl.ShowInfo(cell, position);
    }

    void ShowEquipDetail(DailyStoreDto offer) => QevGame.UI.OpenUI(WindowID.ShopEquipDetailPanel, new ShopEquipDetailData((int)offer.RewardDto.ConfigId)
    {
        Mode = ShopEquipDetailMode.BuyEquip, OnBuy = () => Buy(offer), CurrencyType = Currency, Price = (int)offer.Price, SoldOut = IsSoldOut,
    });

    static void Buy(DailyStoreDto offer)
    {
        if (AskForNewOffers()) return;
        // The offers may have been replaced while a window was open. The one agreed to must still
        // equal the one at its position; if that position is gone, the lookup gives null and the
        // tip is shown.
        if (!offer.Equals(Shop.DailyStoreInfo.DailyStoreDic.GetValueOrDefault(offer.Position))) QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_IAPProductidError);
        else if (ShopTill.CanPay(offer.PriceType == (uint)DailyStorePriceType.eGold ? CurrencyType.Gold : CurrencyType.Diamond, (int)offer.Price)) RequestBuyItem(offer);
    }

    static void TakeGift(DailyStoreDto offer)
    {
        if (AskForNewOffers()) return;
        // The order matters: the free turn is used up before an advert is considered, and the
        // waiting time is told only when an advert is loaded.
        if (Shop.IsDailyStoreFreeAvailable()) RequestBuyItem(offer, isFree: true);
        else if (!Shop.IsDailyStoreAdReady() && AdsPlatformHelper.IfAdsLoaded(AdPlacement.eDailyStore1))
            QevGame.Event.PushEvent(EventType.Tips_ShowString, MultiLanguageAssistant.GetLanguage("DailyShop_AD_CD", TimeToAdvert));
        else AdsPlatformHelper.Watch(AdPlacement.eDailyStore1, () => RequestBuyItem(offer, isAd: true));
    }

    /// <returns>Whether it was time for them: then nothing is bought.</returns>
    static bool AskForNewOffers()
    {
        // Also true while the reset time is 0, as it is after loading stored offers, so a tap
        // before the first answer just fetches new ones.
        bool isDue = Shop.IsDailyStoreResetDue();
        if (isDue) Shop.RequestShopGetInfo(null, null, ifForce: true);
        return isDue;
    }

    /// <summary>Whatever comes of it, the server tells next what is left.</summary>
    static void RequestBuyItem(DailyStoreDto offer, bool isFree = false, bool isAd = false) => NetworkManager.RequestShopDailyStoreBuyItemRequest(isFree, isAd, offer, answer =>
    {
        Shop.RequestShopGetInfo(null, null, ifForce: true);
        // Splits the reward in two: gold and diamonds fly, the rest opens the reward window. A
        // lookup gives an empty sequence for a key it lacks, so neither half needs to exist.
        var goods = GameUtils.Item.ToDropItemDataList(answer.CommonData?.Reward).ToLookup(item => item.DropId is (int)CurrencyType.Diamond or (int)CurrencyType.Gold);
        GameUtils.Item.Fly([.. goods[true]]);
        if (goods[false].Any()) QevGame.UI.ShowCommonReward([.. goods[false]]);
    }, _ => Shop.RequestShopGetInfo(null, null, ifForce: true));
}
