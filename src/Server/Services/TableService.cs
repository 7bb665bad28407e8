namespace Brimwold.Server;

/// <summary>Knows no newer tables than those that came with the game.</summary>
sealed class TableService(Switches switches, TaskFactory inTurn) : Service(switches, inTurn)
{
    protected override HttpContent? Answer(HttpRequestMessage request, byte[] body) => null;
}
