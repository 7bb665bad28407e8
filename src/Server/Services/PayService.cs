namespace Brimwold.Server;

/// <summary>
/// Hears from the pay channel how an order ended, before the game asks for it: POST /orders/NUMBER with "paid" or "cancelled".
/// The game has the number from its order.
/// </summary>
sealed class PayService(Database database, Switches switches, TaskFactory inTurn) : Service(switches, inTurn)
{
    protected override HttpContent? Answer(HttpRequestMessage request, byte[] body)
    {
        if (request.RequestUri!.Segments is not ["/", "orders/", var number] || !ulong.TryParse(number.Split('-')[0], out ulong userId)) return null;
        if (database.FindById(userId) is not { } account || !Orders.Settle(account.Player, number, body.AsSpan().SequenceEqual("paid"u8))) return null;
        database.Save(account, null);
        return new ByteArrayContent([]);
    }
}
