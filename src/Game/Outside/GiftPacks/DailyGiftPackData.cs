using Proto.GiftPack;

namespace Brimwold;

/// <summary>The packs of a period and what the player has had of them, as the server told it last.</summary>
public sealed class DailyGiftPackData
{
    public DailyGiftPackData(DailyGiftPackDto dto)
    {
        endTime = (long)dto.Tm;
        foreach (var config in dto.Config)
            if (CsvAssistant.GetShopCsv().GetRowByKey((int)config.ShopId) is { } row) packs.Add(new(row, config.Rewards, config.IapId, dto.BuyShopIds));
            else GLog.LogError("Shop has no row {0}, which the server sells as a gift pack.", config.ShopId);
        foreach (var row in CsvAssistant.GetDailyChargeRewardCsv().GetTable())
            if (row.Turn_Round == dto.ChargeTurnId) chargeRewards.Add(new(row, dto.ChargeRewardLog, dto.ChargeDays));
    }

    /// <summary>When the next packs come, in seconds of the server.</summary>
    public readonly long endTime;
    public readonly List<GiftPackDayData> packs = [];

    /// <summary>Thanks for days with a purchase.</summary>
    public readonly List<DailyChargeRewardData> chargeRewards = [];

    /// <summary>The free pack, or a reward, waits for the player.</summary>
    public bool HasRedDot() => packs.Find(static pack => pack.iapId == "") is { isBuy: false }
        || MonthGiftPackManager.IsChargeDaysRewardOpen && chargeRewards.Exists(static reward => reward.catIsGetReward);
}
