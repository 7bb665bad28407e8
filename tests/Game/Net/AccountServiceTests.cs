using System.Net;
using System.Text.Json.Nodes;
using Quarn.CNUser;
using Quarn.CNUser.Net;

namespace Brimwold.Game.Tests;

/// <summary>What the game says to the account service, and how it takes whatever comes back.</summary>
[Collection("Game")]
public sealed class AccountServiceTests : NetTest
{
    const string Login = "user/login";

    static readonly UserAccount Player = new() { AccessToken = "T", UID = "7", RealName = "张三", IdCard = "11010519491231002X" };

    [Fact]
    public void EachRequestSaysWhatTheServiceWants()
    {
        (Action<Action<Response>, Action<string>> Ask, string Said)[] all =
        [
            ((done, error) => QuarnUserClient.LoginPhoneChannel("138", "1234", done, error), "user/login time accountType=phone captcha=1234 phone=138 user={}"),
            ((done, error) => QuarnUserClient.LoginAppleId("U", "T", JsonNode.Parse("""{"email":"a@b","givenName":3}"""), "", done, error), """user/login time accountType=appleid appleUserId=U identityToken=T user={"email":"a@b"}"""),
            ((done, error) => QuarnUserClient.LoginAppleId("U", "T", null, "N", done, error), "user/login time accountType=appleid socialId=N user={}"),
            ((done, error) => QuarnUserClient.LoginQQChannel("T", done, error), "user/login time accessToken=T accountType=qq user={}"),
            ((done, error) => QuarnUserClient.LoginWithToken("qq", "T", done, error), "user/login time accountType=qq token=T user={}"),
            ((done, error) => QuarnUserClient.LoginOAuthChannel("chat", "C", null, done, error), "user/login time accountType=chat thirdpartyCode=C user={}"),
            ((done, error) => QuarnUserClient.LoginOAuthChannel("traditional", null, "O", done, error), "user/login time accountType=traditional openid=O socialId=O user={}"),
            ((done, error) => QuarnUserClient.LoginWechat("C", "O", done, error), "user/login time accountType=chat thirdpartyCode=C user={}"),
            ((done, error) => QuarnUserClient.LoginTapTap("C", "T", done, error), "user/login accountType=taptap socialId=C token=T user={}"),
            ((done, error) => QuarnUserClient.LoginGameCenter("P", "G", "M", done, error), "user/login accountType=gc gcGameId=G gcTeamId=M socialId=P user={}"),
            ((done, error) => QuarnUserClient.AutoRegister("S", "qq", "T", done, error), "user/register accountType=qq socialId=S token=T"),
            ((done, error) => QuarnUserClient.ValidateIdentity(Player, done, error), "user/idcard/validate idCardName=张三 idCardNumber=11010519491231002X token=T"),
            ((done, error) => QuarnUserClient.RequestSmsCode("138", done, error), "user/captcha time accountType=phone phone=138"),
            ((done, error) => QuarnUserClient.validateSmsCode(Player, "1234", done, error), "validateSmsCode time smsCode=1234 smsType=1 token=T"),
            ((done, error) => QuarnUserClient.UpdateUserOnlineData(Player, [new("A", "B")], done, error), """user/heartbeat time activeTimeSegments=[{"startAt":"A","endAt":"B"}] token=T"""),
            ((done, error) => QuarnUserClient.GetIAPRecords(done, error, Player), "user/payment gameUserId=0 token=T"),
            ((done, error) => QuarnUserClient.TempPurchase(Player, "O", "G", done, error), "iap/verify/receipt productId=G socialId=7 token=T transId=O"),
            ((done, error) => QuarnUserClient.RefreshDataToken(Player, done, error), $"osssts time deviceId={QuarnUserClient.DeviceId} socialId=7 token=T"),
            ((done, error) => QuarnUserClient.DataDownload(Player, done, error), "user/data token=T"),
            ((done, error) => QuarnUserClient.DataUpload(Player, "D", done, error), "user/sync token=T userData=D"),
            ((done, error) => QuarnUserClient.RequestUnregistAccount("T", "qq", null, done, error), "user/clear time accountType=qq token=T"),
            ((done, _) =>
            {
                QuarnUserClient.Logout(null);
                QuarnUserClient.Logout(new());
                QuarnUserClient.Logout(Player);
                done(new());
            }, "logout token=T"),
        ];
        var said = new List<string>();
        Way = request =>
        {
            lock (said) said.Add(Read(request));
            return null;
        };
        int answers = 0;
        foreach (var (ask, _) in all) ask(_ => answers++, error => Assert.Fail(error));
        StepUntil(() => answers == all.Length && said.Count == all.Length);
        Assert.Equal(all.Select(one => one.Said), said);
    }

    [Theory]
    [InlineData("""{"code":0,"data":{"userId":"7"}}""", 0), InlineData("""{"code":20008}""", 20008), InlineData("""{"code":30001,"data":{}}""", 30001)]
    [InlineData("", null), InlineData("<html>", null), InlineData("null", null), InlineData("""{"code":"busy"}""", null)]
    [InlineData("unsealed", null), InlineData("lost", null), InlineData("502", null)]
    public void WhateverComesBackIsHeardOnceAndTheNextOneIsServed(string answer, int? code)
    {
        if (answer == "lost") Server.Switches.LoseNext();
        else if (answer is "unsealed" or "502")
            Way = _ =>
            {
                Way = _ => null;
                return new(answer == "502" ? HttpStatusCode.BadGateway : HttpStatusCode.OK) { Content = new ByteArrayContent(new byte[80]) };
            };
        else Server.Switches.AnswerNext(Login, answer);
        var heard = new List<string>();
        void Ask() => QuarnUserClient.LoginWithToken("qq", "none", response => heard.Add($"{response.code}"), error => heard.Add(error == "" ? "no reason" : "failed"));
        Ask();
        Ask();
        StepUntil(() => heard.Count == 2);
        Assert.Equal([code == null ? "failed" : $"{code}", "20008"], heard);
    }

    [Fact]
    public void WhoeverFailsOverHisAnswerHearsThatToo()
    {
        var heard = new List<string>();
        QuarnUserClient.LoginWithToken("qq", "none", _ => throw new InvalidOperationException("oops"), heard.Add);
        QuarnUserClient.LoginOAuthChannel("", "C", "O", _ => heard.Add("answered"), heard.Add);
        QuarnUserClient.LoginOAuthChannel("qq", "", "", _ => heard.Add("answered"), heard.Add);
        StepUntil(() => heard.Count == 3);
        Assert.Equal(["channelName is null!", "--- not implementException channel=qq", "the answer cannot be used"], heard);
    }

    [Fact]
    public void EachWaitsForTheOneBefore()
    {
        int asked = 0;
        Way = _ =>
        {
            Interlocked.Increment(ref asked);
            return null;
        };
        Server.Switches.Delay = TimeSpan.FromMilliseconds(100);
        var heard = new List<int>();
        for (int i = 0; i < 3; i++)
        {
            int number = i;
            QuarnUserClient.LoginWithToken("qq", "none", _ => heard.Add(number + 10 * Volatile.Read(ref asked)), Assert.Fail);
        }
        StepUntil(() => heard.Count == 3);
        // The next one is on its way when an answer is read.
        Assert.Equal([20, 31, 32], heard);
    }

    static string Read(HttpRequestMessage request)
    {
        var said = JsonNode.Parse(SealedText.Open(request.Content!.ReadAsByteArrayAsync().Result, BuildSettings.AccountRequestPrivateKey))!.AsObject();
        Assert.True(said.Remove("clientData", out var device));
        Assert.Equal((QuarnUserClient.DeviceId, 2), ((string)device!["deviceId"]!, (int)device["os"]!));
        string time = (long)said["timestamp"]! == 0 ? "" : " time";
        said.Remove("timestamp");
        return request.RequestUri!.AbsolutePath["/api/v1/".Length..] + time + string.Concat(said.OrderBy(one => one.Key, StringComparer.Ordinal).Select(one => $" {one.Key}={Text(one.Value!)}"));
    }

    static string Text(JsonNode value) => value is JsonValue ? value.ToString() : value.ToJsonString(Json.Format);
}
