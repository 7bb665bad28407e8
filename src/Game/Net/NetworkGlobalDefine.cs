namespace Brimwold;

/// <summary>Addresses and versions of the network.</summary>
public static partial class NetworkGlobalDefine
{
    public const int HTTP_PROTO_VERSION = 7;

    /// <summary>Where the game server is.</summary>
    public static string HTTP_SERVER_URL => BuildSettings.GameServerUrl;
}
