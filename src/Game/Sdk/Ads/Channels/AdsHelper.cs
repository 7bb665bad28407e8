/*
 * Picks a placement's driver by channel type and initialises it, so that it can report to the
 * callback from then on.
 */
namespace Brimwold;

public static class AdsHelper
{
    /// <param name="adsId">How the channel calls the placement's adverts.</param>
    public static BaseAdsDriver_CN Create(EnumPlatformType type, AdsCallback_CN callback, string adsId, AdPlacement showType)
    {
        bool hasNone = type is EnumPlatformType.CHANNEL_Editor or EnumPlatformType.CHANNEL_IOS or EnumPlatformType.CHANNEL_OFFICAL;
        BaseAdsDriver_CN driver = hasNone ? new DummyAds_CN() : new AndroidRewardedDriver();
        // A dummy gets an empty id, whatever was passed in.
        driver.Init(hasNone ? "" : adsId, callback, showType);
        return driver;
    }
}
