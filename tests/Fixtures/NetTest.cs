using Brimwold.Server;
using Brimwold.Server.State;
using Proto.User;
using Quarn.CNUser;

namespace Brimwold.Game.Tests;

/// <summary>A player with the game's own client, tables and server, each in a folder that outlives a restart.</summary>
public abstract class NetTest : GameTest
{
    protected NetTest(string? folder = null)
    {
        Folder = folder ?? Directory.CreateTempSubdirectory("brimwold-").FullName;
        Open();
    }

    protected LocalServer Server { get; private set; } = null!;
    protected static GameDataUser User => GameDataHub.User;

    /// <summary>The player is told to wait.</summary>
    protected static bool IsWaiting => QevGame.UI.TryGetUI(WindowID.NetDoing, out _);

    /// <summary>Every request reaches the server twice.</summary>
    protected bool Repeats { get; set; }

    /// <summary>So many requests with a key are carried out, but their answers are lost.</summary>
    protected int LostAnswers
    {
        get => Volatile.Read(ref _lostAnswers);
        set => Volatile.Write(ref _lostAnswers, value);
    }

    /// <summary>Between the game and the server; by default all goes through.</summary>
    protected Func<HttpRequestMessage, HttpResponseMessage?> Way { get; set; } = _ => null;

    /// <summary>How long the answer to a request that nobody waits for is on its way.</summary>
    protected Func<Task> Back { get; set; } = () => Task.CompletedTask;

    protected string Folder { get; }

    /// <summary>What the game and its server take for the time. It stands still, or they would disagree about a second that passes between them.</summary>
    protected virtual TimeProvider Clock { get; } = new HandClock { Now = DateTimeOffset.UtcNow };

    int _lostAnswers, _starts;

    /// <summary>He has signed in on this device before.</summary>
    protected virtual bool HasAccount => true;

    protected string Stored => File.ReadAllText(Path.Combine(Folder, "prefs.json"));

    /// <summary>The game begins; what was on its way when it ended last is lost.</summary>
    protected void Open()
    {
        App.Start(new AppOptions { Content = FolderFiles.Find(), DataFolder = Folder });
        Time.Clock = Clock;
        var server = Server = new(new() { Folder = Folder, Seed = Seed + _starts++, Time = Clock, ReadyToken = HasAccount ? ReadyAccount.Prepare() : null });
        foreach (var (host, service) in server.Services) HttpHosts.Serve(host, new Network(this, service));
        App.Stopped += server.Dispose;
        ModuleManager.Instance.Awake();
        ModuleManager.Instance.Init(1);
        SourceTables.Open();
        TableManager.Instance.Init();
        DataCenter.Instance.LoadAll();
        TalentRules.Init();
        QevGame.UI.LoadPanelTable();
        App.Quitting += ModuleManager.Instance.Destroy;
        App.Update += static () => ModuleManager.Instance.OnUpdate(Time.Delta);
    }

    /// <summary>The player stands somewhere else, and knows it.</summary>
    private protected void Prepare(Action<Player> change)
    {
        LogIn();
        Change(change);
        LogIn();
        User.Info.SetLevelUpStartLevel(0);
    }

    /// <summary>At the server; the game has not heard of it.</summary>
    private protected void Change(Action<Player> change) => Server.Change(User.Account.UserId, change).Wait();

    /// <summary>Logs in, and waits until all that follows from it is done.</summary>
    protected static UserLoginResponse LogIn()
    {
        UserLoginResponse? answer = null;
        bool listed = false;
        NetworkManager.Login(player => answer = player, error => Assert.Fail($"{error}"), _ => listed = true, error => Assert.Fail($"{error}"));
        StepUntil(() => answer != null && listed && !HttpNetManager.Instance.IfCacheSyncing);
        return answer!;
    }

    /// <summary>A battle of the current chapter, which brings ten pieces of gold.</summary>
    /// <param name="atEnd">Before the server hears of it.</param>
    protected static void Fight(bool win, Action? atEnd = null)
    {
        var mode = GameDataHub.Mode;
        mode.SetMode(GameMode.MainMission, User.Chapter.GetMaxSelectableChapter(), isResume: false);
        if (Currency.GetVitality() >= Constant.VitalityCostMainMission) Currency.ConsumeVitality(Constant.VitalityCostMainMission);
        BrimwoldNetwork.DoGameStart();
        (mode.GameOverResult.Finish, mode.GameOverResult.ServerRewards) = (win, [new(2, 10)]);
        atEnd?.Invoke();
        BrimwoldNetwork.DoGameEnd();
    }

    /// <summary>The next login must tell nothing new.</summary>
    protected static void Compare()
    {
        var known = (User.Info.Gold, User.Info.Diamond, User.Info.Level, User.Info.Exp, User.Info.Power, User.Chapter.CurrentChapterId, Items(), Equipment(), Progress());
        var player = LogIn();
        Assert.Equal(known, ((int)player.UserCurrency.Coins, (int)player.UserCurrency.Diamonds, (int)player.UserLevel.Level, (int)player.UserLevel.Exp,
            (int)player.UserLifeValue.Value, (int)player.UserMission.MissionId, Items(), Equipment(), Progress()));
    }

    /// <summary>Asks, and waits until it is done.</summary>
    protected static void Do<T>(Action<Action<T>, Action<PBErrorMsg>> request)
    {
        bool done = false;
        request(_ => done = true, error => Assert.Fail($"{error}"));
        StepUntil(() => done);
    }

    static string Items() => string.Join(' ', User.Items.Items.Where(item => item.Count > 0).OrderBy(item => item.ItemId));

    static string Progress()
    {
        var (chapter, settings) = (User.Chapter, PlayerPrefsManager.Instance);
        var adverts = Enum.GetValues<AdPlacement>().Select(placement => settings.GetAdDailyMax(placement) - settings.GetAdRemainTimes(placement));
        return $"{chapter.BoxLog} {TalentRules.GetCurrentTalentId()} {TalentRules.GetCurrentBigTalentId()} {string.Join(',', EquipManager.Instance.GetScrollItems().Select(item => item.DropCount))} {chapter.MaxMissionWave} {chapter.SurvivalSeconds} {User.Info.PowerTimestamp} "
            + $"{chapter.CoinDropCount} {chapter.MeatDropCount} {chapter.ScrollDropCount} {string.Join(',', chapter.DropEquipIds)} "
            + $"{string.Join(',', chapter.ChallengeRecords)} {string.Join(',', chapter.ChallengeRewardLogs)} {string.Join(',', adverts)}";
    }

    static string Equipment() => string.Join(' ', EquipManager.Instance.Equips.Values.OrderBy(piece => piece.RowID).Select(piece => $"{piece.RowID}:{piece.EquipID}:{piece.Level}:{piece.WearPos}"));

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    sealed class Network(NetTest test, HttpMessageHandler server) : DelegatingHandler(server)
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            if (test.Way(request) is { } answer) return answer;
            if (test.Repeats) (await base.SendAsync(request, cancellationToken)).Dispose();
            var known = await base.SendAsync(request, cancellationToken);
            if (!request.Headers.Contains("messageGuid")) await test.Back();
            else if (test.LostAnswers > 0)
            {
                known.Dispose();
                test.LostAnswers--;
                throw new HttpRequestException("the answer is lost");
            }
            return known;
        }
    }
}
