/*
 * Runs the download of tables at the start of the game against a server held in memory. Publish
 * puts a version list and its files on that server, and Start then starts the game on the same
 * folder, sends the request and waits for its callback. What the tests compare is the names the
 * server was asked for in the latest start and the files left below the save folder. Publish must
 * come before the Start that is to see it.
 */
using System.Net;

namespace Brimwold.Game.Tests;

/// <summary>Starts with a server that knows newer tables.</summary>
[Collection("Game")]
public sealed class S3SendMgrTests : GameTest
{
    const string List = "excellist.txt", Resources = "Resources.bytes", Sound = "Sound.bytes";

    readonly string _folder = Directory.CreateTempSubdirectory("brimwold-").FullName;
    readonly IFileSource _content = FolderFiles.Find()!;
    readonly TableServer _server = new();

    string Tables => $"{_folder}/Save/excel/{BuildSettings.AppVersion}";

    [Fact]
    public void New_tables_are_fetched_once_and_count_from_then_on()
    {
        Publish("1.0.3", (Resources, Change("Resources", "Game/UI/HealthBar", "New")));
        Start();
        Assert.Equal([List, Resources], _server.Asked);
        Start();
        // The list still names version 1.0.3, which is already stored, so no table is asked for.
        Assert.Equal([List], _server.Asked);

        // Only what changed is sent again.
        Publish("1.0.4", (Sound, Change("Sound", "Sound/ButtonSmall", "New")));
        Start();
        // Of 1.0.4 the version keeps just the last number.
        Assert.Equal("4", S3SendMgr.Instance.GetVersion());
        TableManager.Instance.Init();
        Assert.Equal(("New", "New"), (CsvAssistant.GetResourcesCsv().GetRowByKey(700)!.Path, CsvAssistant.GetSoundCsv().GetRowByKey(2)!.Path));
        Assert.Equal([List], Directory.GetFiles(Tables, "*.txt").Select(Path.GetFileName));

        // Those of another version of the game go, and its list counts anew.
        Directory.Move(Tables, Tables + "1");
        Start();
        Assert.Equal([List, Sound], _server.Asked);
        Assert.Equal([Tables], Directory.GetDirectories(Path.GetDirectoryName(Tables)!));
    }

    [Fact]
    public void Whatever_goes_wrong_the_earlier_tables_stay()
    {
        string good = Change("Resources", "Game/UI/HealthBar", "New"), newer = Change("Resources", "Game/UI/HealthBar", "Newer");
        Publish("1.0.3", (Resources, good));
        Start();
        // Each action spoils a complete, newer publication in one way. The list and Resources stay
        // good in the first two, which shows that one bad file holds back the whole set.
        var faults = new Dictionary<string, Action>
        {
            ["a file is missing"] = () => _server.Files.Remove(Sound),
            ["a table is damaged"] = () => _server.Files[Sound] = newer,
            ["a page that answers everything"] = () => _server.TellsTime = false,
            ["a way to another folder"] = () => _server.Files[List] += "\n../../prefs.json",
            ["nobody there"] = _server.Files.Clear,
        };
        foreach (var (fault, happen) in faults)
        {
            // Repairs what the round before has broken; as version 3 is still the stored one,
            // 1.0.4 is new again in every round.
            Publish("1.0.4", (Resources, newer), (Sound, Change("Sound", "Sound/ButtonSmall", "New")));
            _server.TellsTime = true;
            happen();
            Start();
            Assert.True(S3SendMgr.Instance.GetVersion() == "3", fault);
            // Tables are stored as they were sent, still encrypted, so the texts can be compared
            // directly.
            Assert.True(File.ReadAllText($"{Tables}/{Resources}") == good, fault);
            Assert.DoesNotContain("../../prefs.json", _server.Asked);
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    void Publish(string version, params (string Name, string Text)[] files)
    {
        // The version stands in the first line and one file name in each further line, as in
        // "1.0.4\nSound.bytes". Files published earlier stay on the server but are no longer
        // listed.
        _server.Files[List] = string.Join('\n', files.Select(file => file.Name).Prepend(version));
        foreach (var (name, text) in files) _server.Files[name] = text;
    }

    void Start()
    {
        App.Start(new AppOptions { DataFolder = _folder, Content = _content });
        HttpHosts.Serve(new Uri(BuildSettings.TablesUrl).Host, _server);
        // From here on Asked holds the requests of this start alone.
        _server.Asked.Clear();
        TableManager.Instance.Awake();
        int finished = 0;
        S3SendMgr.Instance.Send(() => finished++);
        StepUntil(() => finished > 0);
        // Goes on for ten steps after the first callback, so that a second one would be counted.
        Steps(10);
        Assert.Equal(1, finished);
    }

    /// <summary>The packaged table with other words.</summary>
    string Change(string table, string old, string next) => TextCipher.Encrypt(new TableTexts(_content).Read("CsvData/DynamicCsv/" + table)!.Replace(old, next));

    sealed class TableServer : HttpMessageHandler
    {
        public Dictionary<string, string> Files { get; } = [];
        public List<string> Asked { get; } = [];
        public bool TellsTime { get; set; } = true;

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            var name = request.RequestUri!.AbsolutePath.Replace($"/excel/{BuildSettings.AppVersion}/", "");
            // Noted before the lookup, so requests that end in 404 are seen too.
            Asked.Add(name);
            if (!Files.TryGetValue(name, out var text)) return Task.FromResult(new HttpResponseMessage(HttpStatusCode.NotFound));
            var content = new StringContent(text);
            content.Headers.LastModified = TellsTime ? DateTimeOffset.UnixEpoch : null;
            return Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = content });
        }
    }
}
