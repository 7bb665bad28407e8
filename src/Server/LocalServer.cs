namespace Brimwold.Server;

/// <summary>All services that the game talks to, inside its own process. The engine's HTTP calls reach them without a port.</summary>
public sealed class LocalServer : IDisposable
{
    readonly ConcurrentExclusiveSchedulerPair _turns = new();
    readonly TaskFactory _inTurn;
    readonly Database _database;

    public LocalServer(ServerOptions options)
    {
        _inTurn = new(_turns.ExclusiveScheduler);
        _database = Database.Open(options.Folder, options.Log);
        var world = new World(options, Switches);
        var members = new Members(world, _database);
        HttpMessageHandler[] services =
        [
            new AccountService(world, _database, members, Switches, _inTurn), new GameService(world, _database, members, Switches, _inTurn),
            new MailService(world, _database, Switches, _inTurn), new PayService(_database, Switches, _inTurn), new TableService(Switches, _inTurn),
        ];
        Services = [.. Hosts.Zip(services)];
    }

    /// <summary>Where the services are reached.</summary>
    public static IReadOnlyList<string> Hosts { get; } =
    [
        new Uri(BuildSettings.AccountServerUrl).Host, new Uri(BuildSettings.GameServerUrl).Host, new Uri(BuildSettings.MailServerUrl).Host,
        new Uri(BuildSettings.PayServerUrl).Host, new Uri(BuildSettings.TablesUrl).Host,
    ];

    /// <summary>Who answers at which host.</summary>
    public IReadOnlyList<(string Host, HttpMessageHandler Service)> Services { get; }

    public Switches Switches { get; } = new();

    /// <summary>Waits for the request that is being answered; what comes later is not answered.</summary>
    public void Dispose()
    {
        _turns.Complete();
        _turns.Completion.Wait();
        _database.Dispose();
    }

    /// <summary>For tests: changes a player's state between two requests.</summary>
    internal Task Change(ulong userId, Action<Player> change) => _inTurn.StartNew(() =>
    {
        if (_database.FindById(userId) is not { } account) return;
        change(account.Player);
        _database.Save(account, null);
    });
}
