namespace Brimwold;

/// <summary>An order on its way to the pay channel that the player has chosen.</summary>
public sealed class OfficalPrePayInfo
{
    /// <summary>A <see cref="PlatformType_Pay"/>, and its number as a text.</summary>
    public int payChannel;
    public string payChannelName = "";

    public string extra = "";

    /// <summary>For the pay channel alone.</summary>
    public string msg = "";

    public ulong preOlderId;
    public string cpOlderId = "";

    /// <summary>In yuan.</summary>
    public int price;
    public string productId = "";
}
