using System.Security.Cryptography;
using System.Text.Json;

namespace Quarn.CNUser.Net;

/// <summary>The way to the account service. What is said on it is sealed, and each request waits for the answer to the one before.</summary>
public sealed class Http : CInstance<Http>
{
    internal const float Timeout = 30;

    internal readonly Queue<Action> _waiting = [];
    bool _isBusy, _isDiskFull;

    /// <summary>Where a request is sent; {0} is its path.</summary>
    public static string URL => BuildSettings.AccountServerUrl + "/api/v1/{0}";

    /// <summary>Why the last request had no answer, as the key of a text.</summary>
    /// <param name="network">When it was not the disk.</param>
    public static string Explain(string network) => Instance._isDiskFull ? "Disk_Failure" : network;

    /// <summary>Calls exactly one of the two.</summary>
    /// <param name="response">May also tell of a refusal, by its code.</param>
    /// <param name="error">There was no answer, or it cannot be read.</param>
    public static void Post<T>(string path, Request request, Action<T> response, Action<string> error) where T : Response
    {
        SdkRelayLog.Log("--- Post=" + path);
        var call = createRequest(Utils.FormatString(URL, path), JsonSerializer.Serialize(request, request.GetType(), Json.WithoutNulls));
        Instance.Send(() => call.Send(answered =>
        {
            Instance.SendNext();
            Take(answered, () => NetEnc.decContent(answered.Bytes), response, error);
        }));
    }

    static HttpCall createRequest(string url, string requestStr) =>
        new("POST", url) { Body = NetEnc.encContent(requestStr), Headers = { ["Content-Type"] = NetEnc.getContentType() }, Timeout = Timeout };

    internal static void Take<T>(HttpCall answered, Func<string> open, Action<T> response, Action<string> error) where T : Response
    {
        Instance._isDiskFull = answered.IsUnwritten;
        if (answered.Result != HttpResult.Success)
        {
            error(answered.Error);
            return;
        }
        T? answer = null;
        try { answer = JsonSerializer.Deserialize<T>(open(), Json.Format); }
        catch (Exception e) when (e is JsonException or CryptographicException) { }
        if (answer == null)
        {
            error("the answer cannot be read");
            return;
        }
        try { response(answer); }
        catch (Exception e)
        {
            Log.Exception(e);
            // Whoever asked must not wait for ever.
            error("the answer cannot be used");
        }
    }

    void Send(Action send)
    {
        _waiting.Enqueue(send);
        if (!_isBusy) SendNext();
    }

    void SendNext()
    {
        _isBusy = _waiting.TryDequeue(out var send);
        send?.Invoke();
    }
}
