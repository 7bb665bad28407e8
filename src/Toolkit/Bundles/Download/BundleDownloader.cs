/*
 * Runs one HTTP download per node, moving from eWait through eDownloading to eFinish.
 * CreateDownload only sets up the component; the first Update sends the request, later ones copy
 * the received bytes into the record, and Finish reports success or failure. The Update after that
 * removes the node. Destroying the node during a download aborts it and reports a failure.
 */
namespace Brimwold;

/// <summary>Fetches one pack. Whoever destroys its node gives it up.</summary>
public sealed class BundleDownloader : Component
{
    public enum DownloadState { eWait, eDownloading, eFinish }

    const float TimeOut = 5;
    /// <summary>
    /// Written to RetryTimes on an abort, so that a check against a retry limit of up to 100 sees
    /// no tries left.
    /// </summary>
    const int NoMoreTries = 100;

    static Node? DownloadRoot;

    DownloadInfo Info = null!;
    HttpCall? _call;
    Action<BundleDownloader, DownloadInfo>? OnBundleDownloadStart, OnBundleDownloadSuccess;
    Action<BundleDownloader, DownloadInfo, string>? OnBundleDownloadFail;

    public DownloadState State { get; private set; }

    /// <param name="onDownloading">Never called: the record tells how much has come.</param>
    public static void CreateDownload(
        DownloadInfo info, Action<BundleDownloader, DownloadInfo>? onStart, Action<BundleDownloader, DownloadInfo, float>? onDownloading,
        Action<BundleDownloader, DownloadInfo>? onSuccess, Action<BundleDownloader, DownloadInfo, string>? onFail)
    {
        if (!DownloadRoot.Alive()) DownloadRoot = new Node("BundleDownloadRoot") { Persistent = true };
        var loader = new Node("Download==" + info.BundleName, DownloadRoot).Add<BundleDownloader>();
        (loader.Info, loader.OnBundleDownloadStart, loader.OnBundleDownloadSuccess, loader.OnBundleDownloadFail) = (info, onStart, onSuccess, onFail);
    }

    public static void CancelAllDownload()
    {
        if (!DownloadRoot.Alive()) return;
        // Works on a copy, because DestroyNow takes children out of the collection being walked.
        foreach (var child in DownloadRoot.Children.Reverse().ToArray()) child.DestroyNow();
    }

    protected override void Update()
    {
        if (State == DownloadState.eFinish) Node.Destroy();
        else if (State == DownloadState.eDownloading) Info.SetDownloadedSize((int)_call!.ReceivedBytes);
        else
        {
            // Set before the start callback, so that a later Update does not send the request
            // again.
            State = DownloadState.eDownloading;
            OnBundleDownloadStart?.Invoke(this, Info);
            _call = new HttpCall("GET", Info.Url) { File = Info.NewPath, Timeout = TimeOut }.Send(Finish);
        }
    }

    protected override void OnDestroy()
    {
        // A loader still waiting has nothing to abort and ends without a report; a finished one
        // has already reported through Finish.
        if (State != DownloadState.eDownloading) return;
        _call?.Abort();
        Info.RetryTimes = NoMoreTries;
        Info.SetDownloadedSize(0);
        OnBundleDownloadFail?.Invoke(this, Info, "");
        GLog.Log("ToDel == OnDestroy&{0}", Info.Url);
    }

    void Finish(HttpCall call)
    {
        // Comes before the callbacks, so that destroying the node from one of them does not report
        // a failure as well.
        State = DownloadState.eFinish;
        Info.SetDownloadedSize((int)call.ReceivedBytes);
        if (call.Result == HttpResult.Success) OnBundleDownloadSuccess?.Invoke(this, Info);
        else
        {
            GLog.LogError("Download:{0} with Error :{1}", Info.Url, call.Error);
            OnBundleDownloadFail?.Invoke(this, Info, "");
        }
    }
}
