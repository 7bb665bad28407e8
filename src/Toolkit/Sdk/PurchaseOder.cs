using System.Text.Json.Serialization;

namespace Brimwold;

/// <summary>A purchase on its way through a channel of payment; its members are stored by name and order.</summary>
public sealed class PurchaseOder
{
    const int CheckSeconds = 3600;

    public string? ChannelPreOderId;
    public ulong ShopPreOderId;
    public string Sign = "", Product = "", ExtraInfo = "";

    /// <summary>In yuan.</summary>
    public float Price;
    public uint PlatFormId;
    public int CheckCount;

    /// <summary>In seconds since the beginning of 1970.</summary>
    public long CheckStartTime;
    public int CheckMaxCount = 3, Frequency = 3;
    public string Progress = "";
    public bool ServerConfirmed, IsPurchasing;

    [JsonPropertyOrder(1)]
    public bool IsOutCheckTime => Utils.GetLocalTime() - CheckStartTime > CheckSeconds;

    public PurchaseOder Copy() => (PurchaseOder)MemberwiseClone();

    /// <summary>Ready for the next purchase through the same channel.</summary>
    public void Reset()
    {
        (ChannelPreOderId, ShopPreOderId, Sign, Product, ExtraInfo, Price) = (null, 0, "", "", "", 0);
        (CheckCount, CheckStartTime, Progress, ServerConfirmed, IsPurchasing) = (0, 0, "", false, false);
    }
}
