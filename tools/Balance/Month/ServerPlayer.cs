using System.Collections.Concurrent;
using Brimwold.Server;
using Brimwold.Server.State;

namespace Brimwold.Balance;

/// <summary>A player as the server knows him. His requests are decided as always, only without a network and a disk in between.</summary>
class ServerPlayer : TimeProvider
{
    readonly World _world;

    public ServerPlayer(int seed, DateTimeOffset start)
    {
        Clock = start;
        _world = new(new() { Seed = seed, Time = this }, new());
    }

    /// <summary>All that such players have ever asked for.</summary>
    public static ConcurrentDictionary<Type, bool> Asked { get; } = [];

    public DateTimeOffset Clock { get; set; }

    /// <summary>All that he owns.</summary>
    public Player Now { get; private set; } = new();

    public override DateTimeOffset GetUtcNow() => Clock;
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    protected T Table<T>() where T : BasicCsv, new() => _world.Tables.Get<T>();
    protected uint Count(uint item) => Now.Items.FirstOrDefault(stack => stack.ItemId == item)?.Count ?? 0;

    /// <returns>Null when the server refuses.</returns>
    protected T? Ask<T>(IRequest request) where T : class, IAnswer
    {
        T? answer = null;
        Try(visit => answer = (T)visit.Answer(request));
        return answer;
    }

    protected bool Asks(IRequest request)
    {
        Asked[request.GetType()] = true;
        return Try(visit => visit.Answer(request));
    }

    protected void Pay(string product) => Try(visit =>
    {
        Purchases.Grant(visit, Purchases.Find(visit, product), "");
        visit.Close();
    });

    protected void OpenLetters() => Try(visit =>
    {
        foreach (var mail in visit.Player.Mails.Where(mail => !mail.IsClaimed && mail.Starts <= visit.Now))
        {
            Purse.Grant(visit, mail.Goods);
            (mail.IsRead, mail.IsClaimed) = (true, true);
        }
        visit.Close();
    });

    /// <summary>What is refused changes nothing.</summary>
    bool Try(Action<Visit> act)
    {
        var account = new Account { UserId = 0, Device = "", Token = "", Player = Now.Clone() };
        try { act(Visit.Begin(_world, account, 0)); }
        catch (Refusal) { return false; }
        Now = account.Player;
        return true;
    }
}
