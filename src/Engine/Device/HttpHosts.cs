using System.Net;

namespace Brimwold.Engine;

/// <summary>Who answers HTTP calls: the network, the disk, or a server inside this process.</summary>
public static class HttpHosts
{
    static readonly Dictionary<string, HttpMessageInvoker> Own = new(StringComparer.OrdinalIgnoreCase);
    static readonly HttpMessageInvoker Disk = new(new DiskHandler());
    static readonly List<Task> Asked = [];
    static readonly Lazy<HttpMessageInvoker> Network = new(static () => Connect(DecompressionMethods.All)), Plain = new(static () => Connect(DecompressionMethods.None));

    /// <summary>From now on this server answers all calls to a host, on a thread of the pool, without a port or a certificate.</summary>
    public static void Serve(string host, HttpMessageHandler server)
    {
        lock (Own) Own[host] = new(server);
    }

    /// <summary>
    /// Waits until the servers inside this process have answered all that was asked. A scripted run does it before each step:
    /// so the game sees the answers after the same steps on every machine.
    /// </summary>
    public static void FinishAnswers()
    {
        Task[] open;
        lock (Asked)
        {
            Asked.RemoveAll(static t => t.IsCompleted);
            open = [.. Asked];
        }
        Task.WaitAll(open);
    }

    internal static void Expect(Task exchange)
    {
        lock (Asked)
        {
            Asked.RemoveAll(static t => t.IsCompleted);
            Asked.Add(exchange);
        }
    }

    /// <summary>Some calls get an answer without any network.</summary>
    internal static bool ServesAny => Own.Count > 0;

    internal static bool ServesItself(string address)
    {
        lock (Own) return Uri.TryCreate(address, UriKind.Absolute, out var uri) && Own.ContainsKey(uri.Host);
    }

    /// <summary>Who answers there; for other clients than <see cref="HttpCall"/>.</summary>
    /// <param name="packed">Answers may be compressed on their way. Then nobody knows their length, and none goes on where it broke off.</param>
    public static HttpMessageInvoker For(Uri address, bool packed = true)
    {
        if (address.IsFile) return Disk;
        if (Device.SimulateOffline) throw new HttpRequestException("offline, simulated");
        lock (Own) return Own.GetValueOrDefault(address.Host) ?? (packed ? Network : Plain).Value;
    }

    internal static void Clear()
    {
        lock (Own) Own.Clear();
    }

    static HttpMessageInvoker Connect(DecompressionMethods unpacks) =>
        new(new SocketsHttpHandler { AutomaticDecompression = unpacks, UseCookies = false, ConnectTimeout = TimeSpan.FromSeconds(20) });

    sealed class DiskHandler : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            string path = request.RequestUri!.LocalPath;
            return Task.FromResult(File.Exists(path)
                ? new HttpResponseMessage(HttpStatusCode.OK) { Content = new StreamContent(File.OpenRead(path)) }
                : new HttpResponseMessage(HttpStatusCode.NotFound));
        }
    }
}
