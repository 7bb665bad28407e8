namespace Brimwold;

/// <summary>Addresses and versions of the network.</summary>
public static partial class NetworkGlobalDefine
{
    public const int HTTP_PROTO_VERSION = 7;

    /// <summary>Where the game server is.</summary>
    public static string HTTP_SERVER_URL
    {
        get
        {
            string chosen = test_url;
            if (chosen == "" && FeatureSwitches.IsDebug) chosen = PlayerPrefsManager.Instance.GetDebugNetwork();
            return chosen == "" ? BuildSettings.GameServerUrl : chosen;
        }
    }

    /// <summary>Takes the place of the game server in every build; empty when there is none.</summary>
    public static string test_url
    {
        get => Prefs.GetText("NetworkGlobalDefine_Test_URL");
        set => Prefs.SetText("NetworkGlobalDefine_Test_URL", value);
    }

    /// <summary>Changed tables come from where they are tried out. For developers.</summary>
    public static bool IsCDNTest
    {
        get => FeatureSwitches.IsDebug && Prefs.GetInt("CDN_Local") == 1;
        set => Prefs.SetInt("CDN_Local", value ? 1 : 0);
    }
}
