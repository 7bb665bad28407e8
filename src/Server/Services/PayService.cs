namespace Brimwold.Server;

/// <summary>
/// Tells the pay channel which product an order is for: GET /orders/NUMBER. Hears how it ended, before the game asks for it: POST to the same
/// address with "paid" or "cancelled". The game has the number from its order.
/// </summary>
sealed class PayService(Database database, Switches switches, TaskFactory inTurn) : Service(switches, inTurn)
{
    protected override HttpContent? Answer(HttpRequestMessage request, byte[] body)
    {
        if (request.RequestUri!.Segments is not ["/", "orders/", var number] || !ulong.TryParse(number.Split('-')[0], out ulong userId)) return null;
        if (database.FindById(userId) is not { } account) return null;
        if (request.Method == HttpMethod.Get) return Orders.Find(account.Player, number) is { } order ? new StringContent(order.ProductId) : null;
        if (!Orders.Settle(account.Player, number, body.AsSpan().SequenceEqual("paid"u8))) return null;
        account.IsPrecious = true;
        database.Save(account, null);
        return new ByteArrayContent([]);
    }
}
