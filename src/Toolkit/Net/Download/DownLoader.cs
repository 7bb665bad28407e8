namespace Quarn.DownLoad;

/// <summary>Fetches one file on another thread, goes on where it was interrupted, and replaces nothing before the new file is whole and checked.</summary>
public sealed partial class DownLoader : IDownLoad, IDisposable
{
    CancellationTokenSource? _stop;
    Task? _worker;
    volatile DownloadState _state = DownloadState.normal;
    volatile string? _error;
    volatile bool _isComplete;
    long _contentLength, _downLoadedLength;

    /// <param name="pFileName">Empty: the last part of the address.</param>
    /// <param name="pMD5">Empty: only the length is checked.</param>
    /// <param name="pClear">Begins anew although a part is there.</param>
    public DownLoader(string pSourceurl, string pDestination, string? pFileName, string? pMD5, long pLength, bool pClear)
    {
        string last = pSourceurl[(pSourceurl.LastIndexOf('/') + 1)..];
        (SourceURL, DestinationPath, MD5String, _contentLength, mIsClear) = (pSourceurl, pDestination, pMD5 ?? "", pLength, pClear);
        FileName = string.IsNullOrEmpty(pFileName) ? last : pFileName;
        // Two addresses may end alike.
        TempFile = $"{TempPath}/{(MD5String != "" ? MD5String : $"{MD5(pSourceurl)[..8]}-{last}")}.temp";
    }

    public event Action<DownLoader>? OnStart, OnComplete, OnProgress;

    public string Key => SourceURL;
    public string SourceURL { get; }
    public string DestinationPath { get; }
    public string FileName { get; }
    public string TempPath => DestinationPath + "/tempDownLoad";
    public string TempFile { get; }
    public string CompleteFile => $"{DestinationPath}/{FileName}";
    public string MD5String { get; }
    public long ContentLength => Interlocked.Read(ref _contentLength);
    public long DownLoadedLength => Interlocked.Read(ref _downLoadedLength);
    public string? Error => _error;

    /// <summary>Larger ones come first.</summary>
    public int priority { get; set; } = 1;
    public DownloadState State => _state;
    public bool IsDone { get; private set; }
    public bool IsCompleteDownLoad => _isComplete;
    public bool mIsClear { get; }

    public float Progress => ContentLength < 1 ? 0 : Math.Clamp((float)DownLoadedLength / ContentLength, 0, 1);

    public void StartAsync()
    {
        if (_state != DownloadState.normal) return;
        (_state, IsDone, _error) = (DownloadState.downloading, false, null);
        Tell(OnStart);
        _stop = new();
        var stop = _stop.Token;
        _worker = Task.Run(() => Work(stop), CancellationToken.None);
    }

    public void Update()
    {
        if (IsDone) return;
        if (_state == DownloadState.finished)
        {
            IsDone = true;
            Tell(OnComplete);
        }
        else if (_state == DownloadState.downloading) Tell(OnProgress);
    }

    /// <summary>Waits until nothing is written any more. Nobody is told.</summary>
    public void Stop()
    {
        if (IsCompleteDownLoad) return;
        _stop?.Cancel();
        _worker?.Wait();
        (IsDone, _state) = (true, DownloadState.finished);
    }

    /// <summary>One that has failed may be started again.</summary>
    public void RestState()
    {
        if (_state == DownloadState.finished && !IsCompleteDownLoad) (_state, IsDone, _error) = (DownloadState.normal, false, null);
    }

    public void Dispose()
    {
        Stop();
        _stop?.Dispose();
        _stop = null;
        OnStart = OnComplete = OnProgress = null;
    }

    void Tell(Action<DownLoader>? listeners)
    {
        try { listeners?.Invoke(this); }
        catch (Exception failure) { QuarnLog.LogErrorFormat("DownLoad", "DownLoader->CallDelgate error.delgate = {0} Url = {1},erro = {2}", listeners!.Method.Name, SourceURL, failure); }
    }

    static string MD5(string text) => Pellack.Framework.Utility.Crypto.PellackCrypto.MD5Encode(text);
}
