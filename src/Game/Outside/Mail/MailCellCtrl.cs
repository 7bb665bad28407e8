/*
 * Draws one row of the mail list and opens the letter on a click. MailPageCtrl hands a mail to
 * SetData for each row it shows, and every call sets all texts, pictures and the click handler
 * anew, so nothing of an earlier mail stays in a reused row. The rest of the time is worked out
 * only then and does not count down by itself.
 */
namespace Brimwold;

/// <summary>A mail in the list.</summary>
public sealed class MailCellCtrl : Component
{
    const float ReadAlpha = .7f;
    const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>Days from which on nobody counts.</summary>
    const int Forever = 1094;

    /// <summary>What stands before the hour.</summary>
    const int DateLength = 10;

    public Image CellIcon = null!;
    public Text Desc = null!, BeginTime = null!, EndTime = null!;
    public Node OpacityCtrl = null!;
    public ButtonCtrl ClickBtn = null!;

    public void SetData(MailData mail)
    {
        OpacityCtrl.GetOrAdd<Group>().Alpha = mail.IfReaded ? ReadAlpha : 1;
        CellIcon.Sprite = SpriteManager.GetUICommon($"ic_{(mail.mailType == MailType.eRewardMail ? "gift" : "envelop")}_{(mail.IfReaded ? "open" : "close")}");
        Desc.Value = mail.mailTitleSliced;
        BeginTime.Value = mail.data.effectiveAt is { Length: > DateLength } begin ? begin[..DateLength] : mail.data.effectiveAt ?? "";
        EndTime.Value = TellRest(Math.Max(mail.EndTime - Utils.GetLocalTime(), 0));
        ClickBtn.onClick = () => QevGame.UI.OpenUI(WindowID.MailContentPanel, mail);
    }

    /// <summary>
    /// Counts the unit that has begun as a whole one, so 0 seconds give 1 minute, 86399 give 24
    /// hours and 86400 give 2 days. From 1094 full days on, the text for endless mails is taken.
    /// </summary>
    static string TellRest(long seconds)
    {
        if (seconds / Day + 1 > Forever) return MultiLanguageAssistant.GetLanguage("Mail_RemainTIme_Forever");
        var (key, unit) = seconds >= Day ? ("Time_Days", Day) : seconds >= Hour ? ("Time_Hours", Hour) : ("Time_Mins", Minute);
        return MultiLanguageAssistant.GetLanguage("Mail_RemainTime", MultiLanguageAssistant.GetLanguage(key, seconds / unit + 1));
    }
}
