using Brimwold.Engine;
using Pellack.Framework.Utility.Readers;

namespace Brimwold.Server.Tests;

/// <summary>A server with the game's own tables, on a clock that only the test moves.</summary>
sealed class TestServer : TimeProvider, IDisposable
{
    readonly string _folder;
    readonly bool _isOwn;
    LocalServer _server = null!;

    static TestServer() => CsvReader.Packaged = new TableTexts(FolderFiles.Find()!).Read;

    /// <param name="folder">Of the player's files; without one it has its own, which goes with it.</param>
    public TestServer(string? folder = null)
    {
        _isOwn = folder == null;
        _folder = folder ?? Directory.CreateTempSubdirectory("server").FullName;
        Start();
    }

    /// <summary>A Wednesday noon.</summary>
    public DateTimeOffset Now { get; set; } = new(2026, 12, 30, 12, 0, 0, TimeSpan.Zero);
    public bool IsDebug { get; init; }
    public List<string> Lines { get; } = [];

    /// <summary>That the player was shown in place of text messages.</summary>
    public List<string> Codes { get; } = [];

    /// <summary>From when the player's state is, for each time that it was damaged.</summary>
    public List<DateTimeOffset?> Damages { get; } = [];
    public Switches Switches => _server.Switches;
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    public override DateTimeOffset GetUtcNow() => Now;

    /// <summary>A new process with the same files.</summary>
    public void Restart()
    {
        _server.Dispose();
        Start();
    }

    public HttpResponseMessage Send(HttpRequestMessage request)
    {
        using var way = new HttpMessageInvoker(_server.Services.Single(service => service.Host == request.RequestUri!.Host).Service, disposeHandler: false);
        return way.SendAsync(request, default).GetAwaiter().GetResult();
    }

    /// <summary>As the pay dialog does it.</summary>
    public void Settle(string order, bool paid)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{BuildSettings.PayServerUrl}/orders/{order}") { Content = new StringContent(paid ? "paid" : "cancelled") };
        Assert.True(Send(request).IsSuccessStatusCode);
    }

    /// <summary>Puts the first player where a test begins; he learns of it when he logs in.</summary>
    public void Change(Action<State.Player> change) => _server.Change(10001, change).Wait();

    public void Dispose()
    {
        _server.Dispose();
        if (_isOwn) Directory.Delete(_folder, recursive: true);
    }

    void Start() => _server = new(new() { Folder = _folder, Seed = 1, Time = this, IsDebug = IsDebug, Log = Lines.Add, ShowCode = Codes.Add, TellDamage = Damages.Add });
}
