/*
 * Checks the mailbox: listing letters, claiming presents, and what happens when an answer is
 * outdated, torn or missing. LogIn and StepUntil drive the game until the letters are there; Way
 * looks at a request and returns an answer of its own, or null to let the usual one through.
 * CallReceiveReward claims a present and hands its contents to a callback, and RewardReceived then
 * takes the letter out of the list.
 */
using System.Text.Json.Nodes;
using Proto.Common;
using Quarn.Mail;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class MailTests : NetTest
{
    static QuarnMailManager Box => QuarnMailManager.Instance;

    [Fact]
    public void A_present_is_taken_once_and_its_letter_goes()
    {
        LogIn();
        StepUntil(() => Box.GetRedDotCount() == 3);
        Assert.Equal([MailType.eRewardMail, MailType.eRewardMail, MailType.eNormalMail], Box.mailList.Select(mail => mail.mailType));
        var letter = Box.mailList[^1];
        // Reading takes away the letter's red dot but leaves the letter in the list.
        Box.MarkReaded(letter);
        Assert.Equal((2, 3), (Box.GetRedDotCount(), Box.mailList.Count));

        var present = Box.mailList[0];
        CommonData? changes = null;
        Box.CallReceiveReward(present.mailId, answer => changes = answer);
        // Until then nobody begins a battle, which it would cover.
        Assert.True(QevGame.UI.TryGetUI(WindowID.NetDoing, out _));
        StepUntil(() => changes != null);
        Assert.False(QevGame.UI.TryGetUI(WindowID.NetDoing, out _));
        // The letter has its ids as text and its counts as ulong, the answer has numbers, hence
        // the conversion.
        Assert.Equal(present.rewards!.Select(reward => (reward.id, reward.count)), changes!.Reward.Select(reward => ($"{reward.ConfigId}", (ulong)reward.Count)));
        Box.RewardReceived(present);
        Assert.DoesNotContain(present, Box.mailList);

        Box.RequestMailList();
        // Two letters are left at this point; the new list brings one, so the letter that was read
        // is gone too.
        StepUntil(() => Box.mailList.Count == 1);
        Assert.Equal(1, Box.GetRedDotCount());
    }

    /// <summary>Its letter may have been opened again, and a list been on its way.</summary>
    [Fact]
    public void A_present_that_was_taken_is_not_offered_again()
    {
        LogIn();
        StepUntil(() => Box.GetRedDotCount() == 3);
        var present = Box.mailList[0];
        // A list from before the claim. It names just the taken present, valid from 2000 to 2999,
        // so its dates cannot be the reason why it is missing later. Three braces mark the
        // inserted id, because the JSON itself has two in a row.
        string old = $$$"""{"code": 0, "data": {"mails": [{"mailId": "{{{present.mailId}}}", "mailType": 1, "mailTitle": "a", "effectiveAt": "2000-01-01T00:00:00Z", "expireAt": "2999-01-01T00:00:00Z"}]}}""";
        Box.CallReceiveReward(present.mailId, _ => Box.RewardReceived(present));
        StepUntil(() => Box.mailList.Count == 2);
        int claims = 0, lists = 0;
        Way = request =>
        {
            string path = request.RequestUri!.AbsolutePath;
            if (path.EndsWith("/receive")) claims++;
            if (!path.EndsWith("/list")) return null;
            lists++;
            return new() { Content = new StringContent(old) };
        };
        // The present is already taken, so no request may go out; the 60 steps below give a late
        // one time to show up in claims.
        Box.CallReceiveReward(present.mailId, static _ => { });
        Box.RequestMailList();
        StepUntil(() => lists > 0);
        Steps(60);
        Assert.Equal((0, 0), (claims, Box.mailList.Count));
    }

    [Fact]
    public void Letters_speak_the_language_that_is_chosen()
    {
        Box.Init();
        LogIn();
        StepUntil(() => Box.GetRedDotCount() == 3);
        string title = Box.mailList[0].mailTitle;
        LanguageManager.Instance.SetLanguage(LanguageType.German);
        // The wait is the check. It reads the first letter each time, so the list must not be
        // empty while the new one is on its way.
        StepUntil(() => Box.mailList[0].mailTitle != title);
    }

    /// <summary>The makers' own channels are one for the mails; their settings differ by the store.</summary>
    [Fact]
    public void The_service_hears_from_which_channel_or_store_the_game_came()
    {
        var asked = new Dictionary<string, int>();
        Way = request =>
        {
            if (request.Content is not { } body || !request.RequestUri!.AbsolutePath.StartsWith("/api/v1/")) return null;
            using var reader = new StreamReader(body.ReadAsStream());
            // Kept by path, so a repeated request does not raise the count, and waiting for 2
            // needs both services.
            asked[request.RequestUri.AbsolutePath] = (int)JsonNode.Parse(reader.ReadToEnd())!["clientData"]!["channelId"]!;
            return null;
        };
        LogIn();
        QuarnCloudConfigManager.RequestCloudConfig();
        StepUntil(() => asked.Count == 2);
        Assert.Equal(((int)EnumPlatformType.CHANNEL_OFFICAL, SdkRelay.Instance.GetOfficalStoreId()), (asked["/api/v1/mails/list"], asked["/api/v1/config"]));
    }

    /// <summary>The letter must not be thrown away then.</summary>
    [Fact]
    public void A_present_that_cannot_be_read_is_asked_for_again()
    {
        LogIn();
        StepUntil(() => Box.GetRedDotCount() == 3);
        string id = Box.mailList[0].mailId;
        int claims = 0, lists = 0;
        QevGame.Event.AddReceiver(EventType.MainMail_Update, _ => lists++);
        Way = request =>
        {
            // For other requests || stops before ++claims, so claims alone are counted. The first
            // gets the torn answer, later ones the usual one.
            if (!request.RequestUri!.AbsolutePath.EndsWith("/receive") || ++claims > 1) return null;
            // customRewards is JSON inside a string. The outer answer is valid and the inner part
            // breaks off, so the failure comes when the contents are read.
            return new() { Content = new StringContent("""{"code": 0, "data": {"rewards": [{"code": 0, "data": {"customRewards": "{torn"}}]}}""") };
        };
        CommonData? changes = null;
        // The second call comes while the first is under way and must send nothing, so claims
        // stays 1.
        for (int i = 0; i < 2; i++) Box.CallReceiveReward(id, answer => changes = answer);
        // One because of the failure, one with the login that follows it.
        StepUntil(() => lists == 2);
        Assert.Equal((1, null, 3), (claims, changes, Box.mailList.Count));
        // The failed claim has not used up the letter: this one gets the usual answer, and the
        // cache marks it as claimed.
        Box.CallReceiveReward(id, answer => changes = answer);
        StepUntil(() => changes != null);
        Assert.True(MailManager.GetMailDataFromCache(id)!.claimed);
    }

    /// <summary>The screen is covered while he waits.</summary>
    [Fact]
    public void Whoever_waits_for_a_present_in_vain_is_told_and_goes_on()
    {
        LogIn();
        StepUntil(() => Box.GetRedDotCount() == 3);
        Way = static request => request.RequestUri!.AbsolutePath.EndsWith("/receive") ? throw new HttpRequestException("lost") : null;
        var tips = new List<object?>();
        // Added before the claim, so the tip cannot be missed; exactly one is expected.
        QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, tip => tips.Add(tip.GetObject(0)));
        Box.CallReceiveReward(Box.mailList[0].mailId, static _ => { });
        Assert.True(IsWaiting);
        StepUntil(() => !IsWaiting);
        Assert.Equal([ETips.Tips_NetError], tips);
    }

    [Fact]
    public void A_present_arrives_however_the_service_writes_its_names()
    {
        LogIn();
        StepUntil(() => Box.GetRedDotCount() == 3);
        // The names inside the string begin with capitals and UpdateTransId is null; the reward
        // must still come out as 20 of id 1.
        Way = request => !request.RequestUri!.AbsolutePath.EndsWith("/receive") ? null : new()
        {
            Content = new StringContent("""{"code": 0, "data": {"rewards": [{"code": 0, "data": {"customRewards": "{\"Reward\":[{\"ConfigId\":1,\"Count\":20}],\"UpdateTransId\":null}"}}]}}"""),
        };
        CommonData? changes = null;
        Box.CallReceiveReward(Box.mailList[0].mailId, answer => changes = answer);
        StepUntil(() => changes != null);
        Assert.Equal([(1u, 20u)], changes!.Reward.Select(reward => (reward.ConfigId, reward.Count)));
    }

    [Fact]
    public void A_present_is_not_put_into_the_bag_of_somebody_else()
    {
        LogIn();
        StepUntil(() => Box.GetRedDotCount() == 3);
        CommonData? changes = null;
        Box.CallReceiveReward(Box.mailList[0].mailId, answer => changes = answer);
        // Changed after the claim and before a step can bring its answer. The letter is still
        // marked as claimed, but the callback must not run for the other account.
        User.Account.UserId++;
        StepUntil(() => MailManager.GetMailDataFromCache(Box.mailList[0].mailId)!.claimed);
        Steps(5);
        Assert.Null(changes);
    }

    [Fact]
    public void The_list_tells_the_day_as_the_service_writes_it()
    {
        GameTemplates.Register();
        var cell = Assets.Load<Template>("UI/Common/EventsMail")!.Create().Get<MailCellCtrl>()!;
        // The start has no time zone, and the cell must show its date just as it is written.
        cell.SetData(new() { data = new() { effectiveAt = "2025-05-01T12:00:00", expireAt = "2100-01-01T00:00:00Z" } });
        Assert.Equal("2025-05-01", cell.BeginTime.Value);
    }
}
