/*
 * Moves download records between lists: AllToDownloadList holds what is not asked for,
 * DownloadWaitingList what the current group still needs, DownloadingList what is running.
 * DownloadBundleGroup fills the waiting list, and UpdateDownloadTask starts the next pack or
 * closes the group. Each success or failure calls UpdateDownloadTask again, which keeps the chain
 * going. While CurrentDownloadGroup is null, reports from loaders are ignored.
 */
namespace Brimwold;

/// <summary>Fetches packs by groups, one after the other, and tries again what has failed.</summary>
public sealed class ResourceDownloadHelper(ResourceBundles resourceManager)
{
    const int downloadTaskCount = 1;

    /// <summary>
    /// DownloadGroupList is no stage of its own: it holds the records of a named group a second
    /// time, for the sums of bytes.
    /// </summary>
    readonly List<DownloadInfo> DownloadWaitingList = [], DownloadingList = [], AllToDownloadList = [], DownloadGroupList = [];
    BundleGroup? CurrentDownloadGroup;
    /// <summary>
    /// Set once a pack has used up its retries, and cleared when the next group starts; a failure
    /// that a retry makes good does not count.
    /// </summary>
    bool ifHaveFailDownload;
    Action<BundleGroup, bool, bool>? OnGroupDownloadComplete;
    Action<DownloadInfo>? OnBundleDownloadStart, OnBundleDownloadSuccess;
    Action<DownloadInfo, float>? OnBundleDownloading;
    Action<DownloadInfo, string>? OnBundleDownloadFail;

    public int WaitingCount => DownloadWaitingList.Count;
    public int DownloadingCount => DownloadingList.Count;

    /// <summary>Nobody has asked for them yet, or they have failed.</summary>
    public int ToDownloadCount => AllToDownloadList.Count;

    /// <summary>Bytes of the current group.</summary>
    public int GroupDownloadSize { get; private set; }

    /// <summary>
    /// For a group without a name the list stays empty, so this gives 0, as does GroupDownloadSize.
    /// </summary>
    public int GetTotalDownloadLength() => DownloadGroupList.Sum(static info => info.CurrentDownloadSize);

    public void RegisterCallBacks(
        Action<BundleGroup, bool, bool>? onComplete, Action<DownloadInfo>? onStart, Action<DownloadInfo, float>? onDownloading,
        Action<DownloadInfo>? onSuccess, Action<DownloadInfo, string>? onFail) =>
        (OnGroupDownloadComplete, OnBundleDownloadStart, OnBundleDownloading, OnBundleDownloadSuccess, OnBundleDownloadFail) =
            (onComplete, onStart, onDownloading, onSuccess, onFail);

    public void ClearCallBacks() => RegisterCallBacks(null, null, null, null, null);

    public void DeInit()
    {
        foreach (var list in (List<DownloadInfo>[])[DownloadWaitingList, DownloadingList, AllToDownloadList, DownloadGroupList]) list.Clear();
        ClearCallBacks();
        ifHaveFailDownload = false;
    }

    public void AddAllToDownload(string bundleName, string url, string path, int len, int hashCode, int zipLen, int zipHash) =>
        AllToDownloadList.Add(new(bundleName, url, path, len, hashCode, zipLen, zipHash));

    /// <summary>A group without a name is everything.</summary>
    public void DownloadBundleGroup(BundleGroup bundleGroup)
    {
        DownloadGroupList.Clear();
        bool isAll = string.IsNullOrEmpty(bundleGroup.GroupName);
        // Copied into an array before the removal, since a lazy query would read the very list
        // that the next line changes.
        DownloadInfo[] wanted = [.. AllToDownloadList.Where(info => isAll || bundleGroup.HasBundleInGroup(info.BundleName))];
        AllToDownloadList.RemoveAll(wanted.Contains);
        DownloadWaitingList.AddRange(wanted);
        if (!isAll) DownloadGroupList.AddRange(wanted);
        GroupDownloadSize = DownloadGroupList.Sum(static info => info.Length);
        (CurrentDownloadGroup, ifHaveFailDownload) = (bundleGroup, false);
        UpdateDownloadTask();
    }

    /// <summary>
    /// Starts at most one pack per call and does nothing without a current group, so extra calls do
    /// no harm.
    /// </summary>
    public void UpdateDownloadTask()
    {
        if (CurrentDownloadGroup is not { } group) return;
        if (DownloadWaitingList.Count == 0)
        {
            // The last pack is still running; its own report calls this method again and closes
            // the group then.
            if (DownloadingCount > 0) return;
            // Cleared before the callback, which may start the next group at once; clearing it
            // afterwards would wipe out that new group.
            CurrentDownloadGroup = null;
            // The flags say whether each pack of this group arrived, and whether no pack at all is
            // left to ask for.
            OnGroupDownloadComplete?.Invoke(group, !ifHaveFailDownload, AllToDownloadList.Count == 0);
        }
        else if (DownloadingCount < downloadTaskCount)
        {
            var next = DownloadWaitingList[0];
            DownloadWaitingList.RemoveAt(0);
            DownloadingList.Add(next);
            BundleDownloader.CreateDownload(next, OnDownloadStart, OnDownloading, OnDownloadSuccess, OnDownloadFail);
        }
    }

    /// <summary>What was not finished waits for the next group.</summary>
    public void CancelAllDownload()
    {
        if (CurrentDownloadGroup == null) return;
        foreach (var info in DownloadWaitingList) GLog.Log("ToDel == DownloadWaitingList&{0}", info);
        foreach (var info in DownloadingList) GLog.Log("ToDel == DownloadingList&{0}", info);
        // Must come before the lists are cleared, or the unfinished records would be lost.
        AllToDownloadList.AddRange(DownloadWaitingList.Concat(DownloadingList));
        DownloadWaitingList.Clear();
        DownloadingList.Clear();
        DownloadGroupList.Clear();
        CurrentDownloadGroup = null;
        // Comes last because destroying a running loader calls OnDownloadFail. With the group
        // already null that returns at once; otherwise it would handle a record that has just been
        // put back.
        BundleDownloader.CancelAllDownload();
    }

    public void OnDownloadStart(BundleDownloader sender, DownloadInfo info)
    {
        if (CurrentDownloadGroup != null) OnBundleDownloadStart?.Invoke(info);
    }

    public void OnDownloading(BundleDownloader sender, DownloadInfo info, float progress)
    {
        if (CurrentDownloadGroup != null) OnBundleDownloading?.Invoke(info, progress);
    }

    public void OnDownloadSuccess(BundleDownloader sender, DownloadInfo info)
    {
        if (CurrentDownloadGroup == null) return;
        // A missing file counts as length 0 and so fails the comparison below, unless 0 bytes were
        // expected.
        long length = File.Exists(info.NewPath) ? new FileInfo(info.NewPath).Length : 0;
        if (length != info.Length)
        {
            GLog.LogError("ABResoucre == OnDownloadSuccess Length Error {0} != {1}", info.Length, length);
            // Takes the same path as a network failure, so the file is deleted and the pack may be
            // tried again.
            OnDownloadFail(sender, info, "文件大小不一致");
            return;
        }
        // Only now the pack that was there may go.
        File.Move(info.NewPath, info.Path, overwrite: true);
        DownloadingList.Remove(info);
        if (resourceManager.bundleInfos.ContainsKey(info.BundleName)) GLog.LogError("ABResoucre == OnDownloadSuccess Already Download");
        resourceManager.UpdateBundleInfo(info.BundleName, info.Length, info.HashCode);
        resourceManager.UpdateLocalInfo(info.BundleName, info.Length, info.HashCode);
        resourceManager.UpdateValidInfo(info.BundleName, true, info.Length, info.HashCode);
        // With one download at a time nothing else is running here, so the list is saved after
        // each pack and a later abort does not lose it.
        if (DownloadingCount == 0) resourceManager.SaveLocalResourceList();
        // Called before the next step, so the success of the last pack is reported ahead of the
        // end of its group.
        OnBundleDownloadSuccess?.Invoke(info);
        UpdateDownloadTask();
    }

    public void OnDownloadFail(BundleDownloader sender, DownloadInfo info, string errorInfo)
    {
        if (CurrentDownloadGroup == null) return;
        // File.Delete accepts a file that does not exist, so a download that failed before writing
        // anything passes too.
        File.Delete(info.NewPath);
        DownloadingList.Remove(info);
        // Called for each failed try, including those that are followed by a retry.
        OnBundleDownloadFail?.Invoke(info, errorInfo);
        if (info.RetryTimes < ResourceBundles.DownloadRetryCount)
        {
            GLog.Log("ABResource == Retry Download:{0}:{1}", info.Url, info.RetryTimes);
            info.AddRetryTime();
            // Goes to the end of the queue, so the other waiting packs get their turn before the
            // retry.
            DownloadWaitingList.Add(info);
        }
        else
        {
            // Resets the count so that the record starts afresh when a later group asks for it.
            info.RestRetyTimes();
            AllToDownloadList.Add(info);
            ifHaveFailDownload = true;
        }
        // Needed after a final failure as well: it starts the next pack, or closes the group if
        // this was the last one.
        UpdateDownloadTask();
    }
}
