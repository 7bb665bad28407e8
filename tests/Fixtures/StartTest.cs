using System.Collections.Concurrent;
using System.Net;
using Brimwold.Server;
using Quarn.CNUser;

namespace Brimwold.Game.Tests;

/// <summary>The whole game with its own servers, from the first scene on.</summary>
public abstract class StartTest : GameTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("brimwold-").FullName;

    readonly ConcurrentQueue<string> _codes = [];

    /// <summary>What the player's phone would get.</summary>
    protected string TakeCode()
    {
        string? code = null;
        StepUntil(() => _codes.TryDequeue(out code));
        return code!;
    }

    protected static ApplicationLifecycleLoadingPanel_CN Panel => ApplicationLifecycleLoadingPanel_CN.Instance!;
    protected static GameLogicState Phase => GameLogicManager.Instance.GetCurrentStrategyType();
    protected static bool IsOutside() => Phase == GameLogicState.Outside;

    /// <summary>The address of a service that cannot be reached.</summary>
    protected string Down { get; set; } = "";

    /// <summary>He has signed in on this device before.</summary>
    protected virtual bool HasAccount => true;

    /// <summary>What the server takes for the time.</summary>
    protected virtual TimeProvider Clock => TimeProvider.System;

    /// <summary>Somebody who has heard of the first page that opens, so that no news greets him.</summary>
    protected const string KnowsEquipment = """{"systemMask": 16}""";

    /// <summary>What he has besides the usual, as JSON.</summary>
    protected string? NewPlayer { get; set; }

    protected LocalServer Server { get; private set; } = null!;
    protected string Folder => _folder;

    protected IFileSource? Content { get; set; } = FolderFiles.Find();

    protected void Start()
    {
        App.Start(new AppOptions { Content = Content, DataFolder = _folder });
        var server = Server = new(new() { Folder = _folder, Seed = 1, Time = Clock, NewPlayer = NewPlayer, ReadyToken = HasAccount ? ReadyAccount.Prepare() : null, ShowCode = _codes.Enqueue });
        foreach (var (host, service) in server.Services) HttpHosts.Serve(host, new Network(this, service));
        App.Stopped += server.Dispose;
        Texts.Find = LanguageTexts.Instance.Find;
        FirstScene.Open();
    }

    /// <param name="isNew">He has not seen more of the game than it remembers itself; all others know its story.</param>
    protected static void Enter(bool isNew = false)
    {
        if (!isNew) VideoPanel.IsSeen = true;
        SignIn();
        StepUntil(() => Phase == GameLogicState.StartLoading);
        if (!isNew) StepUntil(IsOutside);
    }

    protected static void SignIn()
    {
        App.Step();
        StepUntil(() => Panel.background.Active);
        Panel.mToggle.Value = true;
        Panel.buttonEnter.IfSkipClickValid = true;
        Panel.buttonEnter.Click();
        Steps(ButtonCtrl.ClickDelay);
    }

    /// <summary>The server answers in time.</summary>
    protected static void Step(int count)
    {
        for (int i = 0; i < count; i++)
        {
            HttpHosts.FinishAnswers();
            App.Step();
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    sealed class Network(StartTest test, HttpMessageHandler server) : DelegatingHandler(server)
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            test.Down != "" && request.RequestUri!.AbsoluteUri.StartsWith(test.Down) ? Task.FromResult(new HttpResponseMessage(HttpStatusCode.BadGateway))
            : base.SendAsync(request, cancellationToken);
    }
}
