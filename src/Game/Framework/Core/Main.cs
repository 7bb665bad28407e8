namespace QevFramework;

/// <summary>
/// Where the game begins: brings the framework up in its order, and passes frames, pause and focus on to the modules. Plain objects
/// run their routines on it.
/// </summary>
public sealed class Main : Component
{
    readonly ModuleManager m_modules = ModuleManager.Instance;

    public static Main mainObject { get; private set; } = null!;

    /// <summary>The China edition. On from the moment when the login has been entered.</summary>
    public static bool isCn { get; set; }

    protected override void Wake()
    {
        mainObject = this;
        Node.Persistent = true;
        Node.Add<ApplicationLifecycle>();
        m_modules.Awake();
        AppLinkMonitor.Init();
        AppLinkManager.Instance.Init();
        App.Paused += m_modules.Pause;
        App.Focused += m_modules.Focus;
    }

    protected override void Start()
    {
        m_modules.Init(1);
        m_modules.Init(2);
        GameLogicManager.Instance.ChangeStrategy(GameLogicState.Login, true);
        isCn = true;
    }

    protected override void Update() => m_modules.OnUpdate(Time.Delta);
    protected override void LateUpdate() => m_modules.LateUpdate(Time.Delta);
    protected override void FixedUpdate() => m_modules.FixedUpdate();

    protected override void OnDestroy()
    {
        App.Paused -= m_modules.Pause;
        App.Focused -= m_modules.Focus;
        m_modules.Destroy();
        isCn = false;
    }
}
