/*
 * Runs the three request kinds and the manager against Server, a handler that answers for
 * tool.test within the process. Start builds a request and ties it to the shared manager and to
 * Hear, which turns each success or error into one line of _heard. Requests finish while the game
 * is stepped, so tests call StepUntil or Steps before they look. Server plays the other side: its
 * fields set the answer, and Asked, Who and Data keep what arrived.
 */
using System.Net;
using System.Text;
using Quarn.Tool;
using Quarn.Tool.Http;
using Quarn.Tool.Http.Tool;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class HttpManagerTests : GameTest
{
    const string Address = "http://tool.test/a";

    readonly Server _server = new();
    readonly Web _web;
    readonly List<string> _heard = [];

    public HttpManagerTests()
    {
        HttpHosts.Serve("tool.test", _server);
        _web = Web.Instance;
    }

    /// <summary>
    /// The code comes from the body if it holds one other than zero (500 with 20103 gives 20103),
    /// otherwise from the HTTP status (404 with code 0 gives 404). An answer that cannot be read
    /// gives 4 even with status 200. Status 0 and -1 make Server throw: a lost connection gives 4,
    /// a timeout 6.
    /// </summary>
    [Theory]
    [InlineData(200, """{"name":"Ada"}""", "Ada 0")]
    [InlineData(200, "", "error 4 DeserializeObject fail.")]
    [InlineData(200, "<html>", "error 4 DeserializeObject fail.")]
    [InlineData(500, """{"code":20103,"message":"no"}""", "error 20103 Http error .StatusCode = 500")]
    [InlineData(404, """{"code":0}""", "error 404 Http error .StatusCode = 404")]
    [InlineData(0, "", "error 4 Request Finished with Error! gone")]
    [InlineData(-1, "", "error 6 Connecting to the server is timed out")]
    public void Every_end_is_told_once(int status, string answer, string expected)
    {
        (_server.Status, _server.Answer) = (status, answer);
        foreach (var kind in new[] { "lib", "shared", "web" })
        {
            _heard.Clear();
            Start(kind, HTTPMethodType.POST, new Person { name = "Bo" }).StartSend();
            StepUntil(() => _heard.Count > 0);
            // Leaves time for a second callback to show up, which Assert.Single would then catch.
            Steps(3);
            // Codes and texts are compared for the lib kind alone; for the other two only the
            // first word counts, "Ada" or "error".
            if (kind == "lib") Assert.Equal(expected, Assert.Single(_heard));
            else Assert.Equal(expected.Split(' ')[0], Assert.Single(_heard).Split(' ')[0]);
        }
        // Status 0 and -1 throw before Server notes the request, so there is nothing to compare
        // for them.
        if (status > 0) Assert.All(_server.Asked, static asked => Assert.Equal("POST {\"name\":\"Bo\"}", asked));
    }

    [Fact]
    public void A_manager_sends_changes_and_counts_what_is_slow()
    {
        var steps = new List<string>();
        _web.OnHttpStartEvent += _ => steps.Add("start");
        _web.OnHttpFinishedEvent += _ => steps.Add("end");
        _web.OnHttpTimeTooLong += count => steps.Add("slow " + count);
        _web.EncryptContentDelgate = Reverse;
        // The static delegate serves as a fallback for managers without their own. It throws here
        // to prove that it is not used.
        HttpManagerBase.allHttpEncryptDelgate = static _ => throw new InvalidOperationException("never: the manager has its own");
        _web.DecryptContentDelgate = Reverse;
        (_web.UseCrypto, _web.slowTimeBoundaries) = (true, 0);
        _web.SetPublicHeader("Who", "me");
        _server.Answer = """}"adA":"eman"{""";
        // Holds the answer back until "slow 1" has been reported; without it the request could end
        // before it was ever counted.
        var hold = _server.Hold = new();
        _web.StartPutSend<Person>(Address, new Person { name = "Bo" }, Hear, 60, false);
        // The request already has its headers, so the server must still see "me".
        _web.SetPublicHeader("Who", "you");
        StepUntil(() => steps.Count == 2);
        hold.SetResult();
        StepUntil(() => _heard.Count > 0);
        // Static, hence shared with the other tests; left in place it would throw for a manager
        // that has no delegate.
        HttpManagerBase.allHttpEncryptDelgate = null;
        Assert.Equal(["start", "slow 1", "end", "slow 0"], steps);
        Assert.Equal("Ada 0", _heard[0]);
        Assert.Equal(("""PUT }"oB":"eman"{""", "me"), (_server.Asked[0], _server.Who));
        Web.UnInit();

        static byte[] Reverse(byte[] bytes) => [.. bytes.Reverse()];
    }

    [Fact]
    public void What_is_dropped_or_has_no_parameters_is_not_sent()
    {
        // IsParamsValid gives true when a parameter is empty, and false for a full list or null.
        // The last argument therefore means "refuse": the request fails without being sent.
        _web.StartGetResponse<Person>(Address, null, Hear, 60, HttpManagerBase.IsParamsValid(["a", ""]));
        // The refusal is told on the next step, not from within the call.
        Assert.Empty(_heard);
        App.Step();
        Assert.Equal("error 4 Params is invaild", Assert.Single(_heard));
        Assert.False(HttpManagerBase.IsParamsValid(["a", "b"]) || HttpManagerBase.IsParamsValid(null));

        _web.StartGetResponse<Person>(Address, null, Hear, 60, false);
        // No step has run since the start, so the request is dropped before it leaves and its
        // callback stays silent.
        _web.ClearAllHttpRequest();
        Steps(10);
        Assert.Single(_heard);
        Assert.Empty(_server.Asked);

        _server.Hold = new();
        _web.StartGetResponse<Person>(Address, null, Hear, 60, false);
        App.Step();
        // This time the request is already under way and held by the server. Releasing it after
        // UnInit must not bring a late callback.
        Web.UnInit();
        App.Step();
        _server.Hold.SetResult();
        Steps(10);
        Assert.Single(_heard);
    }

    [Fact]
    public void The_body_of_a_get_stands_in_a_header_of_plain_letters()
    {
        _server.Answer = """{"name":"Ada"}""";
        Start("shared", HTTPMethodType.GET, new Person { name = "Zoë" }).StartSend();
        StepUntil(() => _heard.Count > 0);
        // The JSON travels in the Data header, where a raw ë would not be allowed, so it is
        // written as an escape.
        Assert.Equal("""{"name":"Zo\u00EB"}""", _server.Data);
    }

    /// <summary>
    /// Four fetches of one address: a first copy, a 304 that reuses it, a new version that replaces
    /// it, and a 304 without a tag. Server sends no body with a 304, so the names heard in those
    /// rounds can only come from the cache.
    /// </summary>
    [Fact]
    public void What_has_not_changed_is_not_fetched_again()
    {
        (_server.Answer, _server.Tag) = ("""{"name":"Ada"}""", "\"1\"");
        Get();
        _server.Status = 304;
        Get();
        // Two spaces, because the empty body stands between the method and the tag.
        Assert.Equal("GET  \"1\"", _server.Asked[1]);
        (_server.Status, _server.Tag, _server.Answer) = (200, "\"2\"", """{"name":"Eve"}""");
        Get();
        (_server.Status, _server.Tag) = (304, "");
        Get();
        Assert.Equal(["Ada 0", "Ada 0", "Eve 0", "Eve 0"], _heard);
        string file = Quarn.Tool.Http.Cache.HttpCacheManager.Instance.GetFIlePathByKey(Address);
        // The last 304 carried no tag, and the stored one must survive it. The file holds the
        // address first, then the tag, and the body as its last line.
        Assert.Equal([Address, "\"2\"", "", """{"name":"Eve"}"""], File.ReadAllLines(file));

        void Get()
        {
            int heard = _heard.Count;
            Start("shared", HTTPMethodType.GET, null).StartSend();
            StepUntil(() => _heard.Count > heard);
        }
    }

    [Fact]
    public void What_is_encrypted_stays_so_on_its_way_and_on_the_disk()
    {
        // XOR with the same byte undoes itself, so one delegate serves both ways. It also keeps
        // ASCII below 0x80 ('{' 0x7B becomes 0x2E), so the encrypted answer survives being held as
        // a string.
        _web.EncryptContentDelgate = _web.DecryptContentDelgate = static bytes => [.. bytes.Select(static one => (byte)(one ^ 0x55))];
        (_server.Answer, _server.Tag) = (Encoding.UTF8.GetString(_web.EnCryptData("""{"name":"Ada"}"""u8.ToArray())), "\"1\"");
        Start("shared", HTTPMethodType.GET, new Person { name = "Bo" }, useCrypto: true).StartSend();
        StepUntil(() => _heard.Count > 0);
        Assert.Equal("Ada 0", _heard[0]);
        Assert.Equal("""{"name":"Bo"}""", Encoding.UTF8.GetString(_web.DeCryptData(Convert.FromBase64String(_server.Data))));
        // The answer had a tag and could have been cached, but an encrypted exchange must leave no
        // file behind.
        Assert.False(File.Exists(Quarn.Tool.Http.Cache.HttpCacheManager.Instance.GetFIlePathByKey(Address)));
    }

    [Fact]
    public void Lists_join_their_items()
    {
        // An empty item keeps its place (",b"), a null item is skipped together with its separator
        // ("a,c"), and an empty list drops the whole parameter.
        var path = new RequestPathObjectBase("http://s", "p");
        path.AddArray("a", ["", "b"], ",");
        path.AddArray("b", ["a", null, "c"], ",");
        path.AddArray("c", [], ",");
        Assert.Equal("http://s/p?a=%2Cb&b=a%2Cc", path.GetRequestUrl());
    }

    HttpExchange<Person> Start(string kind, HTTPMethodType method, object? body, bool useCrypto = false)
    {
        HttpExchange<Person> request = kind switch
        {
            "lib" => new HttpObjectLib<Person>(Address, body, method, 60, useCrypto),
            "shared" => new HttpObjectShared<Person>(Address, body, method, 60, useCrypto),
            _ => new HttpObjectWebRequest<Person>(Address, body, method, 60, useCrypto),
        };
        // Must be set before StartSend: the manager supplies the encryption and public headers.
        request.httpManager = _web;
        request.onFinish = person => Hear(person, null, 0);
        request.onError = (code, error, _) => Hear(null, error, code);
        return request;
    }

    /// <summary>
    /// The error may be JSON with an errorMessage or plain text; what does not parse is written as
    /// it came.
    /// </summary>
    void Hear(Person? person, string? error, int code) =>
        _heard.Add(person != null ? $"{person.name} {code}" : $"error {code} {DataConvert.FromJsonNoLog<HttpErrorObject>(error)?.errorMessage ?? error}");

    sealed class Person
    {
        public string? name;
    }

    sealed class Web : HttpManager<Web>;

    sealed class Server : HttpMessageHandler
    {
        public int Status = 200;
        public string Answer = "", Tag = "", Who = "", Data = "";
        public TaskCompletionSource? Hold;
        public readonly List<string> Asked = [];

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            // Waits without the cancellation token, so a dropped request stays here until the test
            // releases it. Asked is filled only after this wait and the two throws.
            if (Hold != null) await Hold.Task;
            if (Status == 0) throw new HttpRequestException("gone");
            if (Status == -1) throw new OperationCanceledException("too slow", new TimeoutException());
            string body = request.Content == null ? "" : await request.Content.ReadAsStringAsync(cancellationToken);
            Asked.Add($"{request.Method} {body}{(request.Headers.IfNoneMatch.Count > 0 ? " " + request.Headers.IfNoneMatch : "")}");
            Who = request.Headers.TryGetValues("Who", out var who) ? who.First() : "";
            Data = request.Headers.TryGetValues("Data", out var data) ? data.First() : "";
            var response = new HttpResponseMessage((HttpStatusCode)Status) { Content = new ByteArrayContent(Encoding.UTF8.GetBytes(Status == 304 ? "" : Answer)) };
            if (Tag != "") response.Headers.TryAddWithoutValidation("ETag", Tag);
            return response;
        }
    }
}
