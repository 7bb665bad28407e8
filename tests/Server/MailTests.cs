/*
 * Talks to the mail service over its HTTP interface, with JSON bodies, while TestPlayer makes the
 * visits that letters depend on. List and Ask carry the requests, and List asks for account 10001,
 * the first one a server gives out. What a letter brings is itself JSON text inside the answer and
 * is parsed a second time. Tests of time move the server's clock between visits.
 */
using System.Net.Http.Json;
using System.Text.Json.Nodes;
using Google.Protobuf;
using Proto.Common;

namespace Brimwold.Server.Tests;

public class MailTests
{
    [Fact]
    public void MailIsReadClaimedOnceAndDeleted()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        var mails = List(server, "en");
        Assert.Equal(["Welcome to Brimwold", "1", "2", "2026-12-30T12:00:00Z", "2027-01-29T12:00:00Z"],
            new[] { "mailTitle", "mailId", "mailType", "effectiveAt", "expireAt" }.Select(name => mails[0]![name]!.ToString()));
        Assert.Equal("欢迎来到布里姆镇", List(server, "zh-CN")[0]!["mailTitle"]!.ToString());

        var rewards = Ask(server, "POST", "mails/reward/receive", new { userId = "10001", mailIds = new[] { "2", "2", "1", "9", "3" } })!["rewards"]!.AsArray();
        // The answers keep the order of the request. The second claim of letter 2 gets 20104 for
        // already claimed, while letter 1 and the unknown letter 9 both get 20103, and a refused
        // letter does not stop letter 3 after it.
        Assert.Equal([0, 20104, 20103, 20103, 0], rewards.Select(reward => (int)reward!["code"]!));
        var changes = JsonParser.Default.Parse<CommonData>(rewards[0]!["data"]!["customRewards"]!.ToString());
        Assert.Equal((60U, 2, null), (changes.UpdateUserCurrency.UserCurrency.Diamonds, changes.Reward.Count, changes.UpdateTransId));
        Assert.Single(JsonParser.Default.Parse<CommonData>(rewards[4]!["data"]!["customRewards"]!.ToString()).Equipment);

        Ask(server, "PATCH", "mails/read", new { userId = "10001", mailId = "1", mailScope = 1 });
        Ask(server, "DELETE", "mails", new { userId = "10001", mails = new[] { "2" } });
        // Reading and claiming are kept apart: letter 1 is read but not claimed, letter 3 is
        // claimed but still unread.
        Assert.Equal([("1", true, false), ("3", false, true)], List(server, "en").Select(mail => (mail!["mailId"]!.ToString(), (bool)mail["readed"]!, (bool)mail["claimed"]!)));
    }

    [Fact]
    public void OnlyWhatHasStartedAndNotExpiredCanBeClaimed()
    {
        using var server = new TestServer { IsDebug = true };
        server.Restart();
        _ = new TestPlayer(server);
        Assert.Equal(5, List(server, "en").Count);
        int[] Claim() => [.. Ask(server, "POST", "mails/reward/receive", new { userId = "10001", mailIds = new[] { "4", "5" } })!["rewards"]!.AsArray().Select(reward => (int)reward!["code"]!)];
        // Letter 4 has expired and stays so, while letter 5 has not begun yet and can be claimed a
        // day later. Both are refused, with different codes.
        Assert.Equal([20102, 20103], Claim());
        server.Now = server.Now.AddDays(1);
        Assert.Equal([20102, 0], Claim());
    }

    /// <summary>It was put right after his first visit.</summary>
    [Fact]
    public void LettersFromAClockThatRanAheadComeNow()
    {
        using var server = new TestServer();
        var now = server.Now;
        server.Now = now.AddYears(1);
        _ = new TestPlayer(server);
        server.Now = now;
        // This second visit, with the clock back at the true time, is what moves the letters.
        // Otherwise they would begin only in a year and the claim below would fail.
        _ = new TestPlayer(server);
        Assert.Equal("2026-12-30T12:00:00Z", $"{List(server, "en")[0]!["effectiveAt"]}");
        Assert.Equal(0, (int)Ask(server, "POST", "mails/reward/receive", new { userId = "10001", mailIds = new[] { "2" } })!["rewards"]![0]!["code"]!);
    }

    /// <summary>The test begins on a Wednesday.</summary>
    [Theory]
    [InlineData(new[] { 1, 2, 3, 4 }, 0, 0)]
    [InlineData(new[] { 1, 2, 3, 4, 5, 6, 7 }, 1, 0)]
    [InlineData(new[] { 1, 2, 3, 4, 6 }, 1, 0)]
    [InlineData(new[] { 2, 5 }, 1, 0)]
    [InlineData(new[] { 4 }, 0, 1)]
    [InlineData(new[] { 5, 5, 12, 19 }, 3, 3)]
    public void GrandmaWritesOnMondaysAndWhenSomebodyWasAway(int[] visits, int mondays, int away)
    {
        using var server = new TestServer();
        _ = new TestPlayer(server);
        var start = server.Now;
        // Day 0 is the Wednesday of the first visit, so Mondays are days 5, 12 and 19. A visit on
        // Tuesday, day 6, still brings Monday's letter. From day 2 to day 5 is not yet away, from
        // day 0 to day 4 is. With 5, 5, 12, 19 the gaps are 5, 0, 7 and 7 days, which makes three
        // letters of each kind.
        foreach (int day in visits)
        {
            server.Now = start.AddDays(day);
            _ = new TestPlayer(server);
        }
        // The first three letters come with the account and are not counted here.
        var mails = List(server, "en").Skip(3).ToList();
        Assert.Equal((mondays, away), (mails.Count(mail => $"{mail!["mailTitle"]}" == "Monday from Grandma"), mails.Count(mail => $"{mail!["mailTitle"]}" == "Where have you been?")));
        Assert.Equal(mails.Count, mails.DistinctBy(mail => $"{mail!["mailId"]}").Count());
        // Each Monday in a row must bring a different text, not the same letter again.
        Assert.Equal(mondays, mails.Where(mail => $"{mail!["mailTitle"]}" == "Monday from Grandma").DistinctBy(mail => $"{mail!["mailContent"]}").Count());
    }

    [Fact]
    public void SettingsComeWithoutAnAccountAndNonsenseIsRefused()
    {
        using var server = new TestServer();
        // The settings are a string that holds JSON, hence the second parse.
        Assert.True((bool)JsonNode.Parse(Ask(server, "POST", "config", new { userId = "" })!["jsonStr"]!.ToString())!["daily_mission"]!);
        Assert.Empty(List(server, "en"));
        Assert.Null(Ask(server, "POST", "mails/nothing", new { }));
        foreach (string body in new[] { "", "{", "[1]", "3", """{"userId":"1","userId":"2"}""" }) Assert.Null(Ask(server, "POST", "mails/list", null, body));
        // Half of a surrogate pair is still valid JSON syntax, so this odd name gets an answer,
        // unlike the bodies above.
        Assert.NotNull(Ask(server, "POST", "mails/list", null, """{"userId":"\ud800"}"""));
    }

    static JsonArray List(TestServer server, string language) => Ask(server, "POST", "mails/list", new { userId = "10001", clientData = new { appLanguage = language } })!["mails"]!.AsArray();

    static JsonNode? Ask(TestServer server, string method, string path, object? body, string text = "")
    {
        // An object is sent as JSON. With null the text goes out as it is, which allows bodies
        // that are not valid JSON.
        using var request = new HttpRequestMessage(new(method), $"{BuildSettings.MailServerUrl}/api/v1/{path}") { Content = body == null ? new StringContent(text) : JsonContent.Create(body) };
        using var answer = server.Send(request);
        // Null stands for a status that is not a success, so callers that expect a refusal check
        // for null, and the others fail on their first access.
        return answer.IsSuccessStatusCode ? JsonNode.Parse(answer.Content.ReadAsStream())!["data"] : null;
    }
}
