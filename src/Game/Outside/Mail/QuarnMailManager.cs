using System.Globalization;
using System.Net;
using Proto.Common;
using Quarn.Mail;
using Quarn.Mail.Data;
using QuarnSDK.QuarnMail;

namespace Brimwold;

/// <summary>
/// The mails that the player has still to do something with. They are stored, so that they are there before the service answers, and
/// fetched after each login and every ten minutes.
/// </summary>
public sealed class QuarnMailManager : CInstance<QuarnMailManager>
{
    const float RefreshTime = 600;

    /// <summary>Letters of a title that are shown; Chinese ones are wider.</summary>
    const int ChineseTitle = 10, OtherTitle = 20;

    /// <summary>Mails whose presents are on their way or here. Their letters may still be open, and an old list still hold them.</summary>
    readonly HashSet<string> _claimed = [];
    TimedCall? _refresh;

    /// <summary>In the order in which they are shown.</summary>
    public List<MailData> mailList { get; private set; } = [];

    static PlayerPrefsManager Store => PlayerPrefsManager.Instance;
    static string? UserId => QevGame.User?.Account.UserId.ToString(CultureInfo.InvariantCulture);

    /// <summary>Where the mail service is.</summary>
    public static string GetMailUrl() =>
        FeatureSwitches.IsDebug && PlayerPrefsManager.Instance.GetDebugMailUrl() is not "" and var chosen ? chosen : BuildSettings.MailServerUrl;

    /// <summary>Mails that are new or still hold something.</summary>
    public int GetRedDotCount() => mailList.Count(mail => mail.NeedsAttention());

    public void Init()
    {
        GLog.Log("QuarnMail == Init");
        Store.LoadLocalMailIds();
        Store.GetMailFromLocal(out var stored, out _);
        mailList = stored;
        UpdateMailStates();
        _refresh?.Cancel();
        _refresh = Timers.Every(RefreshTime, RequestMailList, unscaled: true);
        QevGame.Event.AddReceiver(EventType.Global_LanguageUpdate, OnLanguageUpdate);
    }

    public void RequestMailList()
    {
        GLog.Log("QuarnMail == RequestMailList");
        RefreshMailSetting();
        string? asker = MailManager.Setting.userId;
        MailManager.GetMailList((answer, error, code) =>
        {
            // Somebody else may have logged in meanwhile.
            if (asker == UserId) OnResponseMail(answer, error, code);
        });
    }

    public void MarkReaded(MailData mail)
    {
        RefreshMailSetting();
        MailManager.MarkMailAsRead(mail.mailId, mail.data.mailScope, static (_, _, _) => { });
        Store.SetMailRead(mail);
        UpdateMailStates();
    }

    /// <summary>
    /// Takes what is in the mail, once. The player waits for it: shown in a battle, it would hide the monsters. The answer tells what has
    /// changed, as the game server would.
    /// </summary>
    public void CallReceiveReward(string mailId, Action<CommonData> onSuccess)
    {
        if (!_claimed.Add(mailId)) return;
        RefreshMailSetting();
        string? asker = UserId;
        QevGame.UI.ShowNetDoing(true);
        MailManager.GetMailReward([mailId], (answer, error, code) =>
        {
            QevGame.UI.ShowNetDoing(false);
            // His next login brings it.
            if (asker != UserId) return;
            var reward = answer?.rewards.FirstOrDefault();
            if (code == 0 && reward is { code: 0 } && Utils.DeserializeObject<CommonData>(reward.data?.customRewards) is { } changes)
            {
                onSuccess(changes);
                return;
            }
            _claimed.Remove(mailId);
            GLog.LogError("QuarnMailManager.GetMailReward. code:{0} {1} {2}", code, reward?.code, error);
            if (code == (int)HttpStatusCode.InsufficientStorage) QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Disk_Failure);
            // Nobody knows whether the player has got it, or what it was.
            else if (reward is null or { code: 0 })
            {
                QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_NetError);
                NetworkManager.LogInFirst();
                NetworkManager.TryLogin();
            }
            RequestMailList();
        });
    }

    /// <summary>There is nothing left to do with it.</summary>
    public void RewardReceived(MailData mail)
    {
        GLog.Log("QuarnMail == RewardReceived:{0}Success", mail.mailId);
        mail.IfRewardReceived = true;
        RemoveMail(mail);
        UpdateMailStates();
    }

    /// <summary>Here and at the service. Nobody is told.</summary>
    public void RemoveMail(MailData mail)
    {
        RefreshMailSetting();
        MailManager.DeleteMails([mail.mailId], static (_, _, _) => { });
        mailList.RemoveAll(known => known.mailId == mail.mailId);
        Store.RemoveMailFromLocal(mail);
    }

    /// <summary>Forgets all mails here; the service keeps them.</summary>
    public void Clear()
    {
        Store.RemoveMailAll();
        mailList = [];
        // The mails of the next player may have the same ids.
        _claimed.Clear();
        UpdateMailStates();
    }

    /// <summary>The service writes in the language of whoever asks.</summary>
    void OnLanguageUpdate(EventDispatcher.Event evt)
    {
        if (UserId != null) RequestMailList();
    }

    static void RefreshMailSetting()
    {
        QuarnMailUtil.InitMailExtraParameter();
        var setting = MailManager.Setting;
        (setting.serverUrl, setting.appLanguage) = (GetMailUrl(), LanguageManager.Instance.GetLanguageCode());
        setting.userId = setting.playerId = UserId;
    }

    void OnResponseMail(GetMailListResponse? answer, string? error, int code)
    {
        if (answer == null || code != 0)
        {
            GLog.LogError("QuarnMail == OnResponseMail with null response, code = {0} {1}", code, error);
            return;
        }
        GLog.Log("QuarnMail == OnResponseMail Success:");
        Store.RemoveMailAll();
        mailList = [.. answer.mails.Where(mail => !_claimed.Contains(mail.mailId))
            .Select(mail => new MailData { data = mail, mailTitleSliced = Slice(mail.mailTitle) }).Where(mail => mail.NeedsAttention())];
        foreach (var mail in mailList) Store.SaveMailToLocal(mail);
        UpdateMailStates();
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
    }

    static string Slice(string title)
    {
        int most = LanguageManager.Instance.CurrentLanguage == LanguageType.ChineseSimplified ? ChineseTitle : OtherTitle;
        return title.Length > most ? title[..most] + "..." : title;
    }

    /// <summary>Leaves out what is over, and sorts the others.</summary>
    void UpdateMailStates()
    {
        var sorted = new List<MailData>();
        foreach (var mail in mailList.Where(mail => mail.IsInEffectiveTime()))
        {
            int place = sorted.FindIndex(other => ComesBefore(mail, other));
            sorted.Insert(place < 0 ? sorted.Count : place, mail);
        }
        mailList = sorted;
        QevGame.Event.PushEvent(EventType.MainMail_Update);
    }

    /// <summary>Presents come before plain letters. Other kinds have no place of their own, so a common sort could stumble over them.</summary>
    static bool ComesBefore(MailData mail, MailData other)
    {
        int order = (mail.NeedsAttention(), mail.BeginTime).CompareTo((other.NeedsAttention(), other.BeginTime));
        if (order != 0) return order > 0;
        return (mail.mailType, other.mailType) switch
        {
            (MailType.eRewardMail, MailType.eNormalMail) => true,
            (MailType.eNormalMail, MailType.eRewardMail) => false,
            _ => mail.mailTitle.FirstOrDefault() < other.mailTitle.FirstOrDefault(),
        };
    }
}
