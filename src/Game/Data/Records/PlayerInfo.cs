namespace Brimwold;

/// <summary>Who plays, and on what: web pages of the makers get it as JSON.</summary>
public sealed class PlayerInfo
{
    public string? serveruserid, serveruseridsub, uuid, platform, sdklogintype, sdkloginid, devicemodel;

    /// <summary>In megabytes.</summary>
    public int memorysize;

    public string? appversion, operationsystem, graphicsDeviceName, nettype, tga_deviceid, tga_distinctid, ip;
}
