using System.Globalization;
using Quarn.CNUser;

namespace Brimwold;

/// <summary>How long the account has played and what it has spent; a developer changes the times, to see a child's evening end.</summary>
public sealed class QuarnUserInfoTest : Component
{
    /// <summary>For each time: minutes to type, the button that sets them, and what it is now.</summary>
    public List<QevInput> Minutes = [];
    public List<ButtonCtrl> Sets = [];
    public List<Text> Lines = [];

    public Text Account = null!;

    /// <summary>Set without a number: it counts as soon as there is one.</summary>
    readonly HashSet<int> _armed = [];

    static UserAccoutManager Accounts => UserAccoutManager.Instance;
    static AntiAddictionTimeChecker Times => Accounts.timeManager;
    static UserOnlineData? Online => Accounts.CurrentAccount?.Online;

    /// <summary>Without blanks: "1天0时5分".</summary>
    public static string get_time_string(int minutes)
    {
        int hours = minutes % 1440 / 60;
        return (minutes >= 1440 ? $"{minutes / 1440}天" : "") + (hours > 0 ? $"{hours}时" : "") + $"{minutes % 60}分";
    }

    protected override void Wake()
    {
        for (int i = 0; i < Sets.Count; i++)
        {
            int row = i;
            Sets[row].onClick = () => Apply(row);
            Minutes[row].onChange = _ => { if (_armed.Contains(row)) Apply(row); };
        }
    }

    protected override void Update()
    {
        var spent = Accounts.CurrentAccount?.IAP;
        Lines[0].Value = $"今日时长：{(Times.IsHolidy ? Times.Holiday_OnlineTimeLimit : Times.Day_OnlineTimeLimit) / 60} 分钟";
        Lines[1].Value = $"即将到时提醒时间：{Times.NotifyWhenRemainTimeLeft / 60} 分钟";
        Lines[2].Value = $"游玩总时长：{get_time_string((Online?.Total ?? 0) / 60)}";
        Lines[3].Value = $"今日游玩时长：{get_time_string((Online?.Today ?? 0) / 60)}";
        Account.Value = string.Create(CultureInfo.InvariantCulture, $"""
            总累计充值：{(spent?.Total ?? 0) / 100}元
            当月累计充值：{(spent?.Monthly ?? 0) / 100}元
            当日累计充值：{(spent?.Daily ?? 0) / 100}元
            是否已认证：{Accounts.CurrentAccount?.AgeRange}
            当前时间 {TimerHelper.GetNowTime():M.d - H:m}
            """);
    }

    void Apply(int row)
    {
        _armed.Add(row);
        if (!SettingDebugItemBase.IsNumber(Minutes[row].Value, out int minutes) || minutes <= 0 || row > 1 && Online == null) return;
        _armed.Remove(row);
        int seconds = minutes * 60;
        if (row == 1) Times.NotifyWhenRemainTimeLeft = seconds;
        else if (row == 2) Online!.Total = seconds;
        else if (row == 3) Online!.Today = seconds;
        else if (Times.IsHolidy) Times.Holiday_OnlineTimeLimit = seconds;
        else Times.Day_OnlineTimeLimit = seconds;
    }
}
