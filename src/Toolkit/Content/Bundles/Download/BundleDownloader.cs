namespace Brimwold;

/// <summary>Fetches one pack. Whoever destroys its node gives it up.</summary>
public sealed class BundleDownloader : Component
{
    public enum DownloadState { eWait, eDownloading, eFinish }

    const float TimeOut = 5;
    const int NoMoreTries = 100;

    static Node? _downloadRoot;

    DownloadInfo _info = null!;
    HttpCall? _call;
    Action<BundleDownloader, DownloadInfo>? _onBundleDownloadStart, _onBundleDownloadSuccess;
    Action<BundleDownloader, DownloadInfo, string>? _onBundleDownloadFail;

    public DownloadState State { get; private set; }

    /// <param name="onDownloading">Never called: the record tells how much has come.</param>
    public static void CreateDownload(
        DownloadInfo info, Action<BundleDownloader, DownloadInfo>? onStart, Action<BundleDownloader, DownloadInfo, float>? onDownloading,
        Action<BundleDownloader, DownloadInfo>? onSuccess, Action<BundleDownloader, DownloadInfo, string>? onFail)
    {
        if (!_downloadRoot.Alive()) _downloadRoot = new Node("BundleDownloadRoot") { Persistent = true };
        var loader = new Node("Download==" + info.BundleName, _downloadRoot).Add<BundleDownloader>();
        (loader._info, loader._onBundleDownloadStart, loader._onBundleDownloadSuccess, loader._onBundleDownloadFail) = (info, onStart, onSuccess, onFail);
    }

    public static void CancelAllDownload()
    {
        if (!_downloadRoot.Alive()) return;
        foreach (var child in _downloadRoot.Children.Reverse().ToArray()) child.DestroyNow();
    }

    protected override void Update()
    {
        if (State == DownloadState.eFinish) Node.Destroy();
        else if (State == DownloadState.eDownloading) _info.SetDownloadedSize((int)_call!.ReceivedBytes);
        else
        {
            State = DownloadState.eDownloading;
            _onBundleDownloadStart?.Invoke(this, _info);
            _call = new HttpCall("GET", _info.Url) { File = _info.NewPath, Timeout = TimeOut }.Send(Finish);
        }
    }

    protected override void OnDestroy()
    {
        if (State != DownloadState.eDownloading) return;
        _call?.Abort();
        _info.RetryTimes = NoMoreTries;
        _info.SetDownloadedSize(0);
        _onBundleDownloadFail?.Invoke(this, _info, "");
        GLog.Log("ToDel == OnDestroy&{0}", _info.Url);
    }

    void Finish(HttpCall call)
    {
        State = DownloadState.eFinish;
        _info.SetDownloadedSize((int)call.ReceivedBytes);
        if (call.Result == HttpResult.Success) _onBundleDownloadSuccess?.Invoke(this, _info);
        else
        {
            GLog.LogError("Download:{0} with Error :{1}", _info.Url, call.Error);
            _onBundleDownloadFail?.Invoke(this, _info, "");
        }
    }
}
