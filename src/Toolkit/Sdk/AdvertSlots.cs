/*
 * Adds members to the advert helpers that mostly read their shared state or pass a call on. The
 * two slot checks meet in IsLoaded, which looks a slot's driver up in the rewarded or the
 * interstitial set. Questions about limits go to AdsPlatformHelper, whichever limit manager they
 * are asked of.
 */
namespace Brimwold;

/// <summary>Which adverts are ready, by the slot they are for; reports of their steps.</summary>
public static class AdvertSlots
{
    extension(AdsRequestHelper helper)
    {
        // Adapter 1 is for the adverts that are paid best.
        public static bool rewarded_high_eCPM_isLoaded() => AdsRequestHelper.rewarded_ads_isLoaded(1);
        public static bool rewarded_high_eCPM_show(AdsCallback callback) => AdsRequestHelper.rewarded_ads_show(1, callback);

        // An id without an adapter is passed over silently, so removing a callback needs no check
        // before.
        public static void rewarded_removecallback(AdsCallback callback, int adapterId) => AdsRequestHelper.getRewardedAdapter(adapterId)?.RemoveCallback(callback);
        public static AdsAdapter? getInterstitialAdapter(int adapterId) => AdsRequestHelper.State.Interstitial.Get(adapterId);
        public static bool checkRewardedSlotAvailability(char slotCode) => IsLoaded(AdsRequestHelper.State.Rewarded, slotCode);
        public static bool checkInterstitialSlotAvailability(char slotCode) => IsLoaded(AdsRequestHelper.State.Interstitial, slotCode);

        public static bool gdprConsentGranted => AdsRequestHelper.State.IsConsentGranted;

        /// <summary>How much the makers want to hear of <see cref="RemoteLog"/>, 0 to 3; whoever calls it looks here before.</summary>
        public static int remoteLogLevel => AdsRequestHelper.ext_config.remote_log_level;

        /// <summary>Reports a step of an advert.</summary>
        public static void RemoteLog(string logAdUnit, string logEvent, string errMsg, int tryCount, float duration, string requestId, string networkName) =>
            TGAManager.Instance.Track("ad_debug", new
            {
                ad_unit = logAdUnit, step = logEvent, error_code = errMsg, count = tryCount, duration, ad_request_id = requestId, ad_network = networkName,
            });
    }

    extension(AdsLimitManager adverts)
    {
        public bool IfAdsShowOff(AdPlacement placement) => AdsPlatformHelper.IfAdsShowOff(placement);
        public int GetRestAdShowTimes(AdPlacement placement) => AdsPlatformHelper.GetRestAdShowTimes(placement);
    }

    /// <summary>
    /// The instance is not used here, so for the same placement both limit managers ask the same
    /// helper and keep no counts of their own.
    /// </summary>
    extension(AdsLimitManager_CN adverts)
    {
        public bool IfAdsShowOff(AdPlacement placement) => AdsPlatformHelper.IfAdsShowOff(placement);
        public int GetRestAdShowTimes(AdPlacement placement) => AdsPlatformHelper.GetRestAdShowTimes(placement);
        public void SetAdsShowTimes(AdPlacement placement, int count) => AdsPlatformHelper.SetAdsShowTimes(placement, count);
    }

    extension(RangerWarrper)
    {
        // Send takes the property first and the name second, the reverse of the order here.
        public static void Track(string eventName, object property) => RangerWarrper.Send(property, eventName);
    }

    /// <summary>
    /// A slot code without a driver counts as not loaded; the driver is asked only when one is
    /// found.
    /// </summary>
    static bool IsLoaded(AdapterSet adapters, char slotCode) => adapters._drivers.TryGetValue(slotCode, out var driver) && driver.isLoaded();
}
