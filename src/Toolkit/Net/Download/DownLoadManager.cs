/*
 * Queues file downloads and polls the running ones frame by frame. Loaders enter a waiting list
 * through the static methods; Update lets the running ones report, drops those that are done,
 * starts waiting ones in the free places and then updates the groups. The lists and the group map
 * are shared under one static lock, but loaders and groups are updated on copies outside it, so a
 * listener may add or remove downloads during a pass.
 */
namespace Quarn.DownLoad;

/// <summary>Six files at a time, the most important first. From any thread; what is told is told on the main thread.</summary>
public sealed class DownLoadManager : Component
{
    const int MaxThread = 6;

    static readonly Lock lockobj = new();
    static DownLoadManager? _sInstance;

    readonly List<DownLoader> _sDownLoading = [], _sWaitDownLoad = [];
    readonly Dictionary<string, DownLoadGroup> _sGroupMap = [];

    public static DownLoadManager Instance
    {
        // Add and Remove read this while they hold lockobj; that works because a Lock can be
        // entered again by the thread that has it.
        get { lock (lockobj) return _sInstance.Alive() ? _sInstance : _sInstance = new Node(nameof(DownLoadManager)) { Persistent = true }.Add<DownLoadManager>(); }
    }

    /// <summary>An address that is on its way is not fetched twice; all who ask hear of it.</summary>
    public static DownLoader DownLoadFileAsync(
        string sourceurl, string destination, string? pFileName, string? pMD5, long pLength, Action<DownLoader>? finished, Action<DownLoader>? progress, bool isClear)
    {
        DownLoader? loader;
        lock (lockobj) loader = Instance.All.FirstOrDefault(one => one.Key == sourceurl);
        if (loader != null) QuarnLog.LogWarning("DownLoad", "the file is downloading.url = " + sourceurl);
        // For an address already listed, the destination, name, digest and length given here go
        // unused: the callbacks join the loader that is there.
        loader ??= new(sourceurl, destination, pFileName, pMD5, pLength, isClear);
        DownLoadFileAsync(loader, finished, progress, isClear);
        return loader;
    }

    public static void DownLoadFileAsync(DownLoader? pLoader, Action<DownLoader>? finished, Action<DownLoader>? progress, bool isClear)
    {
        if (pLoader == null) return;
        pLoader.OnComplete += finished;
        pLoader.OnProgress += progress;
        Add(pLoader);
    }

    /// <summary>While another one fetches the same address, it waits: its file may belong elsewhere.</summary>
    public static void Add(DownLoader pDownLoader)
    {
        lock (lockobj)
        {
            // Compares loaders, not addresses: two with one address may both wait, and Next keeps
            // them from running together.
            if (!Instance.All.Contains(pDownLoader)) Instance._sWaitDownLoad.Add(pDownLoader);
        }
    }

    public static void Remove(string pKey)
    {
        lock (lockobj)
        {
            if (Instance.All.FirstOrDefault(one => one.Key == pKey) is { } loader) Instance.Forget(loader);
        }
    }

    public static void AddGroup(DownLoadGroup pGroup)
    {
        lock (lockobj) Instance._sGroupMap.TryAdd(pGroup.Key, pGroup);
    }

    public static void RemoveGroup(string pKey)
    {
        lock (lockobj) Instance._sGroupMap.Remove(pKey);
    }

    /// <summary>Does at once what the next frame would do.</summary>
    public static void RefList() => Instance.Update();

    protected override void Update()
    {
        foreach (var loader in Copy(_sDownLoading))
        {
            loader.Update();
            if (loader.IsDone) Forget(loader);
        }
        while (Next() is { } loader) loader.StartAsync();
        foreach (var group in Copy(_sGroupMap.Values))
        {
            group.Update();
            if (group.IsDone) RemoveGroup(group.Key);
        }
    }

    protected override void OnDestroy()
    {
        foreach (var loader in Copy(All)) loader.Dispose();
        foreach (var group in Copy(_sGroupMap.Values)) group.Dispose();
    }

    /// <summary>
    /// Lazy, so it must be walked while lockobj is held; Copy does that by filling its array inside
    /// the lock.
    /// </summary>
    IEnumerable<DownLoader> All => _sDownLoading.Concat(_sWaitDownLoad);

    void Forget(DownLoader loader)
    {
        lock (lockobj)
        {
            if (!_sDownLoading.Remove(loader)) _sWaitDownLoad.Remove(loader);
        }
    }

    /// <summary>The first of the most important ones that wait, if there is room.</summary>
    DownLoader? Next()
    {
        lock (lockobj)
        {
            // One that was stopped while it waited would not start any more, yet would take a
            // place from the others.
            _sWaitDownLoad.RemoveAll(static loader => loader.IsDone);
            if (_sDownLoading.Count >= MaxThread) return null;
            var free = _sWaitDownLoad.Where(waiting => !_sDownLoading.Exists(one => one.Key == waiting.Key));
            // MaxBy keeps the first of equals and gives null when nothing is free to start: with
            // priorities 1, 3, 3 the second one goes.
            if (free.MaxBy(static loader => loader.priority) is not { } next) return null;
            _sWaitDownLoad.Remove(next);
            _sDownLoading.Add(next);
            return next;
        }
    }

    static T[] Copy<T>(IEnumerable<T> all)
    {
        lock (lockobj) return [.. all];
    }
}
