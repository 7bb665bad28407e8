namespace Brimwold;

/// <summary>What the server told last of one box of equipment.</summary>
public sealed class ShopDiamondBoxInfo : JsonRecord<ShopDiamondBoxInfo>
{
    /// <summary>From then on it opens for an advert, in seconds of the server's clock.</summary>
    public ulong TimeStamp { get; set; }

    /// <summary>Draws left to the guaranteed piece.</summary>
    public uint OpenBoxPurpleCount { get; set; }

    /// <summary>Draws left today, and how many a day has.</summary>
    public uint RemainTimes { get; set; }
    public uint maxTimes { get; set; }
}
