namespace Brimwold;

/// <summary>Whoever heard of addresses that lead into the game need not any more; where one leads that has to do with the account.</summary>
public static class AppLinkListeners
{
    extension(AppLinkMonitor)
    {
        public static void RemoveListener(string path) => AppLinkMonitor.ByPath.Remove(path);
        public static void RemoveListener(string path, Action<AppLinkResult> action) => AppLinkMonitor.ByPath.GetValueOrDefault(path)?.Remove(action);
    }

    extension(AppLinkManager links)
    {
        /// <summary>The link home shows the settings, where the account is.</summary>
        public void HandleLogin()
        {
            GLog.Log("AppLinkManager_HanldeLogin_{0}", links.GetLinkTarget());
            if (links.GetLinkTarget() == AppLinkTarget.eHome) QevGame.UI.OpenUI(WindowID.SettingUIPanel);
        }
    }
}
