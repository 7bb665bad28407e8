using Quarn.CNUser.Net;
using AgeLevel = Quarn.CNUser.UserAccount.AgeLevel;

namespace Quarn.CNUser;

/// <summary>
/// Counts how long an account plays, tells the account service, and knows when the young may play: in one hour of the evening, on holidays.
/// Days and hours are those of the device.
/// </summary>
public sealed class AntiAddictionTimeChecker
{
    public enum TimeRegulation { None, ForbidLogin, RemainTenMinute, Exit }

    const int ShortestInterval = 30, PlayHour = 20, NoticeMinute = 50, LeastTimeToBegin = 70, LeastSegments = 2;

    /// <summary>In seconds. Whoever has not shown his age may not play at all.</summary>
    public int VisitorOnlineTimeLimit, Day_OnlineTimeLimit, Holiday_OnlineTimeLimit = 3600, NotifyWhenRemainTimeLeft = 600;

    readonly JJR _holiday_checker = new();

    /// <summary>Since when nothing has been added to the account; null while nothing runs.</summary>
    double? _last_time;
    int _interval = ShortestInterval;
    bool _ticking, _remain_time_notified, _data_dirty, _uploading;

    /// <summary>The day that was looked at last.</summary>
    public bool IsHolidy { get; private set; }

    public void StartTimeCounter()
    {
        _last_time = Time.UnscaledNowExact;
        _ticking = true;
        RefreshHoliday();
        _interval = Math.Max(QuarnCloudConfigManager.Instance.config.heartbeatInterval, ShortestInterval);
        SdkRelayLog.Log("--- heartbeat interval=" + _interval);
    }

    /// <summary>What an adult has played since the last interval is not worth a note.</summary>
    public void StopTimeCounter(UserAccount account)
    {
        if (_ticking && account.AgeRange != AgeLevel.Adult) Count(account);
        _ticking = false;
    }

    /// <summary>The player may be told again that his time ends.</summary>
    public void ResetNotice() => _remain_time_notified = false;

    /// <summary>Goes on counting, and tells what has to happen now.</summary>
    public TimeRegulation CheckOnlineTime(UserAccount? account)
    {
        if (!_ticking) return TimeRegulation.None;
        if (account == null) return TimeRegulation.Exit;
        if (_last_time == null || account.Online == null) return TimeRegulation.None;
        if (Elapsed >= _interval)
        {
            Count(account);
            UploadData(account.Online);
        }
        if (account.AgeRange >= AgeLevel.Adult) return TimeRegulation.None;
        if (account.AgeRange <= AgeLevel.Unknown || isRestrictTime()) return TimeRegulation.Exit;
        int left = gamingTimeLeft(account) - Elapsed;
        if (left <= 0) return TimeRegulation.Exit;
        if (_remain_time_notified || (left > NotifyWhenRemainTimeLeft && !isLastTenTime())) return TimeRegulation.None;
        _remain_time_notified = true;
        return TimeRegulation.RemainTenMinute;
    }

    /// <summary>Asked before somebody begins: what runs is not counted any more.</summary>
    public bool HasTimeLeft(UserAccount? account)
    {
        SdkRelayLog.Log("##### HasTimeLeft _last_time : " + _last_time);
        _last_time = null;
        if (account?.Online == null || account.AgeRange >= AgeLevel.Adult) return true;
        return account.AgeRange <= AgeLevel.Unknown ? account.Online.Total < VisitorOnlineTimeLimit : gamingTimeLeft(account) > LeastTimeToBegin;
    }

    /// <summary>The account belongs to somebody young, and he may not play now.</summary>
    public bool IsBadTime(UserAccount account) => account.AgeRange is AgeLevel.Under8 or AgeLevel.Under16 or AgeLevel.Under18 && isRestrictTime();

    /// <summary>What does not arrive is told the next time.</summary>
    public void UploadData(UserOnlineData? data)
    {
        if (data == null || !_data_dirty || _uploading || UserAccoutManager.Instance.CurrentAccount is not { } account) return;
        _data_dirty = false;
        int told = data.segments.Count;
        if (told < LeastSegments) return;
        _uploading = true;
        QuarnUserClient.UpdateUserOnlineData(account, data.segments, answer =>
        {
            _uploading = false;
            if (answer.code == Response.CODE_SUCCESS) data.segments.RemoveRange(0, told);
        }, error =>
        {
            _uploading = false;
            SdkRelayLog.LogWarning("the time of play is told later: " + error);
        });
    }

    /// <summary>What is left of the day's allowance, in seconds; may be negative.</summary>
    internal int gamingTimeLeft(UserAccount account)
    {
        RefreshHoliday();
        return (IsHolidy ? Holiday_OnlineTimeLimit : Day_OnlineTimeLimit) - (account.Online?.Today ?? 0);
    }

    bool isRestrictTime()
    {
        RefreshHoliday();
        return !IsHolidy || TimerHelper.GetNowTime().Hour != PlayHour;
    }

    static bool isLastTenTime() => TimerHelper.GetNowTime() is { Hour: PlayHour, Minute: NoticeMinute };

    void RefreshHoliday() => IsHolidy = _holiday_checker.IsHoliday(TimerHelper.GetNowTime());

    int Elapsed => _last_time is { } start ? (int)(Time.UnscaledNowExact - start) : 0;

    void Count(UserAccount account)
    {
        int seconds = Elapsed;
        if (seconds < 1) return;
        _last_time += seconds;
        account.AddOnline(seconds);
        _data_dirty = true;
    }
}
