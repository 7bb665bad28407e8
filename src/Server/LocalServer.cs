namespace Brimwold.Server;

/// <summary>All services that the game talks to, inside its own process. The engine's HTTP calls reach them without a port.</summary>
public sealed class LocalServer : IDisposable
{
    /// <summary>Nobody else can be there, so these are answered here; a build with an address of its own talks to whoever is there.</summary>
    const string OwnDomain = ".example";

    static readonly (Uri Address, Func<LocalServer, Service> Make)[] All =
    [
        (new(BuildSettings.AccountServerUrl), static all => new AccountService(all._world, all._database, all._members, all.Switches, all._inTurn)),
        (new(BuildSettings.EventServerUrl), static all => new EventService(all.Switches, all._inTurn)),
        (new(BuildSettings.GameServerUrl), static all => new GameService(all._world, all._database, all._members, all.Switches, all._inTurn)),
        (new(BuildSettings.MailServerUrl), static all => new MailService(all._world, all._database, all.Switches, all._inTurn)),
        (new(BuildSettings.PayServerUrl), static all => new PayService(all._database, all.Switches, all._inTurn)),
        (new(BuildSettings.TablesUrl), static all => new TableService(all.Switches, all._inTurn)),
    ];

    readonly ConcurrentExclusiveSchedulerPair _turns = new();
    readonly TaskFactory _inTurn;
    readonly World _world;
    readonly Database _database;
    readonly Members _members;

    public LocalServer(ServerOptions options)
    {
        Handlers.Check();
        _inTurn = new(_turns.ExclusiveScheduler);
        _database = new(options, Switches);
        _world = new(options, Switches);
        _members = new(_world, _database, new(options.Folder));
        _members.CarryOver();
        if (options.ReadyToken != null) _members.SignInReady(options.ReadyToken);
        Services = [.. Here.Select(service => (service.Address.Host, (HttpMessageHandler)service.Make(this)))];
    }

    /// <summary>Where the services are reached.</summary>
    public static IEnumerable<string> Hosts => Here.Select(static service => service.Address.Host);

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

    static IEnumerable<(Uri Address, Func<LocalServer, Service> Make)> Here =>
        All.Where(static service => service.Address.Host.EndsWith(OwnDomain, StringComparison.Ordinal));

    /// <summary>For tests: changes a player's state between two requests.</summary>
    internal Task Change(ulong userId, Action<Player> change) => _inTurn.StartNew(() =>
    {
        var account = _database.FindById(userId) ?? throw new ArgumentException($"there is no player {userId}; he comes with his first login");
        change(account.Player);
        _database.Save(account, null);
    });
}
