using Brimwold.Engine;
using Brimwold.Server;

namespace Brimwold.Desktop;

/// <summary>The servers that run inside the program.</summary>
static class Services
{
    /// <param name="newPlayer">What new accounts have besides the usual.</param>
    public static void Open(string? newPlayer)
    {
        var server = new LocalServer(new()
        {
            Folder = App.Options.DataFolder,
            NewPlayer = newPlayer,
            Time = Time.Clock,
            IsDebug = FeatureSwitches.IsDebug,
            Log = text => App.Post(() => Log.Warning($"server: {text}")),
            ShowCode = code => App.Post(() => MessageNotice.Show(code)),
        });
        foreach (var (host, service) in server.Services) HttpHosts.Serve(host, service);
        App.Stopped += server.Dispose;
    }
}
