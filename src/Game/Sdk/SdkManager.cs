namespace Brimwold;

/// <summary>The services of the platform. No attribution service is told of purchases and adverts.</summary>
public sealed class SdkManager : CInstance<SdkManager>
{
    /// <summary>Null until the services are started.</summary>
    public SdkAnalytics? Analytics { get; private set; }

    /// <summary>Starts the services in their order, and notes how far it got.</summary>
    public void Init()
    {
        ApplicationLifecycle.TellProgress("SdkManager.Init start");
        // Told in the next frame: who waits for it comes below.
        ATTManager.Instance.GrantAdvertisementID();
        QuarnCloudConfigManager.RequestCloudConfig();
        AdsRequestHelper.StartSDK();
        ApplicationLifecycle.TellProgress("SdkManager.Init 4");
        Analytics = new();
        SdkRelay.Instance.RefreshDeviceIds();
        Analytics.Init();
        ApplicationLifecycle.TellProgress("SdkManager.Init 5");
        AdsRequestHelper.Init();
        ApplicationLifecycle.TellProgress("SdkManager.Init 6");
        QuarnCloudConfigManager.RequestCloudConfig(static answered => ApplicationLifecycle.TellProgress($"SdkManager.Init QuarnCloudConfigManager load result={answered}"));
    }

    /// <summary>An advert was watched to its end.</summary>
    public void TrackAdjust_AdsRV() => PlayerPrefsManager.Instance.AddAdjustTrackCount("RV");
}
