namespace Brimwold;

/// <summary>The makers' own channel, with the platform's services behind it.</summary>
public sealed class AndroidOfficalPlatform : StandalonePlatform
{
    /// <summary>Where the player wants to pay for what he buys now.</summary>
    public PlatformType_Pay SelectedPayPlatform { get; set; }

    public override string GetAppVersionName() => SdkRelay.Instance.GetVersionName();
    public override int GetAppVersionCode() => SdkRelay.Instance.GetVersionCode();
    public override EnumPlatformType GetCurrentPlatform() => (EnumPlatformType)SdkRelay.Instance.GetPlatformType();
    public override PlatformType_Pay GetPayPlatform() => SelectedPayPlatform;
}
