/*
 * Keeps the register of requests and changes bytes for them. Requests come in through Add and
 * leave through Remove; slow ones stand in a second map as well, and its new count is told each
 * time one enters or leaves it. Exceptions from listeners are logged, so they do not disturb the
 * request that caused the event.
 */
namespace Quarn.Tool.Http;

public abstract partial class HttpManager<T>
{
    /// <summary>
    /// The manager's own delegate goes before the shared one; with neither, the bytes pass
    /// unchanged.
    /// </summary>
    public byte[] EnCryptData(byte[] bytes) => Change(bytes, EncryptContentDelgate ?? allHttpEncryptDelgate);
    public byte[] DeCryptData(byte[] bytes) => Change(bytes, DecryptContentDelgate ?? allHttpDecryptDelgate);

    public void Add(HttpObject request)
    {
        if (!_httpObjectMap.TryAdd(request.Key, request)) QuarnLog.LogError(Tag, request.Key);
    }

    public void Remove(int key)
    {
        _httpObjectMap.Remove(key);
        // Only a request that was listed as slow changes the count, so the others leave without an
        // event.
        if (_slowHttpObjectMap.Remove(key)) Tell(OnHttpTimeTooLong, _slowHttpObjectMap.Count);
    }

    public void AddSlowHttpObject(HttpObject request)
    {
        if (_slowHttpObjectMap.TryAdd(request.Key, request)) Tell(OnHttpTimeTooLong, _slowHttpObjectMap.Count);
    }

    public void OnHttpStartSend(HttpObject request) => Tell(OnHttpStartEvent, request);
    public void OnHttpFinished(HttpObject request) => Tell(OnHttpFinishedEvent, request);

    void Tell<TValue>(Action<TValue>? listeners, TValue value)
    {
        try { listeners?.Invoke(value); }
        catch (Exception failure) { QuarnLog.LogError(Tag, failure); }
    }

    byte[] Change(byte[] bytes, Func<byte[], byte[]>? change)
    {
        try { return change?.Invoke(bytes) ?? bytes; }
        catch (Exception failure)
        {
            QuarnLog.LogError(Tag, failure);
            return bytes;
        }
    }
}
