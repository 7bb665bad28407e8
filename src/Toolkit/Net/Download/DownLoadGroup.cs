/*
 * Runs a set of DownLoader files as one download. StartAsync hands the incomplete ones to
 * DownLoadManager and registers the group there; after that, repeated calls of Update poll the
 * files, sum their lengths and tell OnProgress. Once no file is still running State becomes
 * finished, and the next Update settles IsDone, IsCompleteDownLoad and Error and tells onComplete.
 * IsDone then makes Update return at once, until ReTryAsync sets State back to normal and starts
 * again.
 */
namespace Quarn.DownLoad;

/// <summary>Files that are fetched together, with one progress and one end.</summary>
public sealed class DownLoadGroup(string newKey) : IDownLoad, IDisposable
{
    readonly List<DownLoader> _groupList = [];

    public event Action<DownLoadGroup>? onComplete, OnProgress;

    public string Key { get; } = newKey;
    public long ContentLength { get; private set; }
    public long DownLoadedLength { get; private set; }
    public float Progress { get; private set; }
    public DownloadState State { get; private set; } = DownloadState.normal;
    public bool IsDone { get; private set; }
    public bool IsCompleteDownLoad { get; private set; }

    /// <summary>A line for each file that has failed.</summary>
    public string? Error { get; private set; }

    /// <summary>Null once it has begun, and for an address that is there already.</summary>
    public DownLoader? AddByUrl(string pSourceurl, string pDestination, string? pFileName, string? pMD5, long pLength, bool pClear)
    {
        if (State != DownloadState.normal)
        {
            QuarnLog.LogError("DownLoad", "DownLoading.");
            return null;
        }
        if (IsHaveURL(pSourceurl)) return null;
        var file = new DownLoader(pSourceurl, pDestination, pFileName, pMD5, pLength, pClear);
        Add(file);
        return file;
    }

    /// <summary>
    /// Takes the file as it is; the checks of State and of a repeated address are made in AddByUrl.
    /// </summary>
    public void Add(DownLoader newObject) => _groupList.Add(newObject);

    /// <summary>
    /// Logs an error when it finds the address, so it is more than a quiet question.
    /// </summary>
    public bool IsHaveURL(string pSourceurl)
    {
        if (!_groupList.Exists(file => file.Key == pSourceurl)) return false;
        QuarnLog.LogError("DownLoad", "url is duplicated,url = " + pSourceurl);
        return true;
    }

    public void StartAsync()
    {
        if (State != DownloadState.normal) return;
        (State, Error, IsDone) = (DownloadState.downloading, null, false);
        foreach (var file in Missing) DownLoadManager.DownLoadFileAsync(file, null, null, false);
        ContentLength = _groupList.Sum(static file => file.ContentLength);
        DownLoadManager.AddGroup(this);
    }

    /// <summary>Fetches what has failed.</summary>
    public void ReTryAsync()
    {
        if (State != DownloadState.finished || IsCompleteDownLoad) return;
        (State, IsDone) = (DownloadState.normal, false);
        _groupList.ForEach(static file => file.RestState());
        if (_groupList.Count > 0) StartAsync();
    }

    public void Stop()
    {
        // A stopped group counts as finished but not complete, so ReTryAsync can start it again.
        // As IsDone is set here, Update does not tell onComplete for a stop.
        if (IsCompleteDownLoad) return;
        _groupList.ForEach(static file => file.Stop());
        (IsDone, State, Error) = (true, DownloadState.finished, "Download Stop.");
        DownLoadManager.RefList();
    }

    /// <summary>Addresses by the names of their files.</summary>
    public Dictionary<string, string> GetNotCompletFileNameTable() => Missing.ToDictionary(static file => file.FileName, static file => file.SourceURL);

    public void Update()
    {
        if (IsDone) return;
        if (State == DownloadState.finished)
        {
            IsDone = true;
            IsCompleteDownLoad = !Missing.Any();
            // Empty when all files are complete.
            Error = string.Concat(Missing.Select(static file => $"Group- URL={file.SourceURL},Error={file.Error}\n"));
            Tell(onComplete);
        }
        else if (State == DownloadState.downloading)
        {
            DownLoadedLength = _groupList.Sum(static file => file.DownLoadedLength);
            ContentLength = _groupList.Sum(static file => file.ContentLength);
            // The mean over files, not bytes: one file at 1 and one at 0 give 0.5 whatever their
            // sizes. Average would throw on an empty group, hence the 0.
            Progress = _groupList.Count == 0 ? 0 : _groupList.Average(static file => file.Progress);
            // Failed files count as done too. With nothing missing All is true, so an empty group
            // finishes at its first Update.
            if (Missing.All(static file => file.IsDone)) State = DownloadState.finished;
            Tell(OnProgress);
        }
    }

    public void Dispose()
    {
        _groupList.ForEach(static file => file.Dispose());
        _groupList.Clear();
        // Keeps a later Update from working on the emptied group.
        IsDone = true;
        onComplete = OnProgress = null;
    }

    /// <summary>
    /// Evaluated anew at each use, so it follows the files as they complete.
    /// </summary>
    IEnumerable<DownLoader> Missing => _groupList.Where(static file => !file.IsCompleteDownLoad);

    void Tell(Action<DownLoadGroup>? listeners)
    {
        // A listener that throws is logged and does not break Update, but those after it in the
        // same event are not called.
        try { listeners?.Invoke(this); }
        catch (Exception failure) { QuarnLog.LogErrorFormat("DownLoad", "DownLoadGroup->CallDelgate error.delgate = {0} key = {1},erro = {2}", listeners!.Method.Name, Key, failure); }
    }
}
