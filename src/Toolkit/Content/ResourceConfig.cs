namespace Brimwold;

/// <summary>Where the settings lie that all players share.</summary>
public static class ResourceConfig
{
    public static string GetRemoteCommonConfig() => $"{ResourceBundles.CDNUrl}Common/{ResourceBundles.PlatformType}/CloudConfig.json";
    public static string GetLocalCommonConfig() => FileUtils.LocalPath + "/Common/CloudConfig.json";
}
