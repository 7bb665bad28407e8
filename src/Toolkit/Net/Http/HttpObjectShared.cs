/*
 * Runs its requests through one static HttpClient, so they share its handler, while the abort
 * token still ends a single one.
 */
namespace Quarn.Tool.Http;

/// <summary>All of them share one client, and its limit of time.</summary>
public sealed class HttpObjectShared<TResponse>(string url, object? requestData, HTTPMethodType method, int timeOut, bool useCrypto)
    : HttpStdBase<TResponse>(url, requestData, method, timeOut, useCrypto)
{
    protected override Task<HttpResponseMessage> Exchange(HttpRequestMessage request, CancellationToken abort) =>
        HttpClientObject.httpClient.SendAsync(request, abort);
}

static class HttpClientObject
{
    /// <summary>
    /// Lives as long as the program: disposing it would break the requests of others.
    /// </summary>
    public static readonly HttpClient httpClient = new(new HostsHandler()) { DefaultRequestHeaders = { ConnectionClose = false } };
}
