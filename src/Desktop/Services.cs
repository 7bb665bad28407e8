using Brimwold.Engine;
using Brimwold.Server;

namespace Brimwold.Desktop;

/// <summary>The servers that run inside the program.</summary>
static class Services
{
    public static void Open()
    {
        var server = new LocalServer(new() { Folder = App.Options.DataFolder, Log = text => App.Post(() => Log.Warning($"server: {text}")) });
        foreach (var (host, service) in server.Services) HttpHosts.Serve(host, service);
        App.Stopped += server.Dispose;
    }
}
