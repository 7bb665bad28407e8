using System.Text.Json.Serialization;

namespace Brimwold;

/// <summary>A piggy bank that fills while the player plays. For money he gets what is in it.</summary>
public sealed class PiggyBankItemData
{
    /// <summary>Its row in the table of the shop; also tells its picture.</summary>
    public int Id { get; set; }
    public int CurrentRewardCount { get; set; }
    public string IapId { get; set; } = "";
    public int RewardId { get; set; }

    /// <summary>What the same money brings elsewhere.</summary>
    public int BaseRewardCount { get; set; }

    // What it begins with, and holds at most.
    public int InitRewardCount { get; set; }
    public int MaxRewardCount { get; set; }
    public int LayerAddition { get; set; }

    /// <summary>The end of the offer, in seconds of the server's clock.</summary>
    public long FinishTimeStamp { get; set; }
    public int ActivityId { get; set; }

    /// <summary>From what it began with, 0, to full, 1.</summary>
    [JsonIgnore]
    public float RewardPercent => InitRewardCount == MaxRewardCount ? 1 : Math.Clamp((float)(CurrentRewardCount - InitRewardCount) / (MaxRewardCount - InitRewardCount), 0, 1);

    /// <summary>How many times its price it is worth.</summary>
    [JsonIgnore]
    public float DiscountPercent => BaseRewardCount < 1 ? 1 : (float)Math.Max(InitRewardCount, Math.Min(CurrentRewardCount, MaxRewardCount)) / BaseRewardCount;

    public bool IsFull() => CurrentRewardCount >= MaxRewardCount;

    /// <summary>Where it is sold.</summary>
    public WindowID GetPurchaseWindowId() => ActivityId switch
    {
        Const.ActivityID.ChristmasPiggyId => WindowID.ChristmasPiggyPurchasePanel,
        Const.ActivityID.SpringFestivalPiggyId => WindowID.SpringFestivalPiggyPurchasePanel,
        _ => WindowID.PiggyPurchasePanel,
    };

    public string GetPriceText()
    {
        if (CsvAssistant.GetShopCsv().GetRowByKey(Id) is { } row) return PurchaseManager.PriceOf(row);
        GLog.LogError("PiggyBankData Error! cannot find shopId {0}", Id);
        return "???";
    }
}
