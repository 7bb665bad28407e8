/*
 * Turns game events into milestones, noted through TGAManager and passed to MMPChannelAPI. The
 * send_ methods filter by step or result, and several read their details from the fields of Hub,
 * which must be set before the call. What has already been told is kept in PlayerPrefsEncrypt:
 * IsFirst stores a moment, Count a running number and Rises the highest value so far. Login days
 * and payment feed each other, since a paying player has milestones of his own for chapters and
 * days.
 */
namespace Brimwold;

/// <summary>Notices milestones of a player: his first days, chapters, purchases. Most of them count once on a device.</summary>
public sealed class MMPManager : CInstance<MMPManager>
{
    const string
        InstallTime = "Af_install-time", FirstActiveTime = "Af_first-active-time", LastActiveTime = "Af_last-active-time", LoginUser = "Af_login-user",
        LoginDay = "Af_login-day", LoginDayCount = "Af_login-day-count", TrackDayCount = "Af_track-day-count",
        TrackPayChapter = "Af_track-pay-chapter", TrackPayDays = "Af_track-pay-days", IapTimes = "Af_iap-times", AdTimes = "Af_ad-times";

    const int LoggedIn = 100, Day = 86_400, FirstBigTalent = 2000, FirstTalent = 1000;

    /// <summary>
    /// Lives in memory only and is set by a click, so send_iap can tell a first purchase after the
    /// total may have grown.
    /// </summary>
    double _previousTotalIap;

    static SdkAnalytics Hub => QevGame.Sdk.Analytics!;
    static long Now => GameUtils.TimeMgr.FakeServeUTC;

    /// <summary>A new player has an account now.</summary>
    public static void track_cn_register_finish() => TrackEvent("register_finish");

    /// <summary>Devices of an earlier version are not new.</summary>
    public static void remarkFirstActive() => IsFirst(FirstActiveTime);

    public static void checkFirstActive()
    {
        if (IsFirst(FirstActiveTime)) TrackEvent("first_open");
    }

    /// <summary>
    /// Until this event arrives MMPChannelAPI only stores what it is told.
    /// </summary>
    public void Init() => QevGame.Event.AddReceiver(EventType.ADVERTISEMENT_ID_INIT_CALLBACK, static _ => MMPChannelAPI.Instance.Init());

    public void send_app_install()
    {
        if (IsFirst(InstallTime)) TrackEvent("app_install");
    }

    public void send_app_start(bool resume_from_background)
    {
        // A fresh start does not count a login day; that waits for send_log_in or a return from
        // the background.
        if (resume_from_background) UpdateLoginDays();
        else checkFirstActive();
    }

    public void send_log_in(int log_step)
    {
        if (log_step != LoggedIn) return;
        // Must come first: UpdateLoginDays does nothing while no first active time is stored.
        checkFirstActive();
        UpdateLoginDays();
    }

    public void login(ulong id)
    {
        // Only the last id is remembered, so the same new player is told once in a row, while
        // another new account on the device is told again.
        if (id == 0 || id == PlayerPrefsEncrypt.GetULong(LoginUser) || QevGame.User is not { Info.IsNewUser: true }) return;
        PlayerPrefsEncrypt.SetULong(LoginUser, id);
        TrackEvent("login_finish");
    }

    public void send_guide(int id, string step)
    {
        if (step == SdkAnalytics.Const_Guide_Finish_Group && id is 3 or 5) TrackEvent(id == 3 ? "guide_10" : "guide_11");
    }

    public void send_game_end()
    {
        if (Hub.m_gameEndType != EGameEndType.Finish || Hub.m_first_clear_times < 0 || Hub.m_inGameSource != GameMode.MainMission) return;
        // Chapter 15 gives chapter_15 and the row entry chapter with 15; chapter 12 gives only the
        // row entry.
        Tell(Hub.m_id is <= 10 or 15 or 20, $"chapter_{Hub.m_id}", "chapter", Hub.m_id);
        if (IsPaid()) CheckPayChapter();
    }

    public void send_ad(string step, string result)
    {
        if (step != SdkAnalytics.Const_Reward || result != SdkAnalytics.Const_Success) return;
        int count = Count(AdTimes);
        TrackEvent("rv");
        // One count can meet several goals: the 10th video sends rv_5 and rv_10, the 20th all
        // three.
        foreach (int each in (int[])[5, 10, 20])
            if (count % each == 0) TrackEvent($"rv_{each}");
        string? placement = Hub.m_adsShowType switch
        {
            AdPlacement.eDiamondToCoin => "coin-rv",
            AdPlacement.ePowerBuy => "powerbuy-rv",
            AdPlacement.eDiamondBoxSmall => "normalbox1-rv",
            AdPlacement.eDiamondBoxLarge => "epicbox1-rv",
            AdPlacement.eRevive => "revival-rv",
            _ => null,
        };
        if (placement != null) TrackEvent(placement);
    }

    public void send_talent_learn(string result)
    {
        if (result != SdkAnalytics.Const_Success) return;
        // The number told is the id less its base: 2005 becomes big_talent_5, and 1015 below
        // becomes talent_15.
        if (Hub.m_talentIsBig) Tell(Hub.m_talentId is 2001 or 2005 or 2020 or 2030 or 2060, $"big_talent_{Hub.m_talentId - FirstBigTalent}", "big_talent", Hub.m_talentId - FirstBigTalent);
        else Tell(Hub.m_talentId is 1001 or 1015 or 1030 or 1060 or 1090 or 1120, $"talent_{Hub.m_talentId - FirstTalent}", "talent", Hub.m_talentId - FirstTalent);
    }

    public void send_open_box(string result)
    {
        if (result != SdkAnalytics.Const_Success) return;
        string? box = Hub.m_shopBoxType switch { ShopBoxType.eSmallBox => "normalbox_1", ShopBoxType.eLargeBox => "epicbox_1", ShopBoxType.eTenBox => "epicbox_10", _ => null };
        if (box != null) TrackEvent(box);
    }

    public void send_revive(string step, string result)
    {
        if ((step, result, Hub.m_reviveClickType) == (SdkAnalytics.Const_Result, SdkAnalytics.Const_Success, EReviveType.Diamond)) TrackEvent("revival-gem");
    }

    public void send_buy_power(string result)
    {
        if (result == SdkAnalytics.Const_Success && Hub.m_powerBuyType == PowerBuyType.DIAMOND) TrackEvent("power-gem");
    }

    /// <summary>A click notes what he had paid before; only confirmed purchases count.</summary>
    public void send_iap(string step, string result)
    {
        if (step == SdkAnalytics.Const_Click) _previousTotalIap = QevGame.User?.Info.TotalRecharge ?? 0;
        if (step != SdkAnalytics.Const_IAP_FINISH_SERVER || result != SdkAnalytics.Const_Success) return;
        if (Hub.m_iap_type == EIAPTYpe.LevelInvest) TrackEvent("invest");
        TrackPurchaseEventCN(Hub.m_iap_product_id, $"{Hub.m_iap_price_cny}");
        int times = Count(IapTimes);
        // Without a user the count on this device decides instead of the total noted at the click.
        if (QevGame.User == null ? times == 1 : _previousTotalIap == 0)
        {
            TrackEvent("first_iap");
            // Chapters and days reached before paying are told now, as both checks are otherwise
            // made only for players who have paid.
            CheckPayChapter();
            CheckPayDay();
        }
        else TrackEvent("iaptimes_2");
        long first = PlayerPrefsEncrypt.GetLong(FirstActiveTime);
        // Measured in seconds, not calendar days: 86,399 after the first activity still counts,
        // 86,400 does not.
        if (first > 0 && Now - first < Day) TrackEvent("iap_24h");
    }

    /// <param name="value">Its price.</param>
    static void TrackPurchaseEventCN(string productId, string value)
    {
        Note("af_purchase", new { af_revenue = value, af_currency = "CNY", af_quantity = "1", af_content_id = productId });
        MMPChannelAPI.Instance.TrackEvent("purchase", value);
    }

    /// <summary>Notes it here, and tells the makers.</summary>
    static void TrackEvent(string name)
    {
        Note(name);
        MMPChannelAPI.Instance.TrackEvent(name);
    }

    /// <summary>
    /// The name goes in front as a property of its own, so all of these share the event milestone.
    /// </summary>
    static void Note(string name, params object[] properties) => TGAManager.Instance.Track("milestone", [new { name }, .. properties]);

    /// <summary>Some of a long row have names of their own; the makers hear of each.</summary>
    static void Tell(bool isNamed, string name, string row, int number)
    {
        // A number without a name of its own reaches only the makers and is not noted here.
        if (isNamed) TrackEvent(name);
        MMPChannelAPI.Instance.TrackEvent(row, number);
    }

    /// <summary>Stores the moment; true when there was none.</summary>
    static bool IsFirst(string key)
    {
        if (PlayerPrefsEncrypt.GetLong(key) != 0) return false;
        PlayerPrefsEncrypt.SetLong(key, Now);
        return true;
    }

    static int Count(string key)
    {
        int count = PlayerPrefsEncrypt.GetInt(key) + 1;
        PlayerPrefsEncrypt.SetInt(key, count);
        return count;
    }

    /// <summary>Stores the number; true when it is higher than before.</summary>
    static bool Rises(string key, int value)
    {
        if (value <= PlayerPrefsEncrypt.GetInt(key)) return false;
        PlayerPrefsEncrypt.SetInt(key, value);
        return true;
    }

    static bool IsPaid() => QevGame.User is { } user ? user.Info.TotalRecharge > 0 : PlayerPrefsEncrypt.GetInt(IapTimes) > 0;
    /// <summary>
    /// The user's own total is preferred; the count on the device serves only while there is no
    /// user.
    /// </summary>
    static int GetLoginDays() => QevGame.User?.Info.LoginTotalDays ?? PlayerPrefsEncrypt.GetInt(LoginDayCount);

    static void UpdateLoginDays()
    {
        // The last time is read before it is overwritten below, or no new day would ever be seen.
        long first = PlayerPrefsEncrypt.GetLong(FirstActiveTime), last = PlayerPrefsEncrypt.GetLong(LastActiveTime);
        if (first == 0) return;
        PlayerPrefsEncrypt.SetLong(LastActiveTime, Now);
        int day = DaysSince(first);
        // On the first day this is 0, which does not rise above the stored default. The next day
        // gives 1 and day1_retention; later days send only the row entry.
        if (Rises(LoginDay, day)) Tell(day == 1, "day1_retention", "retention", day);
        // With nothing stored last is 0, many days ago, so the first login counts as a day.
        if (DaysSince(last) > 0) Count(LoginDayCount);
        int days = GetLoginDays();
        if (Rises(TrackDayCount, days)) Tell(days is >= 2 and <= 7, $"si_day{days}", "si_day", days);
        if (IsPaid()) CheckPayDay();
    }

    /// <summary>Midnights in the player's own time.</summary>
    static int DaysSince(long time) => (TimerHelper.GetDay(Now) - TimerHelper.GetDay(time)).Days;

    static void CheckPayChapter()
    {
        int chapter = QevGame.User?.Chapter.GetCurrentChapterId() ?? 0;
        // The goals must ascend, because they share one stored maximum. A player who first pays in
        // chapter 6 gets p-chapter_3 and then p-chapter_5; the other way round 3 would no longer
        // rise.
        foreach (int goal in (int[])[3, 5])
            if (chapter >= goal && Rises(TrackPayChapter, goal)) TrackEvent($"p-chapter_{goal}");
    }

    static void CheckPayDay()
    {
        int days = GetLoginDays();
        // Ascending for the same reason: paying first on login day 8 sends p-day2 and p-day7
        // together.
        foreach (int goal in (int[])[2, 7])
            if (days >= goal && Rises(TrackPayDays, goal)) TrackEvent($"p-day{goal}");
    }
}
