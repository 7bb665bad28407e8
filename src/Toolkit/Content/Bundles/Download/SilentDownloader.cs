/*
 * Checks, downloads and loads one bundle group from a component on its own persistent node.
 * TryStartSlientDownload creates the node, Start asks for the check, and OnCheckFinish goes to
 * Download or straight to Load; a download that succeeds leads to Load as well. The endings
 * destroy the node, and OnDestroy then hands the outcome to the stored callback. State and
 * callback are static, so they outlast the component.
 */
namespace Brimwold;

/// <summary>Fetches and loads the heroes of the main menu while nobody looks.</summary>
public sealed class SilentDownloader : Component
{
    public enum SilentState { None, Download, Load, Fail, Success }

    public const string MainMenuGroupName = "mainmenu_heroui";
    public static readonly string[] AtlasToLoad = ["assets/_resources/mainmenu/heroui/atlas/heroui.asset"];

    static Action<bool>? _onLoaded;

    /// <summary>
    /// Counts downloads in all, not repeats: failures take it from 3 to 2, 1 and 0, and the third
    /// one ends the run.
    /// </summary>
    int _tryTime = 3;

    public static SilentState CurrentState { get; private set; }

    /// <summary>Does nothing while one is at work.</summary>
    public static void TryStartSlientDownload(Action<bool>? onLoad)
    {
        // Without an instance, in editor mode or after a success this leaves without calling
        // onLoad.
        if (ResourceBundles.Instance is not { CurrentResMode: not ResourceMode.eEditor } || CurrentState is not (SilentState.None or SilentState.Fail)) return;
        _onLoaded = onLoad;
        // A Success that was kept would refuse the next start after the app has stopped.
        App.Stopped += static () => CurrentState = SilentState.None;
        new Node("========== SilentDownload ==========") { Persistent = true }.Add<SilentDownloader>();
    }

    protected override void Start()
    {
        // For a group that the catalogue lacks, the state stays None, so the callback hears false
        // and a later call may try again.
        if (ResourceBundles.Instance is { } all && all.IfHaveBundleGroup(MainMenuGroupName)) all.resourceCheckHelper?.CheckGroupResources(MainMenuGroupName, true, false, OnCheckFinish);
        else Node.Destroy();
    }

    protected override void OnDestroy()
    {
        // Given up on its way, it may begin again.
        if (CurrentState is SilentState.Download or SilentState.Load) CurrentState = SilentState.Fail;
        // Emptied before the call, because the callback may start a new run that stores its own.
        var onLoaded = _onLoaded;
        _onLoaded = null;
        onLoaded?.Invoke(CurrentState == SilentState.Success);
    }

    void OnCheckFinish(string groupName, bool ifFinish, int downloadCount, int downloadSize, List<string>? downloadList)
    {
        GLog.Log("SilentDownloader == OnCheckFinish == {0}-{1}-{2}-{3}", groupName, ifFinish, downloadCount, downloadSize);
        if (!ifFinish) return;
        if (downloadCount == 0) GLog.Log("SilentDownloader Check Success");
        if (downloadCount == 0) Load();
        else Download();
    }

    void Download()
    {
        CurrentState = SilentState.Download;
        ResourceBundles.Instance!.DownloadBundleGroup(MainMenuGroupName, OnDownloadGroup);
    }

    void Load()
    {
        CurrentState = SilentState.Load;
        ResourceBundles.Instance!.LoadBundleGroupAsyn(MainMenuGroupName, OnLoadGroup);
    }

    void OnDownloadGroup(BundleGroup group, bool ifSuccess)
    {
        if (ifSuccess)
        {
            Load();
            return;
        }
        CurrentState = SilentState.Fail;
        GLog.LogError("SilentDownloader 下载失败 == {0}", group.GroupName);
        if (--_tryTime < 1)
        {
            Node.Destroy();
            return;
        }
        GLog.Log("SilentDownloader 重试 == {0}:{1}", group.GroupName, _tryTime);
        Download();
    }

    void OnLoadGroup(string groupName, bool ifFinish, float percent)
    {
        GLog.Log("SilentDownloader == OnLoadGroup:{0} ifFinish:{1} percent:{2}", groupName, ifFinish, percent);
        if (!ifFinish) return;
        // The last report carries 1 or -1, so the sign decides.
        CurrentState = percent > 0 ? SilentState.Success : SilentState.Fail;
        Node.Destroy();
    }
}
