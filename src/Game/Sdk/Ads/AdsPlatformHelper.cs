namespace Brimwold;

/// <summary>
/// Where features ask for adverts. They note what the advert is for, show it, and ask the server for the goods when it was watched to
/// its end. The server counts the adverts of a day.
/// </summary>
public static class AdsPlatformHelper
{
    /// <param name="adapterId">Whose advert it would be; stores have one for each placement instead.</param>
    public static bool IfAdsLoaded(AdPlacement source, int adapterId = 0, bool ifLog = false) =>
        PlatformHelper.IsOffical() ? AdsLimitManager.Instance.IfAdsLoaded(adapterId, ifLog) : AdsLimitManager_CN.Instance.IfAdsLoaded(source);

    /// <returns>Whether it can be shown.</returns>
    public static bool TryGetAdStatus(AdPlacement source, out AdShowStatus showStatus) =>
        PlatformHelper.IsOffical() ? AdsLimitManager.Instance.TryGetAdStatus(source, out showStatus) : AdsLimitManager_CN.Instance.TryGetAdStatus(source, out showStatus);

    /// <param name="onReward">It was watched to its end. Comes before or after <paramref name="onClose"/>.</param>
    /// <returns>False when none is shown.</returns>
    public static bool TryShow(AdPlacement source, Action? onShow, Action? onClick, Action? onReward, Action? onClose, string mArg = "", int adapterId = 0) =>
        PlatformHelper.IsOffical()
            ? AdsLimitManager.Instance.TryShow(source, onShow, onClick, onReward, onClose, mArg, adapterId)
            : AdsLimitManager_CN.Instance.TryShow(source, onShow, onClick, onReward, onClose, mArg);

    /// <summary>What the button of an offer does: it notes the click and shows the advert, or tells the player that there is none.</summary>
    /// <inheritdoc cref="ShowForReward"/>
    public static bool Watch(AdPlacement source, Action onWatched, Action? onClosed = null, string mArg = "")
    {
        var analytics = QevGame.Sdk.Analytics;
        analytics?.SetUseDiamond(0);
        analytics?.SetAdsShowType(source);
        analytics?.Track_Ad(SdkAnalytics.Const_Click, "", "");
        if (TryGetAdStatus(source, out _)) return ShowForReward(source, onWatched, onClosed, mArg);
        analytics?.Track_Ad(SdkAnalytics.Const_Show, SdkAnalytics.Const_Fail, SdkAnalytics.Const_Ad_Not_Ready);
        QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_AdNotReady);
        return false;
    }

    /// <param name="onWatched">The advert was watched to its end and is closed; they are told in any order.</param>
    /// <param name="onClosed">Also without a reward, and before it is handed out.</param>
    /// <returns>False when none is shown.</returns>
    public static bool ShowForReward(AdPlacement source, Action onWatched, Action? onClosed = null, string mArg = "")
    {
        bool rewarded = false, closed = false;
        return TryShow(source, null, null, () => Finish(rewarded = true), () =>
        {
            onClosed?.Invoke();
            Finish(closed = true);
        }, mArg);

        void Finish(bool _)
        {
            if (rewarded && closed) onWatched();
        }
    }

    /// <summary>Negative when there were too many.</summary>
    public static int GetRestAdShowTimes(AdPlacement showType) => PlayerPrefsManager.Instance.GetAdRemainTimes(showType);

    public static bool IfAdsShowOff(AdPlacement showType) => GetRestAdShowTimes(showType) < 1;
    public static void SetAdsShowTimes(AdPlacement adsShowType, int count) => PlayerPrefsManager.Instance.SetAdShowedCount(adsShowType, count);
}
