/*
 * Checks HTTP calls from Send to their result, against handlers inside the process, a raw TCP
 * listener and plain files. Results reach the caller only while the engine is stepped, so the
 * tests send, then step with StepUntil until the call is completed. Call builds the requests with
 * a fixed X-Check header, which Echo demands and sends back. The outcome is read from Result,
 * Status, Text and Error.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class HttpTests : DataFolderTest
{
    sealed class Host : Component;

    /// <summary>A server inside the process: answers with what it was sent.</summary>
    sealed class Echo : HttpMessageHandler
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            // Ignores cancellation on purpose of the test: the call has to end by its own timeout
            // or by Abort, without help from the server.
            if (request.RequestUri!.AbsolutePath == "/never") await Task.Delay(-1, CancellationToken.None);
            if (request.RequestUri.AbsolutePath == "/fail") throw new InvalidOperationException("broken server");
            string body = request.Content == null ? "" : await request.Content.ReadAsStringAsync(cancellationToken);
            string type = request.Content?.Headers.ContentType?.ToString() ?? "";
            return new(request.RequestUri.AbsolutePath == "/missing" ? HttpStatusCode.NotFound : HttpStatusCode.OK)
            {
                Content = new StringContent($"{request.Method} {request.Headers.GetValues("X-Check").Single()} {type} {body}"),
            };
        }
    }

    /// <summary>Notes what it was asked, and when.</summary>
    sealed class Notes : HttpMessageHandler
    {
        /// <summary>
        /// A plain list without a lock, so it needs requests that come one after another.
        /// </summary>
        public List<string> Asked { get; } = [];

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            Asked.Add(request.RequestUri!.AbsolutePath);
            return Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK));
        }
    }

    /// <summary>
    /// A GET has no body, and its Content-Type then has no content to belong to. Other methods send
    /// one character, which is three bytes in UTF-8.
    /// </summary>
    static HttpCall Call(string method, string address, float timeout = 5) =>
        new(method, address) { Timeout = timeout, Body = method == "GET" ? null : "帧"u8.ToArray(), Headers = { ["X-Check"] = "a1", ["Content-Type"] = "application/x-frame" } };

    static void Wait(HttpCall call) => StepUntil(() => call.IsCompleted);

    [Fact]
    public void ServerInsideTheProcessAnswersOnTheMainThread()
    {
        HttpHosts.Serve("game.local", new Echo());
        int thread = Environment.CurrentManagedThreadId, answers = 0;
        var call = Call("PUT", "https://game.local/frames").Send(c =>
        {
            answers++;
            Assert.Equal(thread, Environment.CurrentManagedThreadId);
            Assert.True(c.IsCompleted);
        });
        // Gives the server time to answer. The call must still be open, since no step has run to
        // deliver the answer.
        Thread.Sleep(50);
        Assert.False(call.IsCompleted);
        Wait(call);
        Assert.Equal((HttpResult.Success, 200, "PUT a1 application/x-frame 帧", 1), (call.Result, call.Status, call.Text, answers));
        Assert.Equal(Reachability.Local, Device.Reachability);
        Assert.Empty(Logged);
    }

    [Fact]
    public void ServerInsideTheProcessIsAskedInOrder()
    {
        var notes = new Notes();
        HttpHosts.Serve("game.local", notes);
        // ToList sends each call once and now; a lazy query would send them anew each time it is
        // read.
        var calls = Enumerable.Range(0, 200).Select(i => Call("GET", $"http://game.local/{i}").Send()).ToList();
        StepUntil(() => calls.TrueForAll(call => call.IsCompleted));
        Assert.Equal(Enumerable.Range(0, 200).Select(i => $"/{i}"), notes.Asked);
    }

    [Fact]
    public void EveryKindOfFailureIsToldApart()
    {
        HttpHosts.Serve("game.local", new Echo());
        // Only an answer from a server has a status, otherwise it is 0. An address that cannot be
        // parsed does not throw from Send but ends as NoConnection; its empty text matches any
        // error.
        var expected = new (HttpCall Call, HttpResult Result, int Status, string Error)[]
        {
            (Call("GET", "http://game.local/missing"), HttpResult.HttpError, 404, "404 Not Found"),
            (Call("GET", "http://game.local/never", .05f), HttpResult.NoConnection, 0, "no answer within 0.05 s"),
            (Call("GET", "http://game.local/fail"), HttpResult.NoConnection, 0, "broken server"),
            (Call("GET", "http://127.0.0.1:1/"), HttpResult.NoConnection, 0, "refused"),
            (Call("GET", "no address"), HttpResult.NoConnection, 0, ""),
        };
        // All are sent before the first is waited for, so the one without an answer is under way
        // together with the others.
        foreach (var e in expected) e.Call.Send();
        foreach (var e in expected)
        {
            Wait(e.Call);
            Assert.Equal((e.Result, e.Status), (e.Call.Result, e.Call.Status));
            Assert.Contains(e.Error, e.Call.Error);
        }
        // Echo writes method, check, type and body with blanks between. Type and body are empty
        // for a GET, which leaves two blanks at the end.
        Assert.EndsWith("a1  ", expected[0].Call.Text);

        // Being offline also cuts off the server inside the process.
        Device.SimulateOffline = true;
        var offline = Call("GET", "http://game.local/").Send();
        Wait(offline);
        Assert.Equal((HttpResult.NoConnection, Reachability.None), (offline.Result, Device.Reachability));
    }

    [Fact]
    public void AnswerComesOverTheNetworkInParts()
    {
        // Port 0 lets the system choose a free one, which LocalEndpoint then tells.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        string address = $"http://{listener.LocalEndpoint}/";
        var call = Call("GET", address).Send();
        // Accepting blocks this thread and no step runs meanwhile, so the call must connect
        // without the main thread.
        using (var client = listener.AcceptTcpClient())
        {
            client.GetStream().Write("HTTP/1.1 200 OK\r\nContent-Length: 10\r\n\r\nhalf "u8);
            // Five of the ten promised bytes are counted while the call is still open.
            StepUntil(() => call.ReceivedBytes == 5);
            Assert.False(call.IsCompleted);
            client.GetStream().Write("done."u8);
            Wait(call);
        }
        Assert.Equal("half done.", call.Text);

        call = Call("GET", address).Send();
        using (var client = listener.AcceptTcpClient())
        {
            // The length is right, but five times x is no gzip data, so the answer arrived and
            // cannot be decoded.
            client.GetStream().Write("HTTP/1.1 200 OK\r\nContent-Encoding: gzip\r\nContent-Length: 5\r\n\r\nxxxxx"u8);
            Wait(call);
        }
        Assert.Equal(HttpResult.Unreadable, call.Result);

        call = Call("GET", address).Send();
        // Closes after five of ten bytes. Half an answer must count as a lost connection and not
        // as a success.
        using (var client = listener.AcceptTcpClient()) client.GetStream().Write("HTTP/1.1 200 OK\r\nContent-Length: 10\r\n\r\nhalf "u8);
        Wait(call);
        Assert.Equal(HttpResult.NoConnection, call.Result);
    }

    [Fact]
    public void AbortedCallLetsARoutineGoOnAndCallsNobody()
    {
        HttpHosts.Serve("game.local", new Echo());
        var call = Call("GET", "http://game.local/never");
        bool wentOn = false, told = false;
        new Node().Add<Host>().StartRoutine(Ask());
        App.Step();
        call.Abort();
        StepUntil(() => wentOn);
        // The routine waiting for the call goes on after Abort, while the callback given to Send
        // stays uncalled.
        Assert.Equal((HttpResult.NoConnection, "aborted", false), (call.Result, call.Error, told));

        // Written with its namespace, because the method Wait of this class hides the type.
        IEnumerator<Engine.Wait> Ask()
        {
            yield return Engine.Wait.For(call.Send(_ => told = true));
            wentOn = true;
        }
    }

    [Fact]
    public void FilesAreReadByAddress()
    {
        // The umlaut, the ß and the blank are escaped in the address and must be turned back to
        // find the file.
        string path = PathOf("größe 1.json");
        File.WriteAllText(path, "{}", Encoding.UTF8);
        Device.SimulateOffline = true;
        HttpCall found = Call("GET", new Uri(path).AbsoluteUri).Send(), missing = Call("GET", new Uri(path + "x").AbsoluteUri).Send();
        Wait(found);
        Wait(missing);
        // Encoding.UTF8 writes a mark of three bytes before the two braces, and Bytes holds all
        // five. Files are read even when offline, and a missing one is an HttpError.
        Assert.Equal((HttpResult.Success, 5, HttpResult.HttpError), (found.Result, found.Bytes.Length, missing.Result));
    }

    [Fact]
    public void AnswersOfAnEarlierRunAreDropped()
    {
        HttpHosts.Serve("game.local", new Echo());
        bool told = false;
        Call("GET", "http://game.local/").Send(_ => told = true);
        Restart();
        // Leaves a late answer at least 50 ms and 50 steps to turn up in the new run.
        for (int i = 0; i < 50; i++) { App.Step(); Thread.Sleep(1); }
        Assert.False(told);
    }
}
