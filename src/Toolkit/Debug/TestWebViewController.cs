/*
 * Sends calls to a web page and answers those that come from it. Start subscribes to Message
 * before it loads the address, so that an early message is not missed. The page's "initialized"
 * opens the way for UWVInvokeEvent; its "test" is parsed, logged and answered through UWVCallback.
 */
using System.Globalization;
using System.Text.Json;
using Quarn.WebView;

namespace Brimwold;

public sealed record TestParamSub(string a);
public sealed record TestParam(int a, string b, TestParamSub c);

/// <summary>Talks with a page that tries what can be said between it and the game.</summary>
public sealed class TestWebViewController : Component
{
    static readonly JsonSerializerOptions Format = new();

    public PageView webView = null!;
    public string Address = "http://127.0.0.1:8080";

    /// <summary>The page listens.</summary>
    [NotKept] public bool initialized { get; private set; }

    /// <summary>
    /// The three values travel as one JSON array, such as [7,true,123]; reqId tells the page which
    /// of its requests this answers.
    /// </summary>
    public void UWVCallback(int reqId, bool succ, int val) => webView.Call("uwvResponse", JsonSerializer.Serialize(new object[] { reqId, succ, val }, Format));

    /// <returns>False while the page does not listen yet.</returns>
    public bool UWVInvokeEvent(string eventName, object? val)
    {
        // An event that comes too early is dropped and not queued, so a caller that gets false has
        // to send it again.
        if (initialized) webView.Call("uwvFireEvent", JsonSerializer.Serialize(new[] { eventName, val }, Format));
        return initialized;
    }

    protected override void Start()
    {
        webView.Message += OnMessage;
        webView.Load(Address);
    }

    void OnMessage(PageMessage message)
    {
        Log.Info("######## API path: " + message.Path);
        if (message.Path == "initialized") initialized = true;
        if (message.Path != "test") return;
        try
        {
            int request = int.Parse(message.Args["reqId"], CultureInfo.InvariantCulture);
            Log.Info("c.c.a = " + JsonSerializer.Deserialize<TestParam>(message.Args["c"], Format)!.c.a);
            Log.Info("d[1] = " + JsonSerializer.Deserialize<string[]>(message.Args["d"], Format)![1]);
            // Stands after the parsing, so the page hears of success only when c and d could be
            // read.
            UWVCallback(request, true, 123);
        }
        catch (Exception e) when (e is KeyNotFoundException or FormatException or JsonException or NullReferenceException or IndexOutOfRangeException) { Log.Exception(e); }
    }
}
