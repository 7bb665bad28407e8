namespace Qev.Util;

/// <summary>
/// Calls objects that are no components in every frame. Who registers twice is called twice; changes count from the next call on.
/// While the game is paused only those that ignore the time are called.
/// </summary>
public sealed class Updater : Component
{
    static Updater? updater;

    Action<float>? onUpdate, onUpdateIgnoreTime, onUpdateUI, onUpdateUIIgnoreTime;
    Action? onLateUpdate, onFixedUpdate;

    public static float delta => Time.Delta;
    public static float deltaIgnoreTime => Time.UnscaledDelta;
    public static float AliveTime => Time.Now;
    public static float unscaleAliveTime => Time.UnscaledNow;

    public static Updater GetUpdater() => updater.Alive() ? updater : updater = Get(new Node("updater") { Persistent = true });
    public static Updater Get(Node go) => go.GetOrAdd<Updater>();

    /// <summary>Ends the hub, and with it all that was registered.</summary>
    public static void UpdaterDeinit()
    {
        if (updater.Alive()) updater.Node.Destroy();
        updater = null;
    }

    /// <param name="name">For those who read the call.</param>
    public static void AddUpdate(string name, Action<float> func, bool IgnoreTimeScale)
    {
        if (IgnoreTimeScale) GetUpdater().onUpdateIgnoreTime += func;
        else GetUpdater().onUpdate += func;
    }

    public static void RemoveUpdate(string name, Action<float> func)
    {
        if (!updater.Alive()) return;
        updater.onUpdate -= func;
        updater.onUpdateIgnoreTime -= func;
    }

    public static void AddUpdateUI(Action<float> func, bool IgnoreTimeScale)
    {
        if (IgnoreTimeScale) GetUpdater().onUpdateUIIgnoreTime += func;
        else GetUpdater().onUpdateUI += func;
    }

    public static void RemoveUpdateUI(Action<float> func)
    {
        if (!updater.Alive()) return;
        updater.onUpdateUI -= func;
        updater.onUpdateUIIgnoreTime -= func;
    }

    public static void AddLateUpdate(Action func) => GetUpdater().onLateUpdate += func;
    public static void AddFixedUpdate(Action func) => GetUpdater().onFixedUpdate += func;

    public static void RemoveLateUpdate(Action func)
    {
        if (updater.Alive()) updater.onLateUpdate -= func;
    }

    public static void RemoveFixedUpdate(Action func)
    {
        if (updater.Alive()) updater.onFixedUpdate -= func;
    }

    protected override void Update()
    {
        bool paused = GameModules.IsPaused;
        onUpdateIgnoreTime?.Invoke(deltaIgnoreTime);
        onUpdateUIIgnoreTime?.Invoke(deltaIgnoreTime);
        if (paused) return;
        onUpdate?.Invoke(delta);
        onUpdateUI?.Invoke(delta);
    }

    protected override void LateUpdate()
    {
        if (!GameModules.IsPaused) onLateUpdate?.Invoke();
    }

    protected override void FixedUpdate()
    {
        if (!GameModules.IsPaused) onFixedUpdate?.Invoke();
    }
}
