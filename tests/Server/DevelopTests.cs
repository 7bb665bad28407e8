/*
 * Checks that a player may change his own resources on a debug server only: the first test sends
 * signed amounts and counts the result, the second sends one of the same requests to an ordinary
 * server and expects a refusal.
 */
using Proto.Develop;

namespace Brimwold.Server.Tests;

public class DevelopTests
{
    [Fact]
    public void DevelopersChangeWhatTheirPlayerHas()
    {
        using var server = new TestServer { IsDebug = true };
        server.Restart();
        var player = new TestPlayer(server, static state => (state.Currency.Coins, state.Currency.Diamonds) = (100, 100));
        player.Ask<DevelopChangeResourceResponse>(new DevelopChangeResourceRequest { ResType = (int)ItemId.Gold, ResNum = 50 });
        player.Ask<DevelopChangeResourceResponse>(new DevelopChangeResourceRequest { ResType = (int)ItemId.Diamonds, ResNum = -50 });
        player.Ask<DevelopChangeResourceResponse>(new DevelopChangeResourceRequest { ItemId = (int)ItemId.ReviveCoin, ResNum = 3 });
        Assert.Equal((150u, 50u, 3u), (player.Currency.Coins, player.Currency.Diamonds, player.Count(ItemId.ReviveCoin)));
        // The negation of int.MinValue does not fit into an int. Taking away that much must
        // therefore end as too few diamonds and not as a gain.
        player.Refused(Code.Diamonds, new DevelopChangeResourceRequest { ResType = (int)ItemId.Diamonds, ResNum = int.MinValue });
        player.Refused(Code.Parameters, new DevelopChangeResourceRequest { ItemId = -1, ResNum = 1 });
    }

    [Fact]
    public void PlayersDoNot()
    {
        using var server = new TestServer();
        new TestPlayer(server).Refused(Code.Parameters, new DevelopChangeResourceRequest { ResType = (int)ItemId.Gold, ResNum = 50 });
    }
}
