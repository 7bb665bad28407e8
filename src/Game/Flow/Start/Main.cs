namespace QevFramework;

/// <summary>
/// Where the game begins: brings the framework up in its order, and passes frames, pause and focus on to the modules. Plain objects
/// run their routines on it.
/// </summary>
public sealed class Main : Component
{
    readonly ModuleManager _modules = ModuleManager.Instance;

    public static Main mainObject { get; private set; } = null!;

    /// <summary>The China edition. On from the moment when the login has been entered.</summary>
    public static bool isCn { get; set; }

    /// <summary>The first phase.</summary>
    public Action Begin { get; init; } = SignIn;

    public static void SignIn() => GameLogicManager.Instance.ChangeStrategy(GameLogicState.Login, true);

    protected override void Wake()
    {
        mainObject = this;
        Node.Persistent = true;
        Node.Add<ApplicationLifecycle>();
        Node.Add<DeviceInteract>();
        _modules.Awake();
        AppLinkManager.Instance.Init();
        AppLinkMonitor.Init();
        App.Paused += _modules.Pause;
        App.Focused += _modules.Focus;
    }

    protected override void Start()
    {
        _modules.Init(1);
        _modules.Init(2);
        Begin();
        isCn = true;
    }

    protected override void Update() => _modules.OnUpdate(Time.Delta);
    protected override void LateUpdate() => _modules.LateUpdate(Time.Delta);
    protected override void FixedUpdate() => _modules.FixedUpdate();

    protected override void OnDestroy()
    {
        App.Paused -= _modules.Pause;
        App.Focused -= _modules.Focus;
        _modules.Destroy();
        isCn = false;
    }
}
