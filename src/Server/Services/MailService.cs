using System.Net;
using System.Net.Http.Json;
using System.Text.Json;

namespace Brimwold.Server;

/// <summary>Answers for the mail service, which also keeps the settings of the clients.</summary>
public sealed class MailService : HttpMessageHandler
{
    /// <summary>What the makers of the game have switched on.</summary>
    static readonly string ClientSettings = JsonSerializer.Serialize(new { daily_mission = true, month_gift = true, heartbeatInterval = 60 });

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        Task.FromResult((request.Method.Method, request.RequestUri!.AbsolutePath) switch
        {
            ("POST", "/api/v1/config") => Answer(new { jsonStr = ClientSettings }),
            _ => new HttpResponseMessage(HttpStatusCode.NotFound),
        });

    static HttpResponseMessage Answer(object data) => new(HttpStatusCode.OK) { Content = JsonContent.Create(new { code = 0, data }) };
}
