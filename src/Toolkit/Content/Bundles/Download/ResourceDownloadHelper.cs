namespace Brimwold;

/// <summary>Fetches packs by groups, one after the other, and tries again what has failed.</summary>
public sealed class ResourceDownloadHelper(ResourceBundles resourceManager)
{
    const int downloadTaskCount = 1;

    readonly List<DownloadInfo> _downloadWaitingList = [], _downloadingList = [], _allToDownloadList = [], _downloadGroupList = [];
    BundleGroup? _currentDownloadGroup;
    bool _ifHaveFailDownload;
    Action<BundleGroup, bool, bool>? _onGroupDownloadComplete;
    Action<DownloadInfo>? _onBundleDownloadStart, _onBundleDownloadSuccess;
    Action<DownloadInfo, float>? _onBundleDownloading;
    Action<DownloadInfo, string>? _onBundleDownloadFail;

    public int WaitingCount => _downloadWaitingList.Count;
    public int DownloadingCount => _downloadingList.Count;

    /// <summary>Nobody has asked for them yet, or they have failed.</summary>
    public int ToDownloadCount => _allToDownloadList.Count;

    /// <summary>Bytes of the current group.</summary>
    public int GroupDownloadSize { get; private set; }

    public int GetTotalDownloadLength() => _downloadGroupList.Sum(static info => info.CurrentDownloadSize);

    public void RegisterCallBacks(
        Action<BundleGroup, bool, bool>? onComplete, Action<DownloadInfo>? onStart, Action<DownloadInfo, float>? onDownloading,
        Action<DownloadInfo>? onSuccess, Action<DownloadInfo, string>? onFail) =>
        (_onGroupDownloadComplete, _onBundleDownloadStart, _onBundleDownloading, _onBundleDownloadSuccess, _onBundleDownloadFail) =
            (onComplete, onStart, onDownloading, onSuccess, onFail);

    public void ClearCallBacks() => RegisterCallBacks(null, null, null, null, null);

    public void DeInit()
    {
        foreach (var list in (List<DownloadInfo>[])[_downloadWaitingList, _downloadingList, _allToDownloadList, _downloadGroupList]) list.Clear();
        ClearCallBacks();
        _ifHaveFailDownload = false;
    }

    public void AddAllToDownload(string bundleName, string url, string path, int len, int hashCode, int zipLen, int zipHash) =>
        _allToDownloadList.Add(new(bundleName, url, path, len, hashCode, zipLen, zipHash));

    /// <summary>A group without a name is everything.</summary>
    public void DownloadBundleGroup(BundleGroup bundleGroup)
    {
        _downloadGroupList.Clear();
        bool isAll = string.IsNullOrEmpty(bundleGroup.GroupName);
        DownloadInfo[] wanted = [.. _allToDownloadList.Where(info => isAll || bundleGroup.HasBundleInGroup(info.BundleName))];
        _allToDownloadList.RemoveAll(wanted.Contains);
        _downloadWaitingList.AddRange(wanted);
        if (!isAll) _downloadGroupList.AddRange(wanted);
        GroupDownloadSize = _downloadGroupList.Sum(static info => info.Length);
        (_currentDownloadGroup, _ifHaveFailDownload) = (bundleGroup, false);
        UpdateDownloadTask();
    }

    public void UpdateDownloadTask()
    {
        if (_currentDownloadGroup is not { } group) return;
        if (_downloadWaitingList.Count == 0)
        {
            if (DownloadingCount > 0) return;
            _currentDownloadGroup = null;
            _onGroupDownloadComplete?.Invoke(group, !_ifHaveFailDownload, _allToDownloadList.Count == 0);
        }
        else if (DownloadingCount < downloadTaskCount)
        {
            var next = _downloadWaitingList[0];
            _downloadWaitingList.RemoveAt(0);
            _downloadingList.Add(next);
            BundleDownloader.CreateDownload(next, OnDownloadStart, OnDownloading, OnDownloadSuccess, OnDownloadFail);
        }
    }

    /// <summary>What was not finished waits for the next group.</summary>
    public void CancelAllDownload()
    {
        if (_currentDownloadGroup == null) return;
        foreach (var info in _downloadWaitingList) GLog.Log("ToDel == DownloadWaitingList&{0}", info);
        foreach (var info in _downloadingList) GLog.Log("ToDel == DownloadingList&{0}", info);
        _allToDownloadList.AddRange(_downloadWaitingList.Concat(_downloadingList));
        _downloadWaitingList.Clear();
        _downloadingList.Clear();
        _downloadGroupList.Clear();
        _currentDownloadGroup = null;
        BundleDownloader.CancelAllDownload();
    }

    public void OnDownloadStart(BundleDownloader sender, DownloadInfo info)
    {
        if (_currentDownloadGroup != null) _onBundleDownloadStart?.Invoke(info);
    }

    public void OnDownloading(BundleDownloader sender, DownloadInfo info, float progress)
    {
        if (_currentDownloadGroup != null) _onBundleDownloading?.Invoke(info, progress);
    }

    public void OnDownloadSuccess(BundleDownloader sender, DownloadInfo info)
    {
        if (_currentDownloadGroup == null) return;
        long length = File.Exists(info.NewPath) ? new FileInfo(info.NewPath).Length : 0;
        if (length != info.Length)
        {
            GLog.LogError("ABResoucre == OnDownloadSuccess Length Error {0} != {1}", info.Length, length);
            OnDownloadFail(sender, info, "文件大小不一致");
            return;
        }
        // Only now the pack that was there may go.
        File.Move(info.NewPath, info.Path, overwrite: true);
        _downloadingList.Remove(info);
        if (resourceManager.bundleInfos.ContainsKey(info.BundleName)) GLog.LogError("ABResoucre == OnDownloadSuccess Already Download");
        resourceManager.UpdateBundleInfo(info.BundleName, info.Length, info.HashCode);
        resourceManager.UpdateLocalInfo(info.BundleName, info.Length, info.HashCode);
        resourceManager.UpdateValidInfo(info.BundleName, true, info.Length, info.HashCode);
        if (DownloadingCount == 0) resourceManager.SaveLocalResourceList();
        _onBundleDownloadSuccess?.Invoke(info);
        UpdateDownloadTask();
    }

    public void OnDownloadFail(BundleDownloader sender, DownloadInfo info, string errorInfo)
    {
        if (_currentDownloadGroup == null) return;
        // Without an answer there may not even be a folder.
        if (File.Exists(info.NewPath)) File.Delete(info.NewPath);
        _downloadingList.Remove(info);
        _onBundleDownloadFail?.Invoke(info, errorInfo);
        if (info.RetryTimes < ResourceBundles.DownloadRetryCount)
        {
            GLog.Log("ABResource == Retry Download:{0}:{1}", info.Url, info.RetryTimes);
            info.AddRetryTime();
            _downloadWaitingList.Add(info);
        }
        else
        {
            info.RestRetyTimes();
            _allToDownloadList.Add(info);
            _ifHaveFailDownload = true;
        }
        UpdateDownloadTask();
    }
}
