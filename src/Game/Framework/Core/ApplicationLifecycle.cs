namespace Brimwold;

/// <summary>The settings of the whole program, its pause and its end, and the back key that quits when it is pressed twice.</summary>
public sealed class ApplicationLifecycle : Component
{
    static volatile bool _isQuit;

    public static ApplicationLifecycle? Instance { get; private set; }

    /// <summary>The program ends; threads in the background stop.</summary>
    public static bool IsQuit => _isQuit;

    protected override void Wake()
    {
        Instance = this;
        _isQuit = false;
        App.Quitting += Quit;
    }

    protected override void OnDestroy()
    {
        App.Quitting -= Quit;
        Instance = null;
    }

    void Quit() => _isQuit = true;
}
