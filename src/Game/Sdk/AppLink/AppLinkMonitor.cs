namespace Brimwold;

/// <summary>Hears of addresses that lead into the game: the one it was started with, and those that come while it runs.</summary>
public sealed class AppLinkMonitor : Component
{
    /// <summary>Null until it is made.</summary>
    public static AppLinkMonitor? Instance { get; private set; }

    /// <summary>Hears of every address, behind those that listen to its path.</summary>
    public static Action<AppLinkResult>? DefaultAppLinkCallback
    {
        get => OnePerRun<Listeners>.Instance.Default;
        set => OnePerRun<Listeners>.Instance.Default = value;
    }

    internal static Dictionary<string, List<Action<AppLinkResult>>> ByPath => OnePerRun<Listeners>.Instance.ByPath;

    /// <summary>Whoever wants to hear of the first address listens before.</summary>
    public static void Init()
    {
        if (!Instance.Alive()) new Node("AppLinkMonitor").Add<AppLinkMonitor>();
    }

    /// <param name="path">Exactly as it stands in the address.</param>
    public static void AddListener(string path, Action<AppLinkResult> action)
    {
        if (!ByPath.TryGetValue(path, out var actions)) ByPath[path] = actions = [];
        if (!actions.Contains(action)) actions.Add(action);
    }

    protected override void Wake()
    {
        (Instance, Node.Persistent) = (this, true);
        App.Opened += Follow;
        if (App.Options.Link is { Length: > 0 } link) Follow(link);
    }

    protected override void OnDestroy()
    {
        App.Opened -= Follow;
        Instance = null;
    }

    static void Follow(string url)
    {
        // A bare path is an address of a file on some systems, and none on others.
        if (!Uri.TryCreate(url, UriKind.Absolute, out var uri) || uri.IsFile)
        {
            GLog.LogWarning("AppLink: what the game was opened with is no address");
            return;
        }
        GLog.Log("AppLink AbsolutePath={0}", uri.AbsolutePath);
        var result = new AppLinkResult(uri);
        foreach (var action in ByPath.GetValueOrDefault(uri.AbsolutePath)?.ToArray() ?? []) action(result);
        DefaultAppLinkCallback?.Invoke(result);
    }

    sealed class Listeners
    {
        public readonly Dictionary<string, List<Action<AppLinkResult>>> ByPath = [];
        public Action<AppLinkResult>? Default;
    }
}
