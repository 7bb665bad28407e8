using Proto.Shop;

namespace Brimwold;

// How the state of the shop comes from the server.
public sealed partial class ShopDataManager
{
    /// <param name="ifForce">The player has to wait for it.</param>
    public void RequestShopGetInfo(Action<ShopGetInfoResponse>? onSuccess, Action<PBErrorMsg>? onError, bool ifForce) =>
        NetworkManager.RequestShopGetInfo(answer =>
        {
            UpdateByShopInfoResponse(answer);
            UpdateDailyStore(answer);
            bool hasOtherBoxes = UpdateChapterBoxData(answer.ShopChapterGifts);
            UpdateDiamondPurchase(answer.DiamondsConfig);
            SetBuyCoinFree(answer.IsBuyCoinFree);
            FirstPayRewardManager.Instance.SetRewards(answer.FirstChargeReward);
            FirstPayRewardManager.Instance.SetServerState(answer.IsPay, answer.IsReceiveFirstPayGift);
            // Nobody may hear of it before all is up to date.
            if (hasOtherBoxes) QevGame.Event.PushEvent(EventType.UIMain_ShopChapterDataChanged);
            QevGame.Event.PushEvent(EventType.UIMain_UpdateShopUI);
            QevGame.Event.PushEvent(EventType.UIMain_PageUpdate_Shop);
            onSuccess?.Invoke(answer);
        }, onError, ifForce);
}
