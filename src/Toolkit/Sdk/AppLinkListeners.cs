namespace Brimwold;

/// <summary>Whoever heard of addresses that lead into the game need not any more.</summary>
public static class AppLinkListeners
{
    extension(AppLinkMonitor)
    {
        public static void RemoveListener(string path) => AppLinkMonitor.ByPath.Remove(path);
        public static void RemoveListener(string path, Action<AppLinkResult> action) => AppLinkMonitor.ByPath.GetValueOrDefault(path)?.Remove(action);
    }
}
