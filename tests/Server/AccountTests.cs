/*
 * Tests the sign-in service over its sealed HTTP interface, and how the game server accepts the
 * tokens it gives out. LogIn calls Ask and expects code 0; Ask seals the request as JSON; Send
 * posts it and opens the answer with the other key pair. In the answers 0 is success, 20008 a
 * token that is not accepted and 20022 a phone that is not proven. Tests move time by setting the
 * server's Now, and those that need data to outlive a server give it the temporary folder.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Proto.User;

namespace Brimwold.Server.Tests;

public sealed class AccountTests : IDisposable
{
    /// <summary>
    /// Digits 7 to 14 are the birth date and the last character is a check character. The adult was
    /// born on the last day of 1949 and is still 76, one day before his birthday by the server's
    /// clock; the other was born in June 2009.
    /// </summary>
    const string Adult = "11010519491231002X", SeventeenYearsOld = "440524200906010018";

    /// <summary>
    /// xUnit makes a new instance for each test, so tests do not share this folder. Servers in it
    /// are closed at the end of the test method, before Dispose deletes it.
    /// </summary>
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("accounts");

    public void Dispose() => _folder.Delete(true);

    [Fact]
    public void TheComputersOwnerIsAnAdultAndKeepsHisTokenUntilHeSignsInAnew()
    {
        using var server = new TestServer();
        var first = LogIn(server, new { accountType = "traditional", socialId = "computer" });
        Assert.Equal(("1", true, 1, 4, 36), (Text(first, "userId"), (bool)first["isNewUser"]!, (int)first["validateIdentity"]!, (int)first["addictLevel"]!, (int)first["age"]!));
        string token = Text(first, "token");
        Assert.Equal(("1", token, false), LogIn(server, new { accountType = "traditional", token }) is var again ? (Text(again, "userId"), Text(again, "token"), (bool)again["isNewUser"]!) : default);

        // A token holds for the accountType it was given for and is refused with another.
        Assert.Equal(20008, Code(Ask(server, "user/login", new { accountType = "phone", token })));
        // Signing in by socialId gives a new token and ends the old one, while signing in by
        // token, as above, keeps it.
        string next = Text(LogIn(server, new { accountType = "traditional", socialId = "computer" }), "token");
        Assert.Equal(20008, Code(Ask(server, "user/login", new { accountType = "traditional", token })));
        server.Now = server.Now.AddDays(181);
        Assert.Equal(20008, Code(Ask(server, "user/login", new { accountType = "traditional", token = next })));
    }

    [Fact]
    public void ThePhoneIsProvenByACodeOrByAMessage()
    {
        using var server = new TestServer();
        const string phone = "13800005678";
        object Enter(string captcha) => new { accountType = "phone", phone, captcha };
        // Uses up the five codes that may be asked for; the sixth request below depends on that.
        for (int left = 4; left >= 0; left--) Assert.Equal(left, (int)Ask(server, "user/captcha", new { phone })!["data"]!["remaining"]!);
        Assert.Equal(20022, Code(Ask(server, "user/login", Enter("none"))));
        Assert.Equal("138****5678", Text(LogIn(server, Enter(server.Codes[^1])), "phone"));
        // A code works once, so the one that has just signed him in is refused.
        Assert.Equal(20022, Code(Ask(server, "user/login", Enter(server.Codes[^1]))));

        var answer = Ask(server, "user/captcha", new { phone })!;
        string text = Text(answer["data"]!, "captcha");
        // The sixth request sends no code, so Codes stays at five. It returns a text instead,
        // which proves the phone only after it has arrived as a message: the same login fails
        // before the post to /messages and succeeds after it.
        Assert.Equal((20021, 5), (Code(answer), server.Codes.Count));
        Assert.Equal(20022, Code(Ask(server, "user/login", Enter(text))));
        using var message = new HttpRequestMessage(HttpMethod.Post, BuildSettings.AccountServerUrl + "/messages") { Content = new StringContent(text) };
        Assert.True(server.Send(message).IsSuccessStatusCode);
        string token = Text(LogIn(server, Enter(text)), "token");

        // Nobody knows next year which number he has made up.
        server.Now = server.Now.AddYears(1);
        // This token outlives the 181 days that end the one of the computer's account.
        Assert.Equal("1", Text(LogIn(server, new { accountType = "phone", token }), "userId"));
    }

    [Fact]
    public void AnAdultStaysOneWhenTheClockIsWrong()
    {
        using var server = new TestServer { Now = new(1970, 1, 2, 0, 0, 0, TimeSpan.Zero) };
        Assert.Equal(4, (int)LogIn(server, new { accountType = "traditional", socialId = "computer" })["addictLevel"]!);
    }

    /// <summary>A tour that is played with the data of somebody.</summary>
    [Fact]
    public void TheReadyAccountTakesNobodysPlace()
    {
        string token;
        using (var server = new TestServer(_folder.FullName)) token = Text(LogIn(server, new { accountType = "traditional", socialId = "computer" }), "token");
        // Runs a server in the same folder whose ready account is given the very token that user 1
        // holds. Afterwards the token must still lead to user 1.
        new LocalServer(new() { Folder = _folder.FullName, ReadyToken = token }).Dispose();
        using var again = new TestServer(_folder.FullName);
        Assert.Equal("1", Text(LogIn(again, new { accountType = "traditional", token }), "userId"));
    }

    /// <summary>Also whoever came before there was a key, and after one of its files was damaged.</summary>
    [Fact]
    public void ThePhoneIsFoundAgainButItsDigestTellsNothing()
    {
        const string phone = "13800005678";
        object Enter(TestServer server)
        {
            Ask(server, "user/captcha", new { phone });
            return new { accountType = "phone", phone, captcha = server.Codes[^1] };
        }
        using (var server = new TestServer(_folder.FullName)) LogIn(server, Enter(server));
        string file = Path.Combine(_folder.FullName, "server.db");
        // Turns the stored member back into one from before the key: his OutsideId becomes the
        // plain digest of the phone.
        using (var database = new Database(new() { Folder = _folder.FullName }))
        {
            var member = database.Members.Single(member => member.Phone != "");
            (member.OutsideId, member.IsKeyed) = (Members.Digest(phone), false);
            database.Save(member);
        }
        // Puts the plain digest in two more places: a file that looks set aside after damage, and
        // free pages of the database, since with secure_delete off the content of a dropped table
        // is not overwritten.
        File.Copy(file, file + ".damaged-1");
        using (var first = DatabaseFile.Connect(file)) DatabaseFile.Execute(first, "PRAGMA secure_delete = OFF; CREATE TABLE old AS SELECT * FROM member; DROP TABLE old");
        // Each round spoils one key file, the copy first. The phone must still lead to the same
        // member, and afterwards no file in the folder may contain the plain digest.
        foreach (string key in new[] { "server.copy.key", "server.key" })
        {
            File.WriteAllText(Path.Combine(_folder.FullName, key), "noise");
            using (var server = new TestServer(_folder.FullName)) Assert.False((bool)LogIn(server, Enter(server))["isNewUser"]!);
            Assert.All(_folder.GetFiles(), file => Assert.DoesNotContain(Members.Digest(phone), File.ReadAllText(file.FullName)));
        }
    }

    [Fact]
    public void TheIdentityNumberTellsTheAge()
    {
        using var server = new TestServer();
        JsonNode Enter(string phone)
        {
            Ask(server, "user/captcha", new { phone });
            return LogIn(server, new { accountType = "phone", phone, captcha = server.Codes[^1] });
        }
        string Sign(string phone) => Text(Enter(phone), "token");
        JsonNode Check(string token, string idCardNumber, string idCardName = "张三") => Ask(server, "user/idcard/validate", new { token, idCardName, idCardNumber })!;
        string token = Sign("a");
        // In turn: nothing, a wrong check character, month 13, only 16 characters, and the old
        // form of 15 digits with month 13.
        foreach (string wrong in new[] { "", "110105194912310021", "11010519491331002X", "1101051949123100", "123456991301123" }) Assert.Equal(20010, Code(Check(token, wrong)));
        Assert.Equal((20010, 20008), (Code(Check(token, Adult, "")), Code(Check("none", Adult))));
        Assert.Equal((0, 76, 4), Check(token, Adult) is var adult ? (Code(adult), (int)adult["data"]!["age"]!, (int)adult["data"]!["addictLevel"]!) : default);
        // A number belongs to one member: a has it, so b is refused and still shows
        // validateIdentity 0 and level 0 when he signs in below.
        Assert.Equal(20006, Code(Check(Sign("b"), Adult)));
        Assert.Equal((17, 3), Check(Sign("c"), SeventeenYearsOld)["data"] is { } young ? ((int)young["age"]!, (int)young["addictLevel"]!) : default);
        Assert.Equal((0, 0), Enter("b") is var unknown ? ((int)unknown["validateIdentity"]!, (int)unknown["addictLevel"]!) : default);
        // This b is not the member with phone b, who has level 0: it gets level 4 without giving
        // an identity number.
        Assert.Equal(4, (int)LogIn(server, new { accountType = "qq", accessToken = "b" })["addictLevel"]!);
    }

    [Fact]
    public void PlayCountsOnceAndBeginsAnewEachDay()
    {
        using var server = new TestServer();
        string token = Text(LogIn(server, new { accountType = "traditional", socialId = "computer" }), "token");
        (int, int) Played() => LogIn(server, new { accountType = "traditional", token }) is var data ? ((int)data["totalOnlineTime"]!, (int)data["todayOnlineTime"]!) : default;
        void Tell(params (string, string)[] stretches) =>
            Assert.Equal(0, Code(Ask(server, "user/heartbeat", new { token, activeTimeSegments = stretches.Select(stretch => new { startAt = stretch.Item1, endAt = stretch.Item2 }) })));
        Tell(("2026-12-29T23:59:00.000Z", "2026-12-30T00:01:00.000Z"), ("2026-12-30T11:00:00.000Z", "2026-12-30T11:10:00.000Z"), ("nonsense", ""));
        // The stretches last 120 and 600 seconds, 720 together. Only 60 seconds of the first lie
        // after midnight, so today has 660. The unreadable one adds nothing and does not spoil the
        // others.
        Assert.Equal((720, 660), Played());
        Tell(("2026-12-30T11:05:00.000Z", "2026-12-30T11:11:00.000Z"), ("2026-12-30T11:50:00.000Z", "2026-12-31T11:50:00.000Z"));
        // Up to 11:10 the first stretch was counted before, so it adds 60 seconds. The second is
        // cut at the server's clock, which shows noon, and adds 600. That makes 720 + 660 = 1380
        // in total and 660 + 660 = 1320 today.
        Assert.Equal((1380, 1320), Played());
        server.Now = server.Now.AddDays(1);
        Assert.Equal((1380, 0), Played());
    }

    [Fact]
    public void TheGameKnowsWhoeverHasSignedInAndForgetsHimWithHisAccount()
    {
        using var server = new TestServer(_folder.FullName);
        var guest = new TestPlayer(server, device: "shared");
        string token = Text(LogIn(server, new { accountType = "traditional", socialId = "computer" }), "token");
        UserLoginResponse Enter(string verification) => (UserLoginResponse)guest.Send(new UserLoginRequest { ChannelId = 10, Verification = verification });
        Assert.Equal((10002UL, true), Enter(token) is var login ? (login.UserId, login.IsNewUser) : default);
        // An empty verification leads to the guest of the device, 10001, but an unknown one is
        // refused and does not fall back to him.
        Assert.Equal((10002UL, 10001UL, Server.Code.Login), (Enter(token).UserId, Enter("").UserId, Enter("none").Code));

        // Whoever missed the answer asks again.
        for (int i = 0; i < 2; i++) Assert.Equal(0, Code(Ask(server, "user/clear", new { token })));
        Assert.Equal((20008, Server.Code.Login), (Code(Ask(server, "user/login", new { accountType = "traditional", token })), Enter(token).Code));
        // Nobody gets his number: his device may still keep something under it.
        server.Restart();
        // What is left of a deleted account must not be taken for damage when the file is opened
        // again.
        Assert.Empty(server.Damages);
        var next = LogIn(server, new { accountType = "traditional", socialId = "computer" });
        Assert.Equal(("2", 10003UL, true), Enter(Text(next, "token")) is var other ? (Text(next, "userId"), other.UserId, other.IsNewUser) : default);
    }

    [Fact]
    public void WhatIsNotSealedForTheServiceIsRefused()
    {
        using var server = new TestServer();
        // In turn: no bytes, JSON without a seal, 64 bytes that are no seal, a sealed array, an
        // object with the same key twice, and a seal made with the key for answers.
        foreach (var body in new[] { [], "{}"u8.ToArray(), new byte[64], SealedText.Seal("[]", BuildSettings.AccountRequestPublicKey), SealedText.Seal("""{"token":"","token":""}""", BuildSettings.AccountRequestPublicKey), SealedText.Seal("{}", BuildSettings.AccountAnswerPublicKey) })
            Assert.Null(Send(server, "user/login", body));
        // This seal opens, but the escape is half of a surrogate pair and so no valid text. It is
        // answered with a code, not with a failed status.
        Assert.Equal(20001, Code(Send(server, "user/login", SealedText.Seal("""{"accountType":"\ud800"}""", BuildSettings.AccountRequestPublicKey))));
        Assert.Equal((20001, 20022, 20001), (Code(Ask(server, "user/login", new { })), Code(Ask(server, "user/login", new { accountType = "phone", phone = 3 })), Code(Ask(server, "user/data", new { }))));
    }

    static JsonNode LogIn(TestServer server, object request)
    {
        var answer = Ask(server, "user/login", request)!;
        Assert.Equal(0, Code(answer));
        return answer["data"]!;
    }

    static JsonNode? Ask(TestServer server, string path, object request) => Send(server, path, SealedText.Seal(JsonSerializer.Serialize(request), BuildSettings.AccountRequestPublicKey));

    /// <summary>
    /// Null stands for a failed status, so that a test can tell a refused body from an answer with
    /// an error code.
    /// </summary>
    static JsonNode? Send(TestServer server, string path, byte[] body)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{BuildSettings.AccountServerUrl}/api/v1/{path}") { Content = new ByteArrayContent(body) };
        using var answer = server.Send(request);
        using var bytes = new MemoryStream();
        answer.Content.ReadAsStream().CopyTo(bytes);
        return answer.IsSuccessStatusCode ? JsonNode.Parse(SealedText.Open(bytes.ToArray(), BuildSettings.AccountAnswerPrivateKey)) : null;
    }

    static int Code(JsonNode? answer) => (int)answer!["code"]!;
    /// <summary>
    /// ToString gives a string without its quotes and works for numbers too, so callers need not
    /// know which of them the service sent.
    /// </summary>
    static string Text(JsonNode node, string name) => node[name]!.ToString();
}
