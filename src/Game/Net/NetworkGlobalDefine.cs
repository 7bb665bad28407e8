namespace Brimwold;

/// <summary>Addresses and versions of the network.</summary>
public static partial class NetworkGlobalDefine
{
    public const int HTTP_PROTO_VERSION = 7;
}
