namespace Brimwold.Server;

/// <summary>Hears of the players' milestones: POST /submitEvent. Nobody counts them here, and nothing is kept.</summary>
sealed class EventService(Switches switches, TaskFactory inTurn) : Service(switches, inTurn)
{
    protected override HttpContent? Answer(HttpRequestMessage request, byte[] body) =>
        request is { Method.Method: "POST", RequestUri.AbsolutePath: "/submitEvent" } ? new StringContent("""{"statusCode":0,"msg":""}""") : null;
}
