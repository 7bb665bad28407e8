/*
 * Checks what the stored settings still hold after a day has passed or after Restart: counts, paid
 * purchases, sign-ins, encrypted values and mail ids. A test writes through one of the setting
 * classes, as a rule calls Restart, and reads back through the same class. The clock and the
 * preferences are shared static state, so the class joins the "Game" collection, whose tests do
 * not run beside one another.
 */
using Quarn.Mail.Data;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class KeptSettingTests : RecordTest
{
    /// <summary>
    /// Asks for the instance at each use, so that a test which has called Restart does not go on
    /// with one it took before.
    /// </summary>
    static PlayerPrefsManager Stored => PlayerPrefsManager.Instance;

    [Fact]
    public void A_count_of_a_day_begins_anew_on_the_next()
    {
        var clock = new HandClock();
        Time.Clock = clock;
        var counts = new UserGachaData();
        counts.Add("draws_{0}", 2);
        counts.Add("draws_{0}", 3);
        counts.Add("all", 1);
        Assert.Equal((5, 1), (counts.Get("draws_{0}"), counts.Get("all")));
        // The name with a place holder is counted by the day: 2 + 3 = 5 today, 0 tomorrow. The
        // plain name keeps its 1.
        clock.Now = clock.Now.AddDays(1);
        Assert.Equal((0, 1), (counts.Get("draws_{0}"), counts.Get("all")));
    }

    [Fact]
    public void Paid_purchases_wait_for_the_server_through_a_restart()
    {
        Stored.GetPurchaseOderRecords().AddReceiptData(new() { Product = "gems", Price = 6, ShopPreOderId = 5 });
        Stored.GetPurchaseOderRecords().SyncToLocal();
        Restart();
        var order = Assert.Single(Stored.GetPurchaseOderRecords().ReceiptList);
        // CheckMaxCount was not given above, so the 3 is its default, which has to survive the
        // restart too.
        Assert.Equal(("gems", 6, 5ul, 3), (order.Product, order.Price, order.ShopPreOderId, order.CheckMaxCount));
        Stored.GetPurchaseOderRecords().Remove(order);
        Stored.GetPurchaseOderRecords().SyncToLocal();
        // When the last order is gone the key stays, with an empty text; a missing key would give
        // "not stored".
        Assert.Equal("", Prefs.GetText("Key_AndroidPurchaseOder", "not stored"));
    }

    [Fact]
    public void Sign_ins_by_the_device_are_counted_through_a_restart()
    {
        SdkManager.GameCenter_add_login_count();
        Restart();
        SdkManager.GameCenter_add_login_count();
        Assert.Equal(2, SdkManager.GameCenter_get_login_count());
        SdkManager.GameCenter_clear_login_count();
        Assert.Equal(0, SdkManager.GameCenter_get_login_count());
    }

    [Fact]
    public void Parts_and_switches_come_back_after_a_restart()
    {
        PlayerPrefsEncrypt.SetFloat("part", 0.1f + 0.2f);
        PlayerPrefsEncrypt.SetBool("on", true);
        Restart();
        // Neither the key nor the value may be readable in the file.
        Assert.DoesNotMatch("part|True", File.ReadAllText(Path.Combine(Folder, "prefs.json")));
        Assert.Equal(("0.3", .3f, true), (PlayerPrefsEncrypt.GetString("part"), PlayerPrefsEncrypt.GetFloat("part"), PlayerPrefsEncrypt.GetBool("on")));
    }

    [Fact]
    public void Only_mails_that_wait_for_the_player_are_kept()
    {
        foreach (var id in new[] { "a", "b", "c" }) Stored.SaveMailToLocal(Mail(id));
        var read = Mail("b");
        (read.IfReaded, read.IfRewardReceived) = (true, true);
        // The first call drops b, which is read and rewarded, and c, which the list lacks, and
        // answers true. The same call again changes nothing and answers false.
        Assert.True(Stored.SyncLocalMails([Mail("a"), read]));
        Assert.False(Stored.SyncLocalMails([Mail("a"), read]));
        Stored.GetMailFromLocal(out _, out var ids);
        Assert.Equal(["a"], ids);
        Stored.SyncLocalMails([]);
        Restart();
        // The ids are loaded anew after the restart, so the check is of what was stored and not of
        // what was in memory.
        Stored.LoadLocalMailIds();
        Stored.GetMailFromLocal(out _, out ids);
        Assert.Empty(ids);
    }

    static MailData Mail(string id) => new()
    {
        data = new() { mailId = id, mailTitle = id, effectiveAt = "2020-01-01T00:00:00Z", expireAt = "2100-01-01T00:00:00Z", rewards = [new MailReward { id = "1", count = 20 }] },
    };
}
