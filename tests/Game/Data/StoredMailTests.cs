/*
 * Checks that mails saved on the device come back after a restart with their read mark and
 * rewards, and which of them are shown by date. Saving and marking go through the preference
 * manager. After a restart LoadLocalMailIds has to run before GetMailFromLocal, which hands out
 * the mails to show and the ids it holds.
 */
using Quarn.Mail.Data;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class StoredMailTests : RecordTest
{
    static PlayerPrefsManager Stored => PlayerPrefsManager.Instance;

    [Fact]
    public void Mails_are_kept_until_nothing_is_left_to_do()
    {
        foreach (var id in new[] { "a", "b", "c" }) Stored.SaveMailToLocal(Mail(id));
        // This is a new object with the same id, so the stored mail is found by its mailId and not
        // by reference.
        Stored.SetMailRead(Mail("b"));
        Restart();
        Stored.LoadLocalMailIds();
        Stored.GetMailFromLocal(out var mails, out var ids);
        Assert.Equal(["a", "b", "c"], ids);
        Assert.Equal([false, true, false], mails.Select(mail => mail.IfReaded));
        Assert.Equal(("Title a", "Tit...", "1", 20ul), (mails[0].mailTitle, mails[0].mailTitleSliced, mails[0].rewards![0].id, mails[0].rewards![0].count));

        Stored.RemoveMailAll();
        Restart();
        Stored.LoadLocalMailIds();
        Stored.GetMailFromLocal(out mails, out ids);
        Assert.Empty(ids);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// A mail shows between its begin and its end. A begin that cannot be read does not hold it
    /// back, whereas an end that cannot be read hides it.
    /// </summary>
    [Theory]
    [InlineData("2020-01-01T00:00:00Z", "2100-01-01T00:00:00Z", true)]
    [InlineData("2020-01-01T00:00:00Z", "2020-01-02 00:00:00", false)]
    [InlineData("2100-01-01T00:00:00Z", "2100-01-02T00:00:00Z", false)]
    [InlineData("soon", "2100-01-01T00:00:00+08:00", true)]
    [InlineData("2020-01-01T00:00:00Z", "later", false)]
    public void Only_mails_of_today_are_shown(string begin, string end, bool shown)
    {
        var mail = Mail("a");
        (mail.data.effectiveAt, mail.data.expireAt) = (begin, end);
        Stored.SaveMailToLocal(mail);
        Stored.GetMailFromLocal(out var mails, out var ids);
        Assert.Equal(shown, mails.Count == 1);
        // Mails outside their dates are missing from the list, yet their id is still returned.
        Assert.Single(ids);
    }

    static MailData Mail(string id) => new()
    {
        data = new()
        {
            mailId = id, mailTitle = $"Title {id}", effectiveAt = "2020-01-01T00:00:00Z", expireAt = "2100-01-01T00:00:00Z",
            rewards = [new MailReward { id = "1", count = 20 }],
        },
        mailTitleSliced = "Tit...",
    };
}
