namespace Qev.Util;

/// <summary>
/// Calls objects that are no components in every frame. Who registers twice is called twice; changes count from the next call on.
/// While the game is paused only those that ignore the time are called.
/// </summary>
public sealed class Updater : Component
{
    static Updater? _updater;

    Action<float>? _onUpdate, _onUpdateIgnoreTime, _onUpdateUI, _onUpdateUIIgnoreTime;
    Action? _onLateUpdate, _onFixedUpdate;

    public static float delta => Time.Delta;
    public static float deltaIgnoreTime => Time.UnscaledDelta;
    public static float AliveTime => Time.Now;
    public static float unscaleAliveTime => Time.UnscaledNow;

    public static Updater GetUpdater() => _updater.Alive() ? _updater : _updater = Get(new Node("updater") { Persistent = true });
    public static Updater Get(Node go) => go.GetOrAdd<Updater>();

    /// <summary>Ends the hub, and with it all that was registered.</summary>
    public static void UpdaterDeinit()
    {
        if (_updater.Alive()) _updater.Node.Destroy();
        _updater = null;
    }

    /// <param name="name">For those who read the call.</param>
    public static void AddUpdate(string name, Action<float> func, bool IgnoreTimeScale)
    {
        if (IgnoreTimeScale) GetUpdater()._onUpdateIgnoreTime += func;
        else GetUpdater()._onUpdate += func;
    }

    public static void RemoveUpdate(string name, Action<float> func)
    {
        if (!_updater.Alive()) return;
        _updater._onUpdate -= func;
        _updater._onUpdateIgnoreTime -= func;
    }

    public static void AddUpdateUI(Action<float> func, bool IgnoreTimeScale)
    {
        if (IgnoreTimeScale) GetUpdater()._onUpdateUIIgnoreTime += func;
        else GetUpdater()._onUpdateUI += func;
    }

    public static void RemoveUpdateUI(Action<float> func)
    {
        if (!_updater.Alive()) return;
        _updater._onUpdateUI -= func;
        _updater._onUpdateUIIgnoreTime -= func;
    }

    public static void AddLateUpdate(Action func) => GetUpdater()._onLateUpdate += func;
    public static void AddFixedUpdate(Action func) => GetUpdater()._onFixedUpdate += func;

    public static void RemoveLateUpdate(Action func)
    {
        if (_updater.Alive()) _updater._onLateUpdate -= func;
    }

    public static void RemoveFixedUpdate(Action func)
    {
        if (_updater.Alive()) _updater._onFixedUpdate -= func;
    }

    protected override void Update()
    {
        bool paused = GameModules.IsPaused;
        _onUpdateIgnoreTime?.Invoke(deltaIgnoreTime);
        _onUpdateUIIgnoreTime?.Invoke(deltaIgnoreTime);
        if (paused) return;
        _onUpdate?.Invoke(delta);
        _onUpdateUI?.Invoke(delta);
    }

    protected override void LateUpdate()
    {
        if (!GameModules.IsPaused) _onLateUpdate?.Invoke();
    }

    protected override void FixedUpdate()
    {
        if (!GameModules.IsPaused) _onFixedUpdate?.Invoke();
    }
}
