using Brimwold.Engine;
using Brimwold.Server;
using Quarn.CNUser;

namespace Brimwold.Desktop;

/// <summary>The servers that run inside the program. They wake up while the player sees the first pictures.</summary>
static class Services
{
    /// <param name="newPlayer">What new accounts have besides the usual. Somebody is signed in then, and knows the guide; without it the real first start is played.</param>
    /// <param name="troubles">Counted from now.</param>
    public static void Open(string? newPlayer, IReadOnlyList<Trouble> troubles)
    {
        var options = new ServerOptions
        {
            Folder = App.Options.DataFolder,
            NewPlayer = newPlayer,
            ReadyToken = newPlayer == null ? null : ReadyAccount.Prepare(),
            Time = Time.Clock,
            Seed = Rand.Int(0, int.MaxValue),
            IsDebug = FeatureSwitches.IsDebug,
            Log = text => App.Post(() => Log.Warning($"server: {text}")),
            ShowCode = code => App.Post(() => MessageNotice.Show(code)),
            TellDamage = saved => App.Post(() => NoteDialog.Show(saved is { } time ? $"Disk_Restored({time.ToLocalTime():yyyy/MM/dd HH:mm})" : "Disk_Lost")),
        };
        var server = Task.Run(() => Wake(options));
        foreach (string host in LocalServer.Hosts) HttpHosts.Serve(host, new Bell(server, host));
        App.Stopped += () => server.Result?.Dispose();
        foreach (var trouble in troubles) Timers.After(trouble.At, () => { if (server.Result is { } awake) trouble.Make(awake.Switches); }, unscaled: true);
    }

    static LocalServer? Wake(ServerOptions options)
    {
        try { return new(options); }
        catch (Exception e)
        {
            App.Post(() =>
            {
                Log.Exception(e);
                // Nothing works without it, and what follows would blame the network.
                NoteDialog.Show(e is NewerDataException ? "Disk_Newer" : "Disk_Failure", App.Quit);
            });
            return null;
        }
    }

    /// <summary>Requests wait here until the server is awake, and go on in their order.</summary>
    sealed class Bell(Task<LocalServer?> server, string host) : HttpMessageHandler
    {
        HttpMessageInvoker? _service;

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            if (await server is not { } awake) throw new HttpRequestException("the server does not wake up");
            _service ??= new(awake.Services.First(service => service.Host == host).Service);
            return await _service.SendAsync(request, cancellationToken);
        }
    }
}
