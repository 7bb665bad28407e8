/*
 * Fetches the remote switches through the mail SDK and keeps them parsed in config. The stored
 * JSON is parsed when the instance is created, so the last answer counts before any request is
 * made. RequestCloudConfig sets up MailManager, asks, and hands a good answer to Take, which
 * stores the text and replaces the record; a failed request leaves both as they were.
 */
using System.Globalization;
using Quarn.Mail;
using QuarnSDK.QuarnMail;

namespace Brimwold;

/// <summary>
/// Keeps the switches that the makers of the game turn from afar. The last answer counts until the next one comes, also after a restart.
/// </summary>
public sealed class QuarnCloudConfigManager : CInstance<QuarnCloudConfigManager>
{
    public QuarnCloudConfigData config { get; private set; } = QuarnCloudConfigData.Parse(PlayerPrefsManager.Instance.QuarnCloudConfigJson.Value);
    public static bool IsDailyMissionEnabled() => Instance.config.daily_mission;
    public static bool IsMonthGiftEnabled() => Instance.config.month_gift;

    /// <summary>Null changes nothing.</summary>
    public static void SetGmUserId(string? userId) => MailManager.SetCustomField("gmUserId", userId);

    /// <param name="onCallback">Hears whether there was an answer.</param>
    public static void RequestCloudConfig(Action<bool>? onCallback = null)
    {
        QuarnMailUtil.InitCloudConfigExtraParameter();
        // Null while there is no user; both ids below are then null too.
        string? userId = QevGame.User?.Account.UserId.ToString(CultureInfo.InvariantCulture);
        MailManager.Init(new MailSetting
        {
            appLanguage = LanguageManager.Instance.GetLanguageCode(),
            netVersion = NetworkGlobalDefine.HTTP_PROTO_VERSION.ToString(CultureInfo.InvariantCulture),
            serverUrl = QuarnMailManager.GetMailUrl(),
            storeChannel = "GooglePlay",
            playerId = userId,
            userId = userId,
        });
        GLog.Log("MailManager.UserServerUrl=" + MailManager.Setting.serverUrl);
        MailManager.GetConfig((answer, error, code) =>
        {
            // A code other than 0 counts as a failure even when an answer came with it.
            bool answered = answer != null && code == 0;
            if (answered) Take(answer!.jsonStr ?? "");
            else GLog.LogError("RequestCloudConfig == Error {0}:{1}", code, error);
            // Comes after Take, so that the listener already finds the new switches in config.
            onCallback?.Invoke(answered);
        });
    }

    static void Take(string json)
    {
        SdkRelayLog.Log("CloudConfig == Got Config " + json);
        // The text is stored before it is parsed. If it is not valid JSON, Parse gives a record
        // with everything off, now and again after a restart.
        PlayerPrefsManager.Instance.QuarnCloudConfigJson.SetValue(json);
        Prefs.Save();
        Instance.config = QuarnCloudConfigData.Parse(json);
    }
}
