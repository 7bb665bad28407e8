namespace Brimwold;

/// <summary>Hears of links that lead into the game.</summary>
public sealed partial class AppLinkMonitor : Component
{
    static AppLinkMonitor? _instance;

    public static void Init()
    {
        if (!_instance.Alive()) _instance = new Node("AppLinkMonitor") { Persistent = true }.Add<AppLinkMonitor>();
    }
}
