/*
 * Sends a request on the thread pool and brings the result back for the manager's Update to
 * report. Send starts Work, which repeats Ask when it throws; Ask builds the message, lets the
 * subclass's Exchange send it and fills the status, text and error fields. Work then posts the
 * finish state, and UpdateFinish reads those fields, so they must be complete before that post.
 * For unencrypted GETs, Ask also uses the cache to ask only for what has changed.
 */
using System.Net.Http.Headers;
using System.Text.Json.Nodes;

namespace Quarn.Tool.Http;

/// <summary>Sends on a thread of the pool with the standard library's client, and keeps what a GET has brought.</summary>
public abstract class HttpStdBase<TResponse>(string url, object? requestData, HTTPMethodType method, int timeOut, bool useCrypto)
    : HttpExchange<TResponse>(url, requestData, method, timeOut, useCrypto)
{
    const int Attempts = 3, Pause = 20;

    readonly CancellationTokenSource _abort = new();
    int _statusCode = -1;
    string _responseString = "", _errorMsg = "";

    protected abstract Task<HttpResponseMessage> Exchange(HttpRequestMessage request, CancellationToken abort);

    protected override void Send(string? json, byte[]? body)
    {
        // If the instance is made on first use, that happens here on the calling thread and not in
        // the pool.
        _ = Cache.HttpCacheManager.Instance;
        Task.Run(() => Work(json, body));
    }

    protected override void DisposeNoGcCode()
    {
        base.DisposeNoGcCode();
        // Ends a running exchange through its token; Work sees this and stops.
        _abort.Cancel();
    }

    protected override void UpdateFinish()
    {
        // It leaves the manager and is done before the caller hears, so a callback that throws
        // cannot make it report again in the next frame.
        OnFinshed();
        State = HttpState.done;
        QuarnLog.LogFormat(httpManager.Tag, "[HTTPResponse]:Url = {0},delayTime = {1},StatusCode = {2} Json = {3}", Url, (long)Milliseconds, _statusCode, _responseString);
        if (_statusCode is not (Fine or NotModified)) ReportError(_statusCode, _errorMsg, _responseString);
        else ReportAnswer(_responseString, $"DeserializeObject fail.response is null.Type={typeof(TResponse).Name}, Data={_responseString}");
    }

    async Task Work(string? json, byte[]? body)
    {
        // What changes something by being sent twice is sent once.
        int attempts = MethodType is HTTPMethodType.POST or HTTPMethodType.PATCH ? 1 : Attempts;
        // Only an exception leads to another attempt. A GET that throws each time is tried 3 times
        // with two pauses of 20 ms, but a 500 is an answer and ends the loop at once.
        for (int attempt = 1; attempt <= attempts; attempt++)
        {
            try
            {
                // Reset for each attempt, so one that gets no answer does not report an earlier
                // status.
                _statusCode = Failed;
                await Ask(json, body);
                break;
            }
            catch (Exception failure)
            {
                // Disposed: no retry, no log and no finish. A client's timeout also throws a
                // cancellation, but leaves this token unset and so counts as a failure to retry.
                if (_abort.IsCancellationRequested) return;
                _errorMsg = failure.ToString();
                if (attempt == attempts) QuarnLog.LogError(httpManager.Tag, "SendRequest Error = " + failure);
                else await Task.Delay(Pause);
            }
        }
        // Posted even if the request has become timeTooLong meanwhile, so a slow answer is still
        // reported.
        App.Post(() => State = HttpState.finish);
    }

    async Task Ask(string? json, byte[]? body)
    {
        bool isGet = MethodType is HTTPMethodType.GET or HTTPMethodType.none;
        // What was encrypted on its way is not kept in the clear.
        bool isKept = isGet && !UseCrypto;
        var cached = isKept ? Cache.HttpCacheManager.Instance.GetCache(Url) : null;
        using var request = new HttpRequestMessage(new(isGet ? "GET" : MethodType.ToString()), Url) { Version = httpManager.defaultHttpVersion };
        if (!isGet && body is { Length: > 0 }) request.Content = new ByteArrayContent(body) { Headers = { ContentType = new MediaTypeHeaderValue(ContentType) } };
        // A header holds only plain letters: the others are written as numbers.
        if (isGet && body != null) request.Headers.TryAddWithoutValidation("Data", UseCrypto ? Convert.ToBase64String(body) : JsonNode.Parse(json!)!.ToJsonString());
        // With these two headers the server can answer 304 without a body when the kept text is
        // still good.
        if (cached is { ETag: not "" }) request.Headers.TryAddWithoutValidation("If-None-Match", cached.ETag);
        if (cached is { LastModified: not "" }) request.Headers.TryAddWithoutValidation("If-Modified-Since", cached.LastModified);
        foreach (var (key, value) in Headers)
        {
            // Content-Type belongs to the body in this library, so it is set on the content above
            // and left out here.
            if (key != "" && value != "" && key != "Content-Type") request.Headers.TryAddWithoutValidation(key, value);
        }

        using var response = await Exchange(request, _abort.Token);
        // A 304 brings no text, so the kept one stands in for it, or an empty one if nothing was
        // kept.
        string text = (int)response.StatusCode == NotModified ? cached?.responseData ?? "" : TextOf(await response.Content.ReadAsByteArrayAsync(_abort.Token));
        (_responseString, _statusCode) = (text, (int)response.StatusCode);
        _errorMsg = $"Http error .StatusCode = {_statusCode}";
        if (isKept) Keep(cached, response);
    }

    void Keep(Cache.HttpCacheObject? cached, HttpResponseMessage response)
    {
        string tag = response.Headers.ETag?.ToString() ?? "", modified = response.Content.Headers.LastModified?.ToString("r") ?? "";
        // A 200 without an ETag is not kept. A 304 keeps the old text, under the new tag if there
        // is one.
        if (_statusCode == Fine && tag != "") Cache.HttpCacheManager.Instance.AddCache(new(Url, tag, modified, _responseString));
        else if (_statusCode == NotModified && cached != null) Cache.HttpCacheManager.Instance.AddCache(new(Url, tag != "" ? tag : cached.ETag, modified, cached.responseData));
    }
}

/// <summary>The servers inside the program answer here as well.</summary>
sealed class HostsHandler : HttpMessageHandler
{
    /// <summary>
    /// The receiver is chosen by address for each request, so one client can reach servers inside
    /// and outside.
    /// </summary>
    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        HttpHosts.For(request.RequestUri!).SendAsync(request, cancellationToken);
}
