/*
 * Checks the account client from both ends: what it sends for each kind of request, and which
 * callback hears the result when the answer is good, refused, broken or lost. Requests run one
 * after another, so a failed one must still let the next go. The tests steer the server through
 * Server.Switches, or step in before it through Way, where null lets the request pass.
 */
using System.Net;
using System.Text.Json.Nodes;
using Quarn.CNUser.Net;

namespace Brimwold.Game.Tests;

/// <summary>What the game says to the account service, and how it takes whatever comes back.</summary>
[Collection("Game")]
public sealed class AccountServiceTests : AccountTest
{
    const string Login = "user/login";

    [Fact]
    public void EachRequestSaysWhatTheServiceWants()
    {
        // Each pair holds a request and its expected text: the path, then the fields by name, with
        // time told without its value. Null or empty optional values are left out, givenName, a
        // number here, is dropped, and traditional sends its openid as socialId too.
        Ask(
        [
            ((done, error) => QuarnUserClient.LoginPhoneChannel("138", "1234", done, error), "user/login time accountType=phone captcha=1234 phone=138 user={}"),
            ((done, error) => QuarnUserClient.LoginAppleId("U", "T", JsonNode.Parse("""{"email":"a@b","givenName":3}"""), "", done, error), """user/login time accountType=appleid appleUserId=U identityToken=T user={"email":"a@b"}"""),
            ((done, error) => QuarnUserClient.LoginAppleId("U", "T", null, "N", done, error), "user/login time accountType=appleid socialId=N user={}"),
            ((done, error) => QuarnUserClient.LoginQQChannel("T", done, error), "user/login time accessToken=T accountType=qq user={}"),
            ((done, error) => QuarnUserClient.LoginWithToken("qq", "T", done, error), "user/login time accountType=qq token=T user={}"),
            ((done, error) => QuarnUserClient.LoginOAuthChannel("chat", "C", null, done, error), "user/login time accountType=chat thirdpartyCode=C user={}"),
            ((done, error) => QuarnUserClient.LoginOAuthChannel("traditional", null, "O", done, error), "user/login time accountType=traditional openid=O socialId=O user={}"),
            ((done, error) => QuarnUserClient.ValidateIdentity(Player, done, error), "user/idcard/validate idCardName=张三 idCardNumber=11010519491231002X token=T"),
            ((done, error) => QuarnUserClient.RequestSmsCode("138", done, error), "user/captcha time accountType=phone phone=138"),
            ((done, error) => QuarnUserClient.UpdateUserOnlineData(Player, [new("A", "B")], done, error), """user/heartbeat time activeTimeSegments=[{"startAt":"A","endAt":"B"}] token=T"""),
            ((done, error) => QuarnUserClient.RequestUnregistAccount("T", "qq", null, done, error), "user/clear time accountType=qq token=T"),
        ]);
    }

    /// <summary>
    /// A code that can be read goes to the answer callback, refusals too; null means that the error
    /// callback is expected.
    /// </summary>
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
                // Way takes itself out again, so only the first request is spoiled.
                Way = _ => null;
                return new(answer == "502" ? HttpStatusCode.BadGateway : HttpStatusCode.OK) { Content = new ByteArrayContent(new byte[80]) };
            };
        else Server.Switches.AnswerNext(Login, answer);
        var heard = new List<string>();
        // Hides the inherited Ask. An empty error text would show as "no reason" and fail the
        // test.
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
        // These two are turned down without waiting for the server, so they are heard before the
        // first, whose own exception comes back as an error.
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
            // A for loop has one i for all its closures; without the copy each would see 3.
            int number = i;
            // Notes the request and how many had been sent when its answer came: 20 is request 0
            // after two were sent. Sent all at once, the first would tell 30.
            QuarnUserClient.LoginWithToken("qq", "none", _ => heard.Add(number + 10 * Volatile.Read(ref asked)), Assert.Fail);
        }
        StepUntil(() => heard.Count == 3);
        // The next one is on its way when an answer is read.
        Assert.Equal([20, 31, 32], heard);
    }
}
