namespace Quarn.CNUser;

/// <summary>How long an account has played, in seconds.</summary>
public sealed class UserOnlineData
{
    public UserDataEntry totalOnlineSeconds = new() { name = "online_total" }, todayOnlineSeconds = new() { name = Day };

    /// <summary>What the account service has not heard of yet.</summary>
    public List<UserOnlieSegment> segments = [];

    public int Total { get => totalOnlineSeconds.value; set => totalOnlineSeconds.value = value; }
    public int Today { get => todayOnlineSeconds.value; set => todayOnlineSeconds.value = value; }

    static string Day => $"online_today_{TimerHelper.GetNowTime().DayOfYear}";

    /// <summary>The seconds that end now.</summary>
    public void Add(int seconds)
    {
        Total += seconds;
        Today += seconds;
        segments.Add(new(TimerHelper.GetBeforeUTC2String(seconds), TimerHelper.GetNowUTC2String()));
    }

    /// <summary>A new day begins with nothing.</summary>
    public void Refresh()
    {
        if (todayOnlineSeconds.name != Day) todayOnlineSeconds = new() { name = Day };
    }
}
