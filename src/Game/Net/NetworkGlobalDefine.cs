namespace Brimwold;

/// <summary>Addresses and versions of the network.</summary>
public static partial class NetworkGlobalDefine
{
    public const int HTTP_PROTO_VERSION = 7;

    /// <summary>Where the game server is.</summary>
    public static string HTTP_SERVER_URL => BuildSettings.GameServerUrl;

    /// <summary>Changed tables come from where they are tried out. For developers.</summary>
    public static bool IsCDNTest
    {
        get => FeatureSwitches.IsDebug && Prefs.GetInt("CDN_Local") == 1;
        set => Prefs.SetInt("CDN_Local", value ? 1 : 0);
    }
}
