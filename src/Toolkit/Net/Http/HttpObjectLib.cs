/*
 * Sends a request with HttpCall and turns its outcome into one report. Send builds the call and
 * passes Complete as its callback; Complete takes the request out of its manager, sets it to done
 * and picks ReportAnswer or ReportError. It goes straight to done, without the finish state and
 * UpdateFinish.
 */
namespace Quarn.Tool.Http;

/// <summary>Sends with the engine's own client. Its manager makes these.</summary>
public sealed class HttpObjectLib<TResponse>(string url, object? requestData, HTTPMethodType method, int timeOut, bool useCrypto)
    : HttpExchange<TResponse>(url, requestData, method, timeOut, useCrypto)
{
    const int ConnectionTimedOut = 6, TimedOut = 7;

    HttpCall? _httpRequest;

    protected override void Send(string? json, byte[]? body)
    {
        if (MethodType == HTTPMethodType.none) QuarnLog.LogErrorFormat("HttpManager", "cant not get method.{0}", MethodType);
        _httpRequest = new(MethodType == HTTPMethodType.none ? "GET" : MethodType.ToString(), Url) { Body = body, Timeout = TimeOut };
        foreach (var (key, value) in Headers) _httpRequest.Headers[key] = value;
        // Written after the loop, so it wins over a Content-Type among the headers.
        _httpRequest.Headers["Content-Type"] = ContentType;
        _httpRequest.Send(Complete);
    }

    protected override void DisposeNoGcCode()
    {
        base.DisposeNoGcCode();
        _httpRequest?.Abort();
        _httpRequest = null;
    }

    void Complete(HttpCall call)
    {
        OnFinshed();
        State = HttpState.done;
        // After Dispose the request still leaves its manager, but its caller hears nothing.
        if (IsDisposed) return;
        string text = call.Status == 0 ? "" : TextOf(call.Bytes);
        QuarnLog.LogFormat(httpManager.Tag, "[HTTPResponse]:Url = {0},delayTime = {1},RequestState = {2}, StatusCode = {3} Json = {4}",
            Url, (long)Milliseconds, (int)call.Result, call.Status == 0 ? Failed : call.Status, text);
        // A status of 0 means that no answer came, and Late then tells why: 6 for the connection,
        // 7 for the answer, otherwise Failed. A 404 is reported as 404, with its text.
        if (call.Status is Fine or NotModified) ReportAnswer(text, "DeserializeObject fail.");
        else if (call.Status != 0) ReportError(call.Status, "Http error .StatusCode = " + call.Status, text);
        else if (call.Late == HttpLateness.Connection) ReportError(ConnectionTimedOut, "Connecting to the server is timed out", null);
        else if (call.Late == HttpLateness.Answer) ReportError(TimedOut, "The request didn't finished in the given time.", null);
        else ReportError(Failed, "Request Finished with Error! " + call.Error, null);
    }
}
