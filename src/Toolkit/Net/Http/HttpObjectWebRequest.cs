/*
 * Makes a client for each exchange, with the request's own TimeOut in seconds.
 */
namespace Quarn.Tool.Http;

/// <summary>Each has a client of its own.</summary>
public sealed class HttpObjectWebRequest<TResponse>(string url, object? requestData, HTTPMethodType method, int timeOut, bool useCrypto)
    : HttpStdBase<TResponse>(url, requestData, method, timeOut, useCrypto)
{
    protected override async Task<HttpResponseMessage> Exchange(HttpRequestMessage request, CancellationToken abort)
    {
        using var client = new HttpClient(new HostsHandler()) { Timeout = TimeSpan.FromSeconds(TimeOut) };
        // Awaited, not returned as a task: otherwise the client would be disposed before the
        // answer came.
        return await client.SendAsync(request, abort);
    }
}
