using System.Diagnostics.CodeAnalysis;
using Proto.GiftPack;
using Qev;

namespace Brimwold;

/// <summary>Packs that can be had once a day: one for an advert, the others for money.</summary>
public sealed class MonthGiftPackManager : Singleton<MonthGiftPackManager>
{
    readonly Dictionary<GiftPackPeriod, DailyGiftPackData> _periods = [];
    readonly LateNews _nextPacks = new();

    /// <summary>The thanks for days with a purchase are not handed out as yet.</summary>
    public static bool IsChargeDaysRewardOpen => false;

    public static bool IsDailyPurchaseOpen() => SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.DailyPurchase);

    /// <param name="packs">Null: there are none.</param>
    public void UpdateServerData(DailyGiftPackDto? packs)
    {
        Take(packs);
        Tell();
    }

    public bool TryGetPeriodData(GiftPackPeriod period, [NotNullWhen(true)] out DailyGiftPackData? data) => _periods.TryGetValue(period, out data);
    public bool HasPeriodRedDot(GiftPackPeriod period) => TryGetPeriodData(period, out var data) && data.HasRedDot();

    /// <summary>Something can be had at once, for which there must be an advert.</summary>
    public bool IsMainRedDot() => _periods.Keys.Any(HasPeriodRedDot) && AdsPlatformHelper.IfAdsLoaded(AdPlacement.eDayGiftPack);

    /// <param name="onSuccess">The new packs are here already, but no window knows.</param>
    public void RequestGiftPackGetInfo(Action<GiftPackGetInfoResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        NetworkManager.RequestGiftPackGetInfo(answer => Take(answer.DailyGiftPackDto, answer, onSuccess), onError);

    /// <summary>Gives the free pack, for an advert.</summary>
    /// <inheritdoc cref="RequestGiftPackGetInfo"/>
    public void RequestGiftPackRewardByAd(uint shopId, Action<GiftPackAdResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        NetworkManager.RequestGiftPackRewardByAd(shopId, answer => Take(answer.DailyGiftPackDto, answer, onSuccess), onError);

    /// <inheritdoc cref="RequestGiftPackGetInfo"/>
    public void RequestGiftPackChargeDaysReward(uint configId, Action<GiftPackChargeDaysRewardResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
        NetworkManager.RequestGiftPackChargeDaysReward(configId, answer => Take(answer.DailyGiftPackDto, answer, onSuccess), onError);

    /// <summary>The time of the packs is over. It may be called again and again until the next ones are here.</summary>
    public void EndTimeRequest()
    {
        if (_nextPacks.TryAsk())
            NetworkManager.RequestGiftPackGetInfo(answer => Take(answer.DailyGiftPackDto, answer, _ => _nextPacks.Come()), _ => _nextPacks.Fail(), force: false);
    }

    void Take<T>(DailyGiftPackDto? packs, T answer, Action<T>? onSuccess)
    {
        Take(packs);
        onSuccess?.Invoke(answer);
        Tell();
    }

    void Take(DailyGiftPackDto? packs)
    {
        GLog.Log("MonthGiftPackManager.UpdateServerData");
        _periods.Clear();
        if (packs != null) _periods[GiftPackPeriod.Day] = new(packs);
    }

    static void Tell()
    {
        QevGame.Event.PushEvent(EventType.RefreshMonthGiftPackagePanel);
        QevGame.Event.PushEvent(EventType.RefreshMonthGiftPackageRedDto);
    }
}
