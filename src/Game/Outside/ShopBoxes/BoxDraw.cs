using Proto.Common;

namespace Brimwold;

/// <summary>The one way to draw from the boxes of the shop: asks the server, and shows what was inside.</summary>
static class BoxDraw
{
    static SdkAnalytics? Analytics => QevGame.Sdk.Analytics;

    /// <summary>Takes keys when there are enough, else diamonds. The player hears what is missing.</summary>
    public static void Buy(ShopBox box)
    {
        Analytics?.SetShopBoxType(box.Type);
        if (box.Draws > 1 && box.IsSoldOut) TellSoldOut();
        else if (box.HasKeys) RequestOpenBox(box, ShopBoxCostType.eKey);
        else if (!ShopTill.CanPay(CurrencyType.Diamond, box.Diamonds)) Refuse(SdkAnalytics.Const_Diamond_Not_Enough);
        else if (box.IsSoldOut) TellSoldOut();
        else RequestOpenBox(box, ShopBoxCostType.eDiamond);

        static void TellSoldOut()
        {
            QevGame.Event.PushEvent(EventType.Tips_ShowString, MultiLanguageAssistant.GetLanguage("Tips_BuyTimesNotEnough"));
            Refuse(SdkAnalytics.Const_Count_Not_Enough);
        }

        static void Refuse(string reason) => Analytics?.Track_Open_Box(SdkAnalytics.Const_Fail, reason);
    }

    /// <summary>One at a time: while the player waits for an answer no tap opens anything. An advert has been watched already, and always counts.</summary>
    public static void RequestOpenBox(ShopBox box, ShopBoxCostType cost)
    {
        if (cost != ShopBoxCostType.eAd && QevGame.UI.TryGetUI(WindowID.NetDoing, out _)) return;
        Analytics?.SetShopBoxType(box.Type);
        Analytics?.SetShopCostType(cost);
        Analytics?.SetUseDiamond(cost == ShopBoxCostType.eDiamond ? box.Diamonds : 0);
        var shop = ShopDataManager.Instance;
        if (box.IsLimited)
            NetworkManager.RequestShopSuperEquipDraw(shop.SuperEquipActivityId, box.Draws > 1 ? 1 : 0, cost, answer =>
            {
                shop.SetSuperEquipData(answer.SuperEquipDto);
                Show(answer.CommonData);
            }, Fail);
        else
            NetworkManager.RequestShopOpenBox((int)box.Type, (int)cost, answer =>
            {
                shop.UpdateByOpenBoxResponse(answer);
                Show(answer.CommonData);
            }, Fail);

        void Show(CommonData found)
        {
            Analytics?.SetDropItems(found);
            Analytics?.Track_Open_Box(SdkAnalytics.Const_Success, "");
            OpenRewardBoxPanel.Open(OpenBoxParam.From(box.Type, found.Reward));
            QevGame.Event.PushEvent(EventType.UIMain_UpdateRedNode);
            QevGame.Event.PushEvent(EventType.UIShop_UpdateDiamondBoxAll);
        }

        void Fail(PBErrorMsg error)
        {
            Analytics?.Track_Open_Box(SdkAnalytics.Const_Fail, box.IsLimited ? SdkAnalytics.Const_Cant_Open_Box : error.Response == null ? SdkAnalytics.Const_Null : $"{error.Code}");
            GLog.LogError("RequestShopOpenBox == Error");
        }
    }
}
