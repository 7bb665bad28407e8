/*
 * Lets classes that are no components be called in each update, late update and fixed update.
 * UpdaterSteps puts their delegates into the lists of one UpdaterCalls component, which invokes
 * them. Adding creates that component when there is none; removing never does. While the game is
 * paused, only the list that ignores the time scale is called.
 */
namespace Qev.Util;

/// <summary>More calls in every frame, on the node of <see cref="Updater"/> and by its rules.</summary>
public sealed class UpdaterCalls : Component
{
    static UpdaterCalls? _calls;

    internal Action<float>? _onUpdate, _onUpdateIgnoreTime;
    internal Action? _onLateUpdate, _onFixedUpdate;

    /// <summary>Null before the first call was asked for.</summary>
    internal static UpdaterCalls? Existing => _calls.Alive() ? _calls : null;
    internal static UpdaterCalls Instance => Existing ?? (_calls = Updater.GetUpdater().Node.GetOrAdd<UpdaterCalls>());

    protected override void Update()
    {
        // Read before any callback runs, so a pause begun in the first list holds back _onUpdate
        // only from the next frame.
        bool paused = GameModules.IsPaused;
        _onUpdateIgnoreTime?.Invoke(Time.UnscaledDelta);
        if (!paused) _onUpdate?.Invoke(Time.Delta);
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

public static class UpdaterSteps
{
    extension(Updater)
    {
        public static float AliveTime => Time.Now;
        public static float unscaleAliveTime => Time.UnscaledNow;

        /// <summary>Ends the hub, and with it all that was registered.</summary>
        public static void UpdaterDeinit()
        {
            if (Updater._updater.Alive()) Updater._updater.Node.DestroyNow();
            Updater._updater = null;
        }

        /// <param name="name">For those who read the call.</param>
        public static void AddUpdate(string name, Action<float> func, bool IgnoreTimeScale)
        {
            // The delegate itself is the key, not the name. Added twice, it is called twice in a
            // frame, and one removal takes out one of the two.
            if (IgnoreTimeScale) UpdaterCalls.Instance._onUpdateIgnoreTime += func;
            else UpdaterCalls.Instance._onUpdate += func;
        }

        public static void RemoveUpdate(string name, Action<float> func)
        {
            // Existing instead of Instance, so that a late removal does not bring the hub back.
            if (UpdaterCalls.Existing is not { } calls) return;
            // The caller does not say which list it chose, so both are tried; taking out a
            // delegate that is not there changes nothing.
            calls._onUpdate -= func;
            calls._onUpdateIgnoreTime -= func;
        }

        public static void AddLateUpdate(Action func) => UpdaterCalls.Instance._onLateUpdate += func;
        public static void AddFixedUpdate(Action func) => UpdaterCalls.Instance._onFixedUpdate += func;

        public static void RemoveLateUpdate(Action func)
        {
            if (UpdaterCalls.Existing is { } calls) calls._onLateUpdate -= func;
        }

        public static void RemoveFixedUpdate(Action func)
        {
            if (UpdaterCalls.Existing is { } calls) calls._onFixedUpdate -= func;
        }
    }
}
