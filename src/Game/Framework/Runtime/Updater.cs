namespace Qev.Util;

/// <summary>
/// Calls objects that are no components in every frame. Who registers twice is called twice; changes count from the next call on.
/// While the game is paused only those that ignore the time are called.
/// </summary>
public sealed class Updater : Component
{
    internal static Updater? _updater;

    Action<float>? _onUpdateUI, _onUpdateUIIgnoreTime;

    public static float delta => Time.Delta;
    public static float deltaIgnoreTime => Time.UnscaledDelta;

    public static Updater GetUpdater() => _updater.Alive() ? _updater : _updater = Get(new Node("updater") { Persistent = true });
    public static Updater Get(Node go) => go.GetOrAdd<Updater>();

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

    protected override void Update()
    {
        bool paused = GameModules.IsPaused;
        _onUpdateUIIgnoreTime?.Invoke(deltaIgnoreTime);
        if (!paused) _onUpdateUI?.Invoke(delta);
    }
}
