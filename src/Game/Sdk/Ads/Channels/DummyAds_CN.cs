namespace Brimwold;

/// <summary>For channels without adverts: whoever asks for one is rewarded at once.</summary>
public sealed class DummyAds_CN : BaseAdsDriver_CN
{
    protected override string _platName => "editor";

    public override bool isLoaded() => true;

    public override bool Show()
    {
        OnClosed();
        OnAdRewarded();
        return true;
    }
}
