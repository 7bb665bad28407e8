using System.Net;

namespace Brimwold.Server;

/// <summary>What the game reaches at one address. Requests are answered one after another, in the order in which they came to any of the services.</summary>
abstract class Service(Switches switches, TaskFactory inTurn) : HttpMessageHandler
{
    protected Switches Switches { get; } = switches;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        if (Switches.Offline) throw new HttpRequestException("the server is switched off");
        byte[] body = request.Content == null ? [] : await request.Content.ReadAsByteArrayAsync(cancellationToken);
        HttpContent? answer = null;
        bool isWritten = true;
        await inTurn.StartNew(() =>
        {
            try { answer = Answer(request, body); }
            catch (Exception e) when (DatabaseFile.IsDiskFault(e)) { isWritten = false; }
        }, cancellationToken);
        if (Switches.Delay > TimeSpan.Zero) await Task.Delay(Switches.Delay, cancellationToken);
        if (Switches.TakeLoss()) throw new HttpRequestException("the answer is lost");
        if (!isWritten) return new(HttpStatusCode.InsufficientStorage);
        return answer == null ? new(HttpStatusCode.NotFound) : new(HttpStatusCode.OK) { Content = answer };
    }

    /// <summary>Null when there is nothing at this address.</summary>
    protected abstract HttpContent? Answer(HttpRequestMessage request, byte[] body);
}
