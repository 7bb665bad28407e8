namespace Brimwold;

/// <summary>The platform on which the game runs.</summary>
public partial class StandalonePlatform
{
    public virtual string GetAppVersionName() => BuildSettings.AppVersion;
    public virtual int GetAppVersionCode() => 0;
    public virtual EnumPlatformType GetCurrentPlatform() => EnumPlatformType.CHANNEL_OFFICAL;
    public virtual void OnExitGame() => App.Quit();
}
