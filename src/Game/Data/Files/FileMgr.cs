namespace Brimwold;

/// <summary>
/// Keeps the saved records as files. A thread of its own writes them, so that no frame waits for the disk; what waits to be written
/// is already read back.
/// </summary>
public sealed class FileMgr : SingleClass<FileMgr>
{
    public readonly record struct WriteData(string filename, byte[] bytes, bool encrypt = true);
    public readonly record struct ReadData(string filename, bool encrypt = true);

    const string Folder = "data";
    const int RetryAfter = 300, TellEvery = 60_000;

    // The newest content of each file, the one whose turn it is first. Also the lock.
    readonly OrderedDictionary<ReadData, byte[]> _writeList = [];
    Thread? _thread;
    bool _isEnding, _hasFailed;
    long _tellAt;

    public override void Awake()
    {
        FileUtils.Init();
        _thread = new Thread(WriteAll) { Name = "Records", IsBackground = true };
        _thread.Start();
    }

    /// <summary>All that was given is on the disk.</summary>
    public bool IsWritten
    {
        get
        {
            lock (_writeList) return _writeList.Count == 0;
        }
    }

    /// <summary>The bytes belong to the store from now on.</summary>
    public void WriteFile(WriteData data)
    {
        if (string.IsNullOrEmpty(data.filename))
        {
            GLog.LogError("FileMgr.WriteFile filename isempty.");
            return;
        }
        lock (_writeList)
        {
            _writeList[new(data.filename, data.encrypt)] = data.bytes;
            Monitor.Pulse(_writeList);
        }
    }

    /// <summary>Null when there is no such file; empty when it is encrypted and damaged.</summary>
    /// <exception cref="IOException">An encrypted file is there, but cannot be read.</exception>
    public byte[]? ReadFile(ReadData data)
    {
        if (string.IsNullOrEmpty(data.filename))
        {
            GLog.LogError("FileMgr.ReadFile filename isempty.");
            return null;
        }
        lock (_writeList)
            if (_writeList.TryGetValue(data, out var waiting)) return waiting;
        return FileUtils.ReadFile(PathOf(data.filename), data.encrypt);
    }

    /// <summary>Gives a damaged file another name, and tells where it lies now; null if that fails.</summary>
    public string? SetAside(ReadData data) => SafeFile.SetAside(FileUtils.GetEncryptFullPath(PathOf(data.filename), data.encrypt));

    /// <summary>For another account: forgets what is not encrypted. Records are written anew by the account itself.</summary>
    public void Reset()
    {
        GLog.Log("FileMgr.Reset");
        FileUtils.DeleteDir($"{FileUtils.LocalPath}/{Folder}");
    }

    /// <summary>Returns when everything is written.</summary>
    public override void Destroy()
    {
        lock (_writeList)
        {
            _isEnding = true;
            Monitor.Pulse(_writeList);
        }
        _thread?.Join();
        base.Destroy();
    }

    static string PathOf(string filename) => $"{Folder}/{filename}";

    void WriteAll()
    {
        while (Next() is var (file, bytes))
        {
            string? failure = null;
            try { FileUtils.SaveFile(PathOf(file.filename), bytes, file.encrypt); }
            catch (Exception e) { failure = e.Message; }
            lock (_writeList) Finish(file, bytes, failure);
        }
    }

    /// <summary>Waits for something to write; null when the end has come.</summary>
    KeyValuePair<ReadData, byte[]>? Next()
    {
        lock (_writeList)
        {
            while (_writeList.Count == 0 && !_isEnding) Monitor.Wait(_writeList);
            if (_writeList.Count == 0) return null;
            // It stays until it is written, behind the others.
            var next = _writeList.GetAt(0);
            _writeList.RemoveAt(0);
            _writeList.Add(next.Key, next.Value);
            return next;
        }
    }

    void Finish(ReadData file, byte[] bytes, string? failure)
    {
        if (failure != null && !_isEnding)
        {
            if (!_hasFailed) Log.Error($"{file.filename} cannot be saved: {failure} It is kept in memory and written when it is possible");
            _hasFailed = true;
            // A small record may still fit where a large one does not.
            if (Environment.TickCount64 >= _tellAt)
            {
                _tellAt = Environment.TickCount64 + TellEvery;
                App.Post(static () => QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Disk_Failure));
            }
            Monitor.Wait(_writeList, RetryAfter);
            return;
        }
        _hasFailed = false;
        if (_writeList[file] != bytes) return;
        _writeList.Remove(file);
        if (failure != null) Log.Error($"{file.filename} cannot be saved and is lost: {failure}");
    }
}
