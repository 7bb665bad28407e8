namespace Brimwold;

/// <summary>Hears what becomes of the adverts of a store's channel.</summary>
public interface AdsCallback_CN
{
    void onLoad(BaseAdsDriver_CN sender, string networkName);
    void onLoadFail(BaseAdsDriver_CN sender, string msg);
    void onShow(BaseAdsDriver_CN sender, string networkName);
    void onShowFail(BaseAdsDriver_CN sender, string networkName);

    // In any order.
    void onClose(BaseAdsDriver_CN sender, string networkName);
    void onReward(BaseAdsDriver_CN sender, string networkName);
}
