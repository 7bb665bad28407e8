using System.Globalization;
using Proto.HangUp;

namespace Brimwold;

/// <summary>What the patrol has earned while the player was away. The server alone reckons it; here is what it told last.</summary>
public sealed class HangUpManager : SingleClass<HangUpManager>
{
    List<(int Id, int Count)> _accrued = [];

    /// <summary>When this patrol began, in seconds of the server.</summary>
    public long HangUpTimestamp { get; private set; }

    /// <summary>Quick patrols that were paid with stamina today.</summary>
    public int QuickCount { get; private set; }

    /// <summary>When they begin to count anew.</summary>
    public long ResetTimestamp { get; private set; }

    public bool HasRewards => _accrued.Count > 0;
    public bool CanQuickReceive => GetQuickEarnCountLeft() > 0;
    public bool IsQuickAdLeft => !AdsPlatformHelper.IfAdsShowOff(AdPlacement.eQuickEarnings);

    /// <summary>So much has come together that it is worth a look.</summary>
    public bool IsRedDotTime => Elapsed >= Constant.idle_red_time;

    /// <summary>He has never emptied the chest: the first patrol began before he came.</summary>
    public bool IsFirstPatrol => HangUpTimestamp < (long)GameDataHub.User.Account.RegisterTime;

    public bool IsHangUpTimeFull => Elapsed >= Constant.idel_time_max;

    long Elapsed => GameUtils.TimeMgr.FakeServeUTC - HangUpTimestamp;

    public int GetQuickEarnCountLeft() => Constant.quick_idel_cost_power.Length - QuickCount;
    public List<DropItemData> GetAccruedRewards() => [.. _accrued.Select(reward => new DropItemData(reward.Id, reward.Count))];

    /// <summary>Later chapters earn as the last that is written.</summary>
    public OfflineEarnCfgRow GetOfflineEarnRow()
    {
        var table = CsvAssistant.GetOfflineEarnCfgCsv();
        var last = table.GetTable()[^1];
        return table.GetRowByKey(Math.Min(GameDataHub.User.Chapter.GetCurrentChapterId(), last.chapter)) ?? last;
    }

    /// <summary>What a quick patrol may bring; a count of 0 stands for chance.</summary>
    public List<DropItemData> GetQuickDisplayItems() => [.. GetOfflineEarnRow().other_display.Select(pair => new DropItemData(pair[0], pair[1]))];

    public void OnLoginHangUpData(HangUpDto? dto) => UpdateHangUpData(dto, keepRewards: false);

    public void UpdateHangUpData(HangUpDto? dto, bool keepRewards)
    {
        if (dto == null) return;
        (HangUpTimestamp, QuickCount, ResetTimestamp) = ((long)dto.Timestamp, (int)dto.QuickCount, (long)dto.ResetTimestamp);
        GameUtils.TimeMgr.SynTimestamp((long)dto.NowTimestamp);
        GLog.Log("{0}.UpdateHangUpData timestamp:{1}", GetType().Name, HangUpTimestamp);
        QevGame.Event.PushEvent(EventType.UIMain_OfflineEarnsButton_Update);
        if (!keepRewards) _accrued = [.. dto.Rewards.GroupBy(reward => reward.ConfigId).Select(same => ((int)same.Key, same.Sum(reward => (int)reward.Count)))];
    }

    public void RequestHangUpGetInfo(Action<HangUpGetInfoResponse>? onSuccess, Action<PBErrorMsg>? onError) => NetworkManager.RequestHangUpGetInfo(answer =>
    {
        UpdateHangUpData(answer.HangUpDto, keepRewards: false);
        onSuccess?.Invoke(answer);
    }, onError);

    public void RequestHangUpReceive(Action<HangUpReceiveResponse>? onSuccess, Action<PBErrorMsg>? onError) => NetworkManager.RequestHangUpReceive(answer =>
    {
        UpdateHangUpData(answer.HangUpDto, keepRewards: false);
        onSuccess?.Invoke(answer);
    }, onError);

    public void RequestHangUpQuickReceive(bool isAd, Action<HangUpQuickResponse>? onSuccess, Action<PBErrorMsg>? onError) => NetworkManager.RequestHangUpQuickReceive(isAd, answer =>
    {
        UpdateHangUpData(answer.HangUpDto, keepRewards: true);
        onSuccess?.Invoke(answer);
    }, onError);

    /// <summary>For the analytics.</summary>
    internal static string Reason(PBErrorMsg error) => error.IsValid ? error.Code.ToString(CultureInfo.InvariantCulture) : SdkAnalytics.Const_Null;
}
