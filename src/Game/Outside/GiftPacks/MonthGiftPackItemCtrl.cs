/*
 * Draws one pack and, when tapped, buys it, plays an advert for it or says that it was taken.
 * SetData must come before RefreshUI and IsFree, which read _giftData without a check. Whichever
 * way a pack is got, ShowGoods shows the rewards and has MonthGiftPackManager fetch the packs
 * again; its event then leads the open panel to fill the items anew.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>A pack for an advert or for money. A tap anywhere on it takes it.</summary>
public sealed class MonthGiftPackItemCtrl : Component
{
    public ButtonCtrl Button_Pack = null!;
    public Image Bg = null!;

    /// <summary>What is in it, and the frames behind.</summary>
    public List<RewardItemCtrl> RewardItemList = [];
    public List<Image> RewardBgList = [];

    // At the foot: the price, the word for a free one, or that it was taken.
    public Node PurchaseNode = null!, AdNode = null!, TickObj = null!;
    public Text PurchaseText = null!, Text_AdFree = null!;

    /// <summary>What the corner says of paid packs and of free ones.</summary>
    public Node DiscountObj = null!, FreeObj = null!;
    public Text DiscountText = null!;
    public RedNodeCtrl redNode = null!;

    GiftPackDayData? _giftData;
    GiftPackPeriod _period;

    bool IsFree => _giftData!.iapId == "";

    public void SetData(GiftPackPeriod period, GiftPackDayData pack)
    {
        (_period, _giftData) = (period, pack);
        RefreshUI();
    }

    protected override void Wake()
    {
        Button_Pack.onClick = OnClickPack;
        redNode.SetType(RedNodeType.eWarning);
    }

    void RefreshUI()
    {
        var (pack, isFree) = (_giftData!, IsFree);
        // A taken pack is gray even if it was a free one, because isBuy is tested first.
        var (plate, frame) = pack.isBuy ? ("item_bg_gray", "imgbig_2") : isFree ? ("item_bg_green", "imgbig_3") : ("item_bg_blue", "imgbig_4");
        Bg.Sprite = SpriteManager.GetGiftPackUI(plate);
        foreach (var image in RewardBgList) image.Sprite = SpriteManager.GetGiftPackUI(frame);
        // Exactly one of the three nodes at the foot is active: the tick for a taken pack, else
        // the price or the advert.
        TickObj.Active = pack.isBuy;
        PurchaseNode.Active = !pack.isBuy && !isFree;
        AdNode.Active = !pack.isBuy && isFree;
        (DiscountObj.Active, FreeObj.Active) = (!isFree, isFree);
        Text_AdFree.Value = MultiLanguageAssistant.GetLanguage("ShopUI_DailyStoreFree");
        DiscountText.Value = MultiLanguageAssistant.GetLanguage("ShopChapterBox_DiscountValue");
        PurchaseText.Value = PurchaseManager.PriceOf(pack.tableRow);
        // AdNode has to be set before this, as the dot follows it: on only for a free pack that is
        // not yet taken.
        redNode.Value = AdNode.Active ? 1 : 0;
        RewardCells.Fill(RewardItemList, GameUtils.Item.ToDropItemDataList(pack.rewardList));
    }

    void OnClickPack()
    {
        // A tap before the first SetData finds no pack.
        if (_giftData is not { } pack) return;
        if (pack.isBuy) QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_DailyStoreBought);
        else if (!IsFree) ShopTill.Buy(pack.tableRow, EIAPTYpe.DailyPurchase, static answer => ShowGoods(answer.CommonData));
        else
        {
            QevGame.Sdk.Analytics?.SetIapShopId(pack.tableRow.ID);
            // The period is added to the first placement, so the placements must follow one
            // another in the order of GiftPackPeriod. The callback holds the pack that was tapped,
            // so a SetData during the advert does not change which one is claimed.
            AdsPlatformHelper.Watch(AdPlacement.eDayGiftPack + (int)_period, () => MonthGiftPackManager.Instance.RequestGiftPackRewardByAd(pack.ShopID, static answer =>
            {
                QevGame.Sdk.Analytics?.Track_Ad(SdkAnalytics.Const_Reward, SdkAnalytics.Const_Success, "");
                ShowGoods(answer.CommonData);
            }, null));
        }
    }

    static void ShowGoods(Proto.Common.CommonData? data)
    {
        QevGame.UI.ShowCommonRewardDtos(data?.Reward);
        // Needs no callbacks, since the manager stores the answer and tells the windows itself.
        MonthGiftPackManager.Instance.RequestGiftPackGetInfo(null, null);
    }
}
