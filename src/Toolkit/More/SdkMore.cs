using Quarn.CNUser;

namespace Brimwold;

/// <summary>More of the platform's services.</summary>
public static class SdkMore
{
    const float FringeHeight = -80;
    const string AgreeChannelKey = "USER_AGREE_GAME_CHANNEL";

    extension(AdsRequestHelper helper)
    {
        // Adapter 1 is for the adverts that are paid best.
        public static bool rewarded_high_eCPM_isLoaded() => AdsRequestHelper.rewarded_ads_isLoaded(1);
        public static bool rewarded_high_eCPM_show(AdsCallback callback) => AdsRequestHelper.rewarded_ads_show(1, callback);

        public static void rewarded_removecallback(AdsCallback callback, int adapterId) => AdsRequestHelper.getRewardedAdapter(adapterId)?.RemoveCallback(callback);
        public static AdsAdapter? getInterstitialAdapter(int adapterId) => AdsRequestHelper.State.Interstitial.Get(adapterId);
        public static bool checkRewardedSlotAvailability(char slotCode) => AdsRequestHelper.State.Rewarded.IsSlotLoaded(slotCode);
        public static bool checkInterstitialSlotAvailability(char slotCode) => AdsRequestHelper.State.Interstitial.IsSlotLoaded(slotCode);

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

    extension(RangerWarrper)
    {
        public static void Track(string eventName, object property) => RangerWarrper.Send(property, eventName);
    }

    extension(PlatformHelper)
    {
        // Other parts of the game ask what it was made for, not where it runs.
        public static bool IsEditor() => false;
        public static bool IsAndroid() => true;
        public static bool IsIOS() => false;

        /// <summary>Of one family of phones; -1 on all others.</summary>
        public static int GetOSCode()
        {
            const string family = "iOS ";
            string system = PlatformHelper.GetOperationSystem();
            if (!system.Contains(family, StringComparison.Ordinal)) return -1;
            return int.TryParse(system.Replace(family, "", StringComparison.Ordinal).Split('.')[0], out int code) ? code : 0;
        }
        public static float GetFringeHeight() => PlatformHelper.IsFringe() ? FringeHeight : 0;
    }

    extension(SdkRelay relay)
    {
        /// <summary>The game was never started before on this device.</summary>
        public bool isFirstAgree => relay.PlatformBridge.GetBool("IS_FIRST_OPEN");

        public static bool IsUserAgreeChannelAgreement { get => Prefs.GetText(AgreeChannelKey) == bool.TrueString; set => Prefs.SetText(AgreeChannelKey, $"{value}"); }

        /// <summary>The other account's service forgets that the player has signed in.</summary>
        public int TryLogout(string? channelId) =>
            channelId == BuildSettings.ChatAppChannel ? relay.PlatformBridge.CallFunction(SdkRelayDefine.FUNCTION_WX_LOGOUT, "")
            : channelId == UserAccount.ChannelQQ ? relay.PlatformBridge.CallFunction(SdkRelayDefine.FUNCTION_QQ_LOGOUT, "")
            : SdkRelayDefine.Unknown;
    }
}
