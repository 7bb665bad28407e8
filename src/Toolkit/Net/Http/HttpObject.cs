/*
 * Carries one request through its states and leaves the sending itself to subclasses. StartSend
 * moves it from none to waitSend and hands it to its manager; Update then picks the hook for the
 * present state: WaitSendUpdate, UpdateSending or UpdateFinish. A subclass calls MarkSent when it
 * sends and OnFinshed when the exchange is over, which takes the request out of the manager by its
 * Key. httpManager has to be set before StartSend, since adding, logging and events go through it.
 */
namespace Quarn.Tool.Http;

/// <summary>One request. Its manager updates it in every frame until it has ended.</summary>
public abstract class HttpObject(string url, object? requestData, bool useCrypto) : IDisposable
{
    static int _httpObjectMax = 1;

    long _slowTimeBoundaries = -1, _ticks;
    bool _isMask, _isCallStartEvent;

    public int Key { get; } = _httpObjectMax++;
    public string Url { get; } = url;
    public object? RequestData { get; } = requestData;
    public bool UseCrypto { get; } = useCrypto;
    public HttpState State { get; private protected set; }

    /// <summary>It is on its way.</summary>
    public bool IsLockProperty => State > HttpState.waitSend;

    public long slowTimeBoundaries
    {
        get => _slowTimeBoundaries;
        // Ignored without a word once the request is being sent, so the limit stays fixed while
        // time is measured against it.
        set { if (!IsLockProperty) _slowTimeBoundaries = value; }
    }

    public bool isMask
    {
        get => _isMask;
        set { if (!IsLockProperty) _isMask = value; }
    }

    internal IHttpManager httpManager = null!;
    internal HttpErorEvent? onError;

    protected bool IsDisposed { get; private set; }
    protected double Milliseconds => TimeSpan.FromTicks(DateTime.UtcNow.Ticks - _ticks).TotalMilliseconds;

    /// <summary>Drops it; nobody hears of it any more.</summary>
    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing)
    {
        if (IsDisposed) return;
        // Set before the cleanup runs, so a second call, even from inside the cleanup, does
        // nothing.
        IsDisposed = true;
        try { DisposeNoGcCode(); }
        catch (Exception failure) { QuarnLog.LogErrorFormat(httpManager.Tag, "[HttpObject]:{0}", failure); }
    }

    public virtual void SetHeader(string key, string value) { }

    public virtual void StartSend()
    {
        if (IsDisposed || State != HttpState.none) return;
        State = HttpState.waitSend;
        httpManager.Add(this);
    }

    internal void Update()
    {
        try
        {
            if (State == HttpState.waitSend) WaitSendUpdate();
            else if (State == HttpState.finish) UpdateFinish();
            else if (State == HttpState.sending)
            {
                if (slowTimeBoundaries >= 0 && Milliseconds > slowTimeBoundaries)
                {
                    // Leaving sending means the manager is told once. With a limit of 3000, a
                    // frame at 3016 ms gets here; a negative limit turns the check off.
                    State = HttpState.timeTooLong;
                    httpManager.AddSlowHttpObject(this);
                }
                UpdateSending();
            }
        }
        catch (Exception failure) { QuarnLog.LogError(httpManager.Tag, failure); }
    }

    protected virtual void DisposeNoGcCode() { }
    protected virtual void WaitSendUpdate() { }
    protected virtual void UpdateFinish() { }
    protected virtual void UpdateSending() { }

    protected void MarkSent()
    {
        State = HttpState.sending;
        _ticks = DateTime.UtcNow.Ticks;
    }

    protected void SendStartEvent()
    {
        _isCallStartEvent = true;
        httpManager.OnHttpStartSend(this);
    }

    /// <summary>It leaves its manager.</summary>
    protected virtual void OnFinshed()
    {
        // The manager hears of an end only if it heard of the start, and clearing the flag keeps a
        // second call from telling it again.
        if (_isCallStartEvent) httpManager.OnHttpFinished(this);
        _isCallStartEvent = false;
        httpManager.Remove(Key);
    }
}
