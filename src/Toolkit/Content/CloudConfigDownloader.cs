/*
 * Sends one GET and puts the answer into a file or under a key of the settings.
 * TryDownloadCommonConfig uses the second way for the text that CloudConfigManager reads, and
 * CheckCommonConfig offers the same call on the lifecycle object.
 */
namespace Brimwold;

/// <summary>Fetches the switches, or any other file, in one short try.</summary>
public static class CloudConfigDownloader
{
    const float TimeOut = 4;

    /// <summary>
    /// This only stores the text; the switches in use change with the next InitCloudConfig.
    /// </summary>
    public static void TryDownloadCommonConfig(Action<bool>? onFinish) =>
        TryDownloadTo(ResourceConfig.GetRemoteCommonConfig(), CloudConfigManager.Key_CloudConfigJson, false, onFinish, CloudConfigManager.Key_CloudConfigHeader);

    /// <param name="localPath">A file, or a key of the settings.</param>
    /// <param name="checkHeader">Only named in the log.</param>
    public static void TryDownloadTo(string remoteUrl, string localPath, bool ifSaveToFile, Action<bool>? onFinish, string checkHeader)
    {
        GLog.Log("Resource == try download from {0} to {1}", remoteUrl, localPath);
        if (ifSaveToFile) GLog.Log("Resource == Download == Begin Download {0} to {1}", remoteUrl, localPath);
        else GLog.Log("Resource == Download == Begin Download {0} to playerPref: {1} checkHeader: {2}", remoteUrl, localPath, checkHeader);
        // A null File marks an answer that is wanted as text, which the callback then stores
        // itself.
        new HttpCall("GET", remoteUrl) { File = ifSaveToFile ? localPath : null, Timeout = TimeOut }.Send(call =>
        {
            bool succeeded = call.Result == HttpResult.Success;
            // On failure the settings are not touched, so the text of an earlier fetch stays in
            // use.
            if (!succeeded) GLog.LogError(ifSaveToFile ? "Download:{0} with Error :{1}" : "Resource == Download == Download:{0} with Error :{1}", remoteUrl, call.Error);
            else if (ifSaveToFile) GLog.Log("Resource == Download == Download {0} to {1} Success", remoteUrl, localPath);
            else
            {
                GLog.Log("Resource == Download == Finish Download {0} to playerPref:{1} : {2} ", remoteUrl, localPath, call.Text);
                Prefs.SetText(localPath, call.Text);
            }
            // Called after the text is stored, so onFinish can read it at once, and with false
            // after a failure.
            onFinish?.Invoke(succeeded);
        });
    }

    extension(ApplicationLifecycle lifecycle)
    {
        public void CheckCommonConfig(Action<bool>? onFinish) => TryDownloadCommonConfig(onFinish);
    }
}
