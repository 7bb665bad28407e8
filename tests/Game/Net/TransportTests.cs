/*
 * Checks how requests travel to a server whose next answers are set by code, and what stays in the
 * journal when they fail. Answer fills _codes and sets Way, which notes a request in _sent, takes
 * the next code and then answers, breaks or loses it. A test sends through HttpNetManager or
 * NetworkManager, steps the game until a callback or the journal says that it is done, and then
 * looks at what was sent or heard. LogInAs changes the player, and clears _sent and _codes while
 * doing so.
 */
using System.Net;
using Proto.Activity;
using Proto.Common;
using Proto.Mission;
using Proto.Shop;
using Proto.User;

namespace Brimwold.Game.Tests;

/// <summary>Requests to a server that answers as it is told.</summary>
[Collection("Game")]
public sealed class TransportTests : NetTest
{
    readonly List<(IRequest Message, string? Key)> _sent = [];
    readonly Queue<int> _codes = [];
    ulong _userId = 7;

    /// <summary>Each word is a request: a battle that ends (b), one that the player waits for (f), or one that nobody waits for (n).</summary>
    [Theory]
    [InlineData("b b b", "0 0 0", "0 0 0", 3, 0)]
    // Out of date, and without a login: nobody but the server hears of it.
    [InlineData("b b", "100 0 104 0 0", "0 0", 5, 0)]
    [InlineData("n", "100 100 100 100 0", "100", 4, 0)]
    [InlineData("n", "104 0 104", "104", 3, 0)]
    // A refusal is final, but maintenance ends.
    [InlineData("b b", "114 0", "114 0", 2, 0)]
    [InlineData("b b", "0 -13", "0 9999", 2, 1)]
    [InlineData("b f", "112", "9999 9999", 1, 1)]
    // No answer, a bad status, nothing in it, no frame.
    [InlineData("n n n n", "-1 500 204 1", "9998 9997 9996 9996", 4, 0)]
    [InlineData("b n", "204 0 204 204", "9999 0", 4, 1)]
    // Whoever is waited for is asked again.
    [InlineData("f", "-1 500 0", "0", 3, 0)]
    [InlineData("f", "-1 -1 -1", "9998", 3, 0)]
    public void Every_request_has_one_answer(string requests, string codes, string answers, int sent, int left)
    {
        // Codes are used up in the order of sending, repeats and logins included. In the row 104 0
        // 104 the request gets 104, a login takes the 0, and the repeat gets 104 again, which is
        // then the answer: three requests sent for one answer.
        Answer(codes);
        var heard = new List<int>();
        foreach (string kind in requests.Split(' '))
        {
            IRequest request = kind == "b" ? new MissionCompleteRequest() : new MissionGetInfoRequest();
            request.CommonParams = NetworkManager.GetCommonParams();
            // Only a battle goes with ifCache, so only b can be left over. Only f is forced, which
            // is why a lone f is sent three times over -1, while n gives up after one.
            HttpNetManager.Instance.SendMessage(request, answer => heard.Add(answer.Code), ifForce: kind == "f", ifCache: kind == "b");
        }
        StepUntil(() => heard.Count == requests.Split(' ').Length);
        // StepUntil stops at the expected number of answers. The extra steps let a surplus one
        // arrive, which the comparison below would then show.
        Steps(3);
        Assert.Equal(answers.Split(' ').Select(int.Parse).Order(), heard.Order());
        Assert.Equal(sent, _sent.Count);
        Assert.False(IsWaiting);

        // What is left goes first the next time, under its old key.
        Assert.Equal(left > 0, HttpNetManager.Instance.IfHaveSyncCache);
        _sent.Clear();
        Open();
        Answer("");
        HttpNetManager.Instance.TrySyncAllCache();
        StepUntil(() => !HttpNetManager.Instance.IfCacheSyncing);
        Assert.Equal(left, _sent.Count);
        Assert.All(_sent, request => Assert.NotNull(request.Key));
    }

    [Fact]
    public void Who_waits_for_the_disk_is_not_told_of_the_network()
    {
        Answer("-15");
        var tips = new List<object?>();
        QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, tip => tips.Add(tip.GetObject(0)));
        NetworkManager.RequestMissionStart(GameMode.MainMission, null, null);
        StepUntil(() => tips.Count > 0);
        Assert.Equal([ETips.Disk_Failure], tips);
    }

    /// <summary>The server has forgotten by then whether it has done it, unless it said that it could not.</summary>
    [Theory]
    [InlineData("-1 -1 -1", 0), InlineData("-15", 1), InlineData("", 1)]
    public void What_was_sent_a_month_ago_is_not_sent_again(string codes, int sent)
    {
        Device.SimulateOffline = codes == "";
        Answer(codes);
        bool heard = false;
        NetworkManager.RequestMissionStart(GameMode.MainMission, null, _ => heard = true);
        StepUntil(() => heard);
        Open();
        _sent.Clear();
        Answer("");
        Time.Clock = new HandClock { Now = DateTimeOffset.UtcNow.AddDays(RequestJournal.MostDays + 1) };
        HttpNetManager.Instance.TrySyncAllCache();
        // An entry leaves the journal by being sent or by being dropped, so the empty journal
        // alone proves nothing, and _sent tells which it was.
        StepUntil(() => !HttpNetManager.Instance.IfHaveSyncCache);
        Assert.Equal(sent, _sent.Count);
    }

    [Fact]
    public void Without_a_network_only_the_journal_remembers()
    {
        LogIn();
        Device.SimulateOffline = true;
        var tips = new List<object?>();
        QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, tip => tips.Add(tip.GetObject(0)));
        PBErrorMsg? error = null;
        NetworkManager.RequestShopBuyPower(false, null, e => error = e);
        // No step lies between the request and this check, so the failure must be told within the
        // call itself. Buying power is then over, while the start of a mission below is kept for
        // later.
        Assert.Equal((9999, true), (error!.Code, error.IsValid));
        Assert.Equal([ETips.Tips_NetError], tips);
        Assert.False(HttpNetManager.Instance.IfHaveSyncCache);
        NetworkManager.RequestMissionStart(GameMode.MainMission, null, null);
        Assert.True(HttpNetManager.Instance.IfHaveSyncCache);
    }

    [Fact]
    public void Each_account_has_its_own_journal_and_records()
    {
        Device.SimulateOffline = true;
        NetworkManager.TakeAccount("7");
        NetworkManager.RequestMissionStart(GameMode.MainMission, null, null);
        Device.SimulateOffline = false;

        // What somebody played before his first login is his.
        Assert.Equal(0, LogInAs(8, ""));
        // The login takes the 0 and the kept request the -13, which leaves it in the journal, so
        // that it goes out again under the same key at the end.
        Assert.Equal(1, LogInAs(7, "0 -13"));
        string? key = _sent[^1].Key;
        User.Info.DataTransferDone = true;
        Assert.Equal(0, LogInAs(8, ""));
        Assert.False(User.Info.DataTransferDone);
        Assert.Equal(1, LogInAs(7, ""));
        // The request was made before LogInAs gave the player his token, so the token can only
        // have been put in when it was sent.
        Assert.Equal((key, "token"), (_sent[^1].Key, _sent[^1].Message.CommonParams.AccessToken));
    }

    /// <summary>He signs in while the battle of the last one is lost on its way.</summary>
    [Fact]
    public void Nobody_gets_what_the_last_player_has_done()
    {
        LogInAs(7, "");
        _sent.Clear();
        Answer("-1");
        int heard = 0;
        HttpNetManager.Instance.SendMessage(new MissionCompleteRequest { CommonParams = NetworkManager.GetCommonParams() }, answer => heard = answer.Code, ifForce: false, ifCache: true);
        StepUntil(() => _sent.Count == 1);
        // Read while the battle is on its way, because LogInAs clears _sent.
        string? key = _sent[0].Key;
        Assert.Equal(0, LogInAs(8, ""));
        // The callback of the battle hears 9999 once the player has changed, although the battle
        // stays in the journal of player 7.
        Assert.Equal(9999, heard);
        Assert.Equal(1, LogInAs(7, ""));
        Assert.Equal(key, _sent[^1].Key);
    }

    [Fact]
    public void The_network_comes_back_and_the_journal_goes_out()
    {
        LogIn();
        NetworkManager.Init();
        Device.SimulateOffline = true;
        NetworkManager.RequestMissionStart(GameMode.MainMission, null, null);
        Steps(60);
        Device.SimulateOffline = false;
        // Nothing here calls TrySyncAllCache: after Init the game has to notice the network and
        // send by itself.
        StepUntil(() => !HttpNetManager.Instance.IfHaveSyncCache);
    }

    /// <summary>The player may look at the main screen and ask for nothing else.</summary>
    [Fact]
    public void The_disk_has_room_again_and_the_journal_goes_out()
    {
        LogInAs(7, "");
        Answer("-15");
        NetworkManager.Init();
        bool failed = false;
        NetworkManager.RequestMissionStart(GameMode.MainMission, null, _ => failed = true);
        StepUntil(() => failed);
        Assert.True(HttpNetManager.Instance.IfHaveSyncCache);
        StepUntil(() => !HttpNetManager.Instance.IfHaveSyncCache);
    }

    [Fact]
    public void No_token_is_logged_or_kept()
    {
        string token = LogIn().AccessToken;
        Device.SimulateOffline = true;
        NetworkManager.RequestMissionStart(GameMode.Daily, null, null);
        NetworkManager.RequestPayInAppPurchaseRequest("id", "receipt", "", 1, null);
        // Eight binary digits for each letter, such as 01000001 for A, so that the token can be
        // looked for in Stored at any bit and not just at whole bytes.
        string frames = string.Concat(token.Select(letter => $"{(byte)letter:b8}"));
        App.Stop();
        Assert.DoesNotContain(frames, Stored);
        Assert.DoesNotContain(Logged, entry => entry.Text.Contains(token) || entry.Text.Contains("receipt"));
    }

    [Theory]
    [InlineData(112, "OpenUI [NotificationBoard]")]
    [InlineData(105, "OpenUI [NotificationBoard]")]
    [InlineData(117, "OpenUI [NotificationBoard]")]
    [InlineData(102, "[Login] NetWorkManager.TryLogin")]
    public void Notices_of_the_server_reach_the_player(int code, string line)
    {
        LogIn();
        // Emptied after the login, so that the line looked for must come from the notice.
        Logged = [];
        Server.Switches.NotifyNext(code);
        bool failed = false, isToldMore = false;
        QevGame.Event.AddReceiver(EventType.Tips_ShowNetError, _ => isToldMore = true);
        NetworkManager.RequestHangUpReceive(null, error => failed = error is { Code: 0, Response: ErrorMsg });
        StepUntil(() => failed);
        Steps(1);
        Assert.Contains(Logged, entry => entry.Text.Contains(line));
        Assert.False(isToldMore);
    }

    [Fact]
    public void A_refused_login_leads_to_no_other()
    {
        foreach (int code in new[] { 102, 104 })
        {
            _sent.Clear();
            // After this code the queue gives 0, so a second login would succeed and show up in
            // _sent.
            Answer($"{code}");
            bool failed = false;
            NetworkManager.Login(null, _ => failed = true);
            StepUntil(() => failed);
            Steps(5);
            Assert.Single(_sent);
        }
    }

    /// <returns>How many requests followed from the journal.</returns>
    int LogInAs(ulong userId, string codes)
    {
        _userId = userId;
        NetworkManager.TakeAccount($"{userId}");
        _sent.Clear();
        Answer(codes);
        bool done = false;
        NetworkManager.Login(_ => done = true);
        StepUntil(() => done && !HttpNetManager.Instance.IfCacheSyncing);
        // The login itself is not counted, and the requests that Way answers without noting them
        // are not in _sent.
        return _sent.Count - 1;
    }

    /// <summary>Codes of the next answers, then always 0. Up to 1 and above 200 they are troubles on the way.</summary>
    void Answer(string codes)
    {
        _codes.Clear();
        foreach (string code in codes.Split(' ', StringSplitOptions.RemoveEmptyEntries)) _codes.Enqueue(int.Parse(code));
        Way = request =>
        {
            if (request.Method != HttpMethod.Put) return null;
            var message = (IRequest)Frame.Read(request.Content!.ReadAsByteArrayAsync().Result, out _)!;
            // These follow every login by themselves.
            if (message is ActivityGetListRequest or ShopGetInfoRequest or UserUpdateGuideMaskRequest) return Body(Frame.Write(PackageFactory.CreateAnswer(message)));
            // Noted before the code is looked at, so that a lost request counts as sent: the row
            // -1 500 0 has three.
            _sent.Add((message, request.Headers.TryGetValues("messageGuid", out var keys) ? keys.First() : null));
            int code = _codes.TryDequeue(out int next) ? next : 0;
            if (code == -1) throw new HttpRequestException("lost");
            if (code == 500) return new(HttpStatusCode.InternalServerError);
            // Here 204 means an empty body under status 200, not the HTTP status, and 1 means
            // three bytes that are no frame. Other codes travel inside a proper frame.
            return Body(code == 204 ? [] : code == 1 ? [1, 2, 3] : Frame.Write(AnswerTo(message, code)));
        };
    }

    static HttpResponseMessage Body(byte[] frame) => new(HttpStatusCode.OK) { Content = new ByteArrayContent(frame) };

    /// <summary>
    /// A login with 0 gets an id, a token and the records that the game goes on with. Everything
    /// else goes through CreateErrorMessage, also a battle that is answered with 0.
    /// </summary>
    IAnswer AnswerTo(IRequest request, int code) => request is UserLoginRequest && code == 0
        ? new UserLoginResponse { UserId = _userId, AccessToken = "token", UserCurrency = new(), UserLevel = new() { Level = 1 }, UserLifeValue = new(), UserMission = new() { MissionId = 1 } }
        : PackageFactory.CreateErrorMessage(request, code);
}
