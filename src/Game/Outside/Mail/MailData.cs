using System.Globalization;
using System.Text.Json.Serialization;
using Quarn.Mail.Data;

namespace Brimwold;

/// <summary>A mail as the game lists and stores it: the record of the service, and what it has added.</summary>
public sealed partial class MailData
{
    public Quarn.Mail.Data.MailData data = new();

    /// <summary>The title, short enough for a list and for the head of a letter.</summary>
    public string mailTitleSliced = "";

    public string mailId => data.mailId;
    public string mailTitle => data.mailTitle;
    public string mailContent => data.mailContent;
    public MailType mailType => (MailType)data.mailType;

    /// <summary>A list is stored even if it cannot be set.</summary>
    [JsonIgnore]
    public MailReward[]? rewards => data.rewards;

    [JsonIgnore]
    public bool IfReaded
    {
        get => data.readed;
        set => data.readed = value;
    }

    [JsonIgnore]
    public bool IfRewardReceived
    {
        get => data.claimed;
        set => data.claimed = value;
    }

    // In seconds since the beginning of 1970. Read at every use: one that makes no sense is long ago.
    public long BeginTime => ToSeconds(data.effectiveAt, "BeginTime");
    public long EndTime => ToSeconds(data.expireAt, "expireAt");

    public bool IsInEffectiveTime()
    {
        long now = Utils.GetLocalTime();
        return BeginTime <= now && now <= EndTime;
    }

    /// <summary>Not read, or with a reward that waits.</summary>
    public bool NeedsAttention() => !IfReaded || rewards is { Length: > 0 } && !IfRewardReceived;

    static long ToSeconds(string? date, string name)
    {
        if (DateTimeOffset.TryParse(date, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var time))
            return Utils.DateTimeToUnixTimestamp(time.UtcDateTime, milliseconds: false);
        GLog.LogError("QuarnMail == {0} error:{1}", name, date);
        return DateTimeOffset.MinValue.ToUnixTimeSeconds();
    }
}
