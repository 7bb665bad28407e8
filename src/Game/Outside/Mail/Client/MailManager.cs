using System.Text.Json;
using System.Text.Json.Serialization;
using Quarn.Mail.Data;

namespace Quarn.Mail;

/// <summary>Asks the mail service, which also keeps the settings of the client.</summary>
public static partial class MailManager
{
    const string SDKVersion = "2.0";
    const int NoAnswer = -1;

    /// <summary>Nobody waits for most answers.</summary>
    const float TimeOutSeconds = 60;

    /// <summary>What has no value is left out.</summary>
    internal static readonly JsonSerializerOptions Format = new() { IncludeFields = true, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };
    internal static readonly Dictionary<string, object> customData = [];

    /// <summary>The latest list, by its ids.</summary>
    static readonly Dictionary<string, Data.MailData> mailMap = [];

    /// <summary>Callers may change it between two requests.</summary>
    public static MailSetting Setting { get; private set; } = new();

    public static void Init(MailSetting pSetting) => Setting = pSetting with { };

    /// <summary>From now on every request tells this about the client; null changes nothing.</summary>
    public static void SetCustomField(string pKey, object? pData)
    {
        if (pData != null) customData[pKey] = pData;
    }

    /// <summary>As the latest list told it, and as it was read and emptied since; null when it was not in it.</summary>
    public static Data.MailData? GetMailDataFromCache(string pMailId) => mailMap.GetValueOrDefault(pMailId);

    /// <param name="onComplete">Gets the answer or null, what went wrong, and a code, 0 for success.</param>
    public static void GetConfig(Action<GetConfigResponse?, string?, int> onComplete) =>
        Send<GetConfigResponse>("POST", "/api/v1/config", new { userId = "", clientData = ClientData() }, onComplete);

    /// <param name="onComplete">Gets the mails or null, what went wrong, and a code, 0 for success; so do the others.</param>
    public static void GetMailList(Action<GetMailListResponse?, string?, int> onComplete) =>
        Send<GetMailListResponse>("POST", "/api/v1/mails/list", new { Setting.userId, clientData = ClientData() }, (answer, error, code) =>
        {
            if (answer != null)
            {
                mailMap.Clear();
                foreach (var mail in answer.mails) mailMap[mail.mailId] = mail;
            }
            onComplete(answer, error, code);
        });

    /// <summary>Takes what is in some mails; the answer tells it in their order. When it is lost, the same is asked again.</summary>
    public static void GetMailReward(string[] pMailIds, Action<GetMailRewardResponse?, string?, int> onComplete) =>
        Send<GetMailRewardResponse>("POST", "/api/v1/mails/reward/receive", new { mailIds = pMailIds, Setting.userId, clientData = ClientData() }, (answer, error, code) =>
        {
            foreach (var (id, reward) in pMailIds.Zip(code == 0 && answer != null ? answer.rewards : []))
                if (reward.code == 0 && GetMailDataFromCache(id) is { } mail) mail.claimed = true;
            onComplete(answer, error, code);
        }, HttpNetManager.NewKey());

    public static void MarkMailAsRead(string mailId, int mailScope, Action<object?, string?, int> onComplete) =>
        Send<object>("PATCH", "/api/v1/mails/read", new { mailId, mailScope, Setting.userId, clientData = ClientData() }, (answer, error, code) =>
        {
            if (code == 0 && GetMailDataFromCache(mailId) is { } mail) mail.readed = true;
            onComplete(answer, error, code);
        });

    public static void DeleteMails(string[] pMails, Action<object?, string?, int> onComplete) =>
        Send("DELETE", "/api/v1/mails", new { mails = pMails, Setting.userId, clientData = ClientData() }, onComplete);

    /// <param name="key">The service does it once, however often it is asked with the same key. The player waits for it.</param>
    internal static void Send<T>(string method, string path, object? body, Action<T?, string?, int> onComplete, string? key = null, int repeats = 0) where T : class
    {
        var call = new HttpCall(method, Setting.serverUrl + path)
        {
            Body = body == null ? null : JsonSerializer.SerializeToUtf8Bytes(body, Format),
            Timeout = key == null ? TimeOutSeconds : HttpNetManager.TimeOutSeconds,
        };
        call.Headers["Content-Type"] = "application/json";
        call.Headers["SDKVersion"] = SDKVersion;
        if (key != null) call.Headers["messageGuid"] = key;
        call.Send(answer =>
        {
            var (envelope, error) = Read<T>(answer);
            if (envelope == null && key != null && repeats < HttpNetManager.MostRepeats)
            {
                Timers.After(HttpNetManager.RepeatPause, () => Send(method, path, body, onComplete, key, repeats + 1), unscaled: true);
                return;
            }
            int code = envelope?.code ?? (answer.Status > 0 ? answer.Status : NoAnswer);
            try { onComplete(envelope?.data, error, code); }
            catch (Exception e) { QuarnLog.LogException("QuarnMail", $"errorCode = {code}, errorMsg:{error}", e); }
        });
    }

    static (MailResponse<T>? Envelope, string? Error) Read<T>(HttpCall answer) where T : class
    {
        if (answer.Result != HttpResult.Success) return (null, answer.Error);
        try { return (JsonSerializer.Deserialize<MailResponse<T>>(answer.Bytes, Format), null); }
        catch (JsonException e) { return (null, e.Message); }
    }

    internal static Dictionary<string, object> ClientData()
    {
        var data = new Dictionary<string, object>
        {
            ["protocolVersion"] = Setting.netVersion,
            ["appLanguage"] = Setting.appLanguage,
            ["deviceId"] = PlatformHelper.GetUUID(),
            ["appVersion"] = PlatformHelper.GetAppVersionName(),
            ["osVersion"] = Device.SystemName,
            ["systemLanguage"] = $"{LanguageManager.SystemLanguage}",
            ["appBundle"] = "Brimwold",
            ["deviceModel"] = Device.Model,
        };
        foreach (var (key, value) in customData) data.Add(key, value);
        return data;
    }
}
