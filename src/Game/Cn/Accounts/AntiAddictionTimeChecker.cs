/*
 * Measures play time on the unscaled clock and adds it to the account in whole seconds.
 * UserAccoutManager starts it at login and on resuming, checks it every frame and stops it at
 * logout or pause. Stopping only counts; the Save that follows there does the upload.
 */
using Brimwold;
using Quarn.CNUser.Net;

namespace Quarn.CNUser;

/// <summary>Counts how long an account plays, and tells the account service.</summary>
public sealed class AntiAddictionTimeChecker
{
    const int ShortestInterval = 30;

    double _start;
    int _interval = ShortestInterval;
    bool _ticking;

    public void StartTimeCounter()
    {
        _start = Time.UnscaledNowExact;
        _interval = Math.Max(QuarnCloudConfigManager.Instance.config.heartbeatInterval, ShortestInterval);
        _ticking = true;
    }

    public void StopTimeCounter(UserAccount account)
    {
        if (_ticking) Count(account);
        _ticking = false;
    }

    /// <summary>To be called in every frame.</summary>
    public void CheckOnlineTime(UserAccount account)
    {
        if (!_ticking || Time.UnscaledNowExact - _start < _interval) return;
        Count(account);
        UploadData(account);
    }

    /// <summary>What does not arrive is told the next time.</summary>
    public void UploadData(UserAccount account)
    {
        if (account.Online?.segments is not { Count: > 0 } segments) return;
        // Remembered because the answer comes later: only the first entries that were sent are
        // removed, and those added meanwhile stay for the next upload.
        int told = segments.Count;
        QuarnUserClient.UpdateUserOnlineData(account, segments, answer =>
        {
            if (answer.code == 0) segments.RemoveRange(0, Math.Min(told, segments.Count));
        });
    }

    void Count(UserAccount account)
    {
        int seconds = (int)(Time.UnscaledNowExact - _start);
        if (seconds < 1) return;
        // Moves on by the counted seconds only: of 30.7 seconds 30 are added, and 0.7 goes into
        // the next count.
        _start += seconds;
        account.AddOnline(seconds);
    }
}
